import type { CommunityDetail } from '@/community/records/community';
import { defineModel } from '@/core/store';

type Status = 'none' | 'error' | 'success';
type Total = number | null;

type CommunityState = {
  /** The member's community, or the one that a code has found. Its `id` is missing when there is none. */
  communityDetail: Partial<CommunityDetail>;
  /** The server's record of it, for another language. */
  originalCommunity: object;
  // What all its members did together; carbon in grams.
  totalCustomerJoined: Total;
  totalCarbonSaved: Total;
  totalRecyclables: Total;
  recyclableItems: { name: string; value: Total }[];
  totalGreenMeals: Total;
  greenMeals: { name: string; value: Total }[];
  detailStatus: Status;
  joinStatus: Status;
  updateHallStatus: Status;
};

declare module '@/core/store' {
  interface RootState {
    community: CommunityState;
  }
  interface Actions {
    'community/getCommunity': { communityCode: string };
    'community/joinCommunity': { communityHall?: string } | undefined;
    'community/getCustomerCommunity': { isOverview?: boolean } | undefined;
    'community/goToCommunityOverview': { communityId: number | string; fromLogin?: boolean };
    'community/deeplinkToCommunity': { category?: string | null };
    'community/deeplinkToNewFeedDetail': { newsFeedId: number | string; communityId?: number | string | null };
    'community/remindCommunity': undefined;
    'community/updateCommunityHall': { communityHall: string };
    'community/reloadCommunity': undefined;
  }
}

const unknown = (name: string) => ({ name, value: null });

export const community = defineModel('community', {
  state: {
    communityDetail: {},
    originalCommunity: {},
    totalCustomerJoined: null,
    totalCarbonSaved: null,
    totalRecyclables: null,
    recyclableItems: [
      'beveragePlasticBottles',
      'personalCarePlasticBottles',
      'aluminiumCans',
      'beverageCartons',
      'glassBottles',
      'takeAway',
    ].map(unknown),
    totalGreenMeals: null,
    greenMeals: ['vegetarianMeals', 'plantMilk'].map(unknown),
    detailStatus: 'none',
    joinStatus: 'none',
    updateHallStatus: 'none',
  },
});
