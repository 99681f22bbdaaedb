import type { RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    WhatToDoNextSettingsPage: undefined;
  }
}

export const homeRoutes = {
  WhatToDoNextSettingsPage: {},
} satisfies RouteTable;
