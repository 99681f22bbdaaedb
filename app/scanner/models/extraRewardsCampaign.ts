import { defineModel } from '@/core/store';

/** The server's campaign record, with its place in the member's language. */
type BonusCampaign = {
  id: number;
  locationName: string;
  earning_campaign_type_earning_rule?: { photo_taking_type_per_head_per_day_total_quantity_limit?: number };
  earning_rule_conversion_rate?: { recycling_item: number; reward_points: number }[];
};

type ExtraRewardsState = {
  /** Null while the member records nothing for extra rewards. */
  status: 'loading' | 'confirmLocation' | 'selectRecycling' | 'photoTaking' | 'barcode' | null;
  bonusCampaign: BonusCampaign | null;
  hasAgreedSkipExtraPointsReminder: boolean;
};

declare module '@/core/store' {
  interface RootState {
    extraRewardsCampaign: ExtraRewardsState;
  }
  interface Actions {
    'extraRewardsCampaign/getExtraRewardCampaignInfo': {
      campaignId: number;
      isDeepLink?: boolean;
      onFailure?: () => void;
    };
    'extraRewardsCampaign/updateBarcodeStatusToPhotoTaking': undefined;
    'extraRewardsCampaign/clearState': undefined;
  }
}

const state: ExtraRewardsState = { status: null, bonusCampaign: null, hasAgreedSkipExtraPointsReminder: false };

export const extraRewardsCampaign = defineModel('extraRewardsCampaign', {
  state,
  reducers: {
    updateBarcodeStatusToPhotoTaking: (slice) =>
      slice.status === 'barcode' ? { ...slice, status: 'photoTaking' } : slice,
    clearState: () => state,
  },
});
