import { participateCampaign } from '@/campaigns/services';
import { getCouponsOfTry } from '@/core/changeLookups';
import { changeOnce, failureTexts } from '@/core/changeOnce';
import { findRoute } from '@/core/navigation';
import { networkAvailable, trackRequest, type RequestStatus } from '@/core/requestStatus';
import { createAction, defineModel, type SagaGenerator } from '@/core/store';
import { delay } from '@/core/time';
import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

/** What the member has confirmed, and the points that they had at that moment. */
type Confirmed = { store: number | null; count: number; availablePoints: number };

declare module '@/core/store' {
  interface RootState {
    /**
     * The state of the confirm button in the redeem sheet: 0 is ready, 1 is loading, 2 shows a tick, and 3 opens the
     * member's coupons.
     */
    buyCoupon: { confirmButtonStatus: 0 | 1 | 2 | 3; campaignID?: number; confirmed?: Confirmed };
  }
  interface Actions {
    'buyCoupon/buyCoupon': {
      campaignID: number;
      isDiscountUser?: boolean;
      desiredStore: number | null;
      desiredQuantity: number;
    };
    'buyCoupon/resetCouponModal': undefined;
  }
}

const refusals: Record<string, TextKey | undefined> = {
  'Desired coupons are sold out.': 'campaignDetail.couponOutOfStock',
  'Desired coupons are not enough.': 'campaignDetail.couponNotEnough',
  'Customer is not eligible to this campaign.': 'campaignDetail.customerNotEligible',
};
const otherRefusal = 'campaignDetail.couponReachLimit';

const minimumMs = 1000;
const statusOf = { loading: 1, loaded: 2, failed: 0 } as const;

export const buyCoupon = defineModel('buyCoupon', {
  state: { confirmButtonStatus: 0 },
  resetOn: 'users/logoutUser',
  reducers: {
    // Keeps a redemption that is in flight, so that a member who reopens the sheet cannot start a second one.
    resetCouponModal: (state) => (state.confirmButtonStatus === 1 ? state : { confirmButtonStatus: 0 }),
  },
  effects: {
    *buyCoupon({ payload: { campaignID, isDiscountUser, desiredStore, desiredQuantity } }, { all, call, put, select }) {
      const button = yield* select((state) => state.buyCoupon);
      // Ignore a second press, even if the first one is still checking the connection.
      if (button.campaignID === campaignID && button.confirmButtonStatus !== 0) return;
      const { userInfo, appInstallationID, availablePoints } = yield* select((state) => state.users);
      const confirmed = { store: desiredStore, count: desiredQuantity, availablePoints };
      yield* put(createAction('buyCoupon/updateState')({ campaignID, confirmed }));
      const show = function* (status: RequestStatus): SagaGenerator<void> {
        // The button may belong to another campaign by now.
        if ((yield* select((state) => state.buyCoupon.campaignID)) !== campaignID) return;
        yield* put(createAction('buyCoupon/updateState')({ confirmButtonStatus: statusOf[status] }));
      };
      yield* trackRequest(show, function* () {
        if (!(yield* call(networkAvailable))) return false;
        const body = {
          app_installation: appInstallationID,
          campaign: campaignID,
          desired_coupon_quantity: desiredQuantity,
          desired_coupon_store: desiredStore,
          is_discount_user: isDiscountUser,
        };
        const [outcome] = yield* all([
          call(changeOnce, {
            id: `redemption ${userInfo.uid} ${campaignID}`,
            kind: `coupon ${userInfo.uid}`,
            send: () => participateCampaign(userInfo.uid, body),
            lookUp: (tried) => getCouponsOfTry(userInfo.uid, tried),
          }),
          call(delay, minimumMs),
        ]);
        if (outcome.is === 'done') {
          yield* put(createAction('users/fetchPointAccount')());
          yield* put(createAction('campaignDetail/getCampaignDetail')({ campaignID }));
          return true;
        }
        const message =
          outcome.is === 'refused'
            ? (refusals[outcome.response.data?.detail] ?? otherRefusal)
            : failureTexts[outcome.is];
        // Names the coupon if its sheet has closed, because the sheet of another coupon may be open by now.
        const isOpen = findRoute('BuyCouponModal')?.params.data.campaignID === campaignID;
        const { buyCouponData } = (yield* select((state) => state.campaignDetail.campaigns[campaignID])) ?? {};
        const title = isOpen ? undefined : buyCouponData?.title;
        showAlert({ title, message: t(message), buttons: [{ text: t('campaign_ok') }] });
        return false;
      });
    },
  },
});
