import type { RouteTable } from '@/core/routeOptions';
import { WhatToDoNextSettingsPage } from '@/home/screens/WhatToDoNextSettingsPage';

declare module '@/core/navigation' {
  interface Routes {
    WhatToDoNextSettingsPage: undefined;
  }
}

export const homeRoutes = {
  WhatToDoNextSettingsPage: { screen: () => WhatToDoNextSettingsPage },
} satisfies RouteTable;
