import { unbuilt, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    WhatToDoNextSettingsPage: undefined;
  }
}

export const homeRoutes = {
  WhatToDoNextSettingsPage: { screen: unbuilt },
} satisfies RouteTable;
