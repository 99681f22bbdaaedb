import { clearSheet, type RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    MyAchievements: undefined;
    MyLFPoints: undefined;
    HowToEarnPoints: undefined;
    /** The picture's address. */
    TransactionRecordViewImage: { recordImage: string };
  }
}

export const pointsRoutes = {
  MyAchievements: {},
  MyLFPoints: {},
  HowToEarnPoints: {},
  TransactionRecordViewImage: { options: clearSheet },
} satisfies RouteTable;
