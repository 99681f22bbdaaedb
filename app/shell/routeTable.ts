import { accountRoutes } from '@/account/routes';
import { barcodeRoutes } from '@/barcode/routes';
import { campaignRoutes } from '@/campaigns/routes';
import { communityRoutes } from '@/community/routes';
import type { RouteName } from '@/core/navigation';
import type { RouteEntry } from '@/core/routeOptions';
import { discoveryRoutes } from '@/discovery/routes';
import { homeRoutes } from '@/home/routes';
import { missionRoutes } from '@/missions/routes';
import { onboardingRoutes } from '@/onboarding/routes';
import { pointsRoutes } from '@/points/routes';
import { rewardsRoutes } from '@/rewards/routes';
import { scannerRoutes } from '@/scanner/routes';
import { shellRoutes } from '@/shell/routes';
import { stepsRoutes } from '@/steps/routes';

/** All routes of the root stack. A route that is missing here is a type error. */
export const routeTable: Record<RouteName, RouteEntry> = {
  ...shellRoutes,
  ...accountRoutes,
  ...campaignRoutes,
  ...discoveryRoutes,
  ...scannerRoutes,
  ...barcodeRoutes,
  ...missionRoutes,
  ...pointsRoutes,
  ...rewardsRoutes,
  ...homeRoutes,
  ...stepsRoutes,
  ...onboardingRoutes,
  ...communityRoutes,
};
