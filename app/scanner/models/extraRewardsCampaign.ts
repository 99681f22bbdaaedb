import { placeName, type ServerCampaign } from '@/campaigns/records/campaign';
import { getExtraRewardsCampaign } from '@/campaigns/services';
import { findRoute, home, navigate, navigationReset } from '@/core/navigation';
import { readRecord } from '@/core/records';
import { isSuccess, networkAvailable, withLoadingFlag } from '@/core/requestStatus';
import { createAction, defineModel, latest, type SagaGenerator } from '@/core/store';
import { showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';

type ServerBonusCampaign = Pick<ServerCampaign, 'id' | 'location'> & {
  earning_campaign_type_earning_rule?: { photo_taking_type_per_head_per_day_total_quantity_limit?: number };
  earning_rule_conversion_rate?: { recycling_item: number; reward_points: number }[];
};
/** The server's campaign, with the name of its place in the app's language. */
type BonusCampaign = ServerBonusCampaign & { locationName: string };

export type ExtraRewardsStatus = 'loading' | 'confirmLocation' | 'selectRecycling' | 'photoTaking' | 'barcode';

type ExtraRewardsState = {
  /** Null while the member is not recording for extra rewards. */
  status: ExtraRewardsStatus | null;
  bonusCampaign: BonusCampaign | null;
  /** The member has ticked "Do not remind me again". It is saved to their profile when they submit the record. */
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

const update = createAction('extraRewardsCampaign/updateState');

/** The most items per day if the campaign sets no limit. */
const defaultItemLimit = 25;

/**
 * Opens the camera over the current page. If the member is already recording something, that is closed, and the camera
 * opens over the home tab.
 */
const openCamera = () => {
  const params = { scanType: 'RECYCLING', isFromDeeplink: true } as const;
  const isRecording = findRoute('Scanner') || findRoute('PhotoTakingPreview');
  if (isRecording) navigationReset({ index: 1, routes: [home, { name: 'Scanner', params }] });
  else navigate('Scanner', params);
};

export const extraRewardsCampaign = defineModel('extraRewardsCampaign', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    updateBarcodeStatusToPhotoTaking: (slice) =>
      slice.status === 'barcode' ? { ...slice, status: 'photoTaking' } : slice,
    clearState: () => state,
  },
  effects: {
    getExtraRewardCampaignInfo: latest(function* (
      { payload: { campaignId, isDeepLink, onFailure } },
      { call, put, select },
    ) {
      const loadCampaign = function* (): SagaGenerator<void> {
        if (!(yield* call(networkAvailable))) return;
        const { uid, hasAgreedSkipExtraPointsReminder: isAgreed } = yield* select((root) => root.users.userInfo);
        const response = yield* call(getExtraRewardsCampaign, { customerId: uid, payload: campaignId });
        // Ignore the response if the member has left the camera in the meantime.
        if ((yield* select((root) => root.extraRewardsCampaign.status)) !== 'loading') return;
        const campaign = readRecord<ServerBonusCampaign, BonusCampaign>(
          isSuccess(response) ? response.data : undefined,
          (record) => ({
            ...record,
            earning_rule_conversion_rate: record.earning_rule_conversion_rate ?? [],
            locationName: placeName(record),
          }),
        );
        if (!campaign) {
          yield* put(createAction('extraRewardsCampaign/clearState')());
          if (onFailure) onFailure();
          else showSimpleToast(t('error_try_again'));
          return;
        }
        yield* put(update({ bonusCampaign: campaign, status: isAgreed ? 'selectRecycling' : 'confirmLocation' }));
        const rule = campaign.earning_campaign_type_earning_rule;
        const totalLimit = rule?.photo_taking_type_per_head_per_day_total_quantity_limit || defaultItemLimit;
        yield* put(createAction('campaignDetail/updateState')({ campaign: { ...campaign, totalLimit } }));
        if (isDeepLink) openCamera();
      };
      yield* withLoadingFlag(function* (isLoading) {
        const isStillLoading = yield* select((root) => root.extraRewardsCampaign.status === 'loading');
        if (isLoading) yield* put(update({ status: 'loading' }));
        else if (isStillLoading) yield* put(update({ status: null }));
      }, loadCampaign);
    }),
  },
});
