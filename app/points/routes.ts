import { transparentSheet, type RouteTable } from '@/core/routeOptions';
import { HowToEarnPoints } from '@/points/screens/HowToEarnPoints';
import { MyAchievements } from '@/points/screens/MyAchievements';
import { MyLFPoints } from '@/points/screens/MyLFPoints';
import { TransactionRecordViewImage } from '@/points/screens/TransactionRecordViewImage';

declare module '@/core/navigation' {
  interface Routes {
    MyAchievements: undefined;
    MyLFPoints: undefined;
    HowToEarnPoints: undefined;
    /** `recordImage` is the URL of the picture. */
    TransactionRecordViewImage: { recordImage: string };
  }
}

export const pointsRoutes = {
  MyAchievements: { screen: () => MyAchievements },
  MyLFPoints: { screen: () => MyLFPoints },
  HowToEarnPoints: { screen: () => HowToEarnPoints },
  TransactionRecordViewImage: { screen: () => TransactionRecordViewImage, options: transparentSheet },
} satisfies RouteTable;
