import { clearSheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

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
  MyAchievements: { screen: unbuilt },
  MyLFPoints: { screen: unbuilt },
  HowToEarnPoints: { screen: unbuilt },
  TransactionRecordViewImage: { screen: unbuilt, options: clearSheet },
} satisfies RouteTable;
