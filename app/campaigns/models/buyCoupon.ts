import { participateCampaign } from '@/campaigns/services';
import { isSuccess, networkAvailable } from '@/core/outcomes';
import { answerAfter } from '@/core/paging';
import type { ApiResponse } from '@/core/requests';
import { createAction, defineModel } from '@/core/store';
import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

declare module '@/core/store' {
  interface RootState {
    /** Of the confirm button in the campaign's redeem sheet: ready, sending, redeemed, done. */
    buyCoupon: { confirmButtonStatus: 0 | 1 | 2 | 3; campaignID?: number };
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
const noAnswer = 'ticket_cannot_process_your_request';

const minimumMs = 1000;

export const buyCoupon = defineModel('buyCoupon', {
  state: { confirmButtonStatus: 0 },
  resetOn: 'users/logoutUser',
  reducers: {
    // Whoever closes the sheet and comes back while a redemption is under way finds it so, and starts no second one.
    resetCouponModal: (state) => (state.confirmButtonStatus === 1 ? state : { confirmButtonStatus: 0 }),
  },
  effects: {
    *buyCoupon({ payload: { campaignID, isDiscountUser, desiredStore, desiredQuantity } }, { call, put, select }) {
      const button = yield* select((state) => state.buyCoupon);
      // A second press, also one that comes while the connection is looked at, redeems nothing more.
      if (button.campaignID === campaignID && button.confirmButtonStatus !== 0) return;
      yield* put(createAction('buyCoupon/updateState')({ confirmButtonStatus: 1, campaignID }));
      const end = function* (confirmButtonStatus: 0 | 2) {
        // The button may be another campaign's by now.
        if ((yield* select((state) => state.buyCoupon.campaignID)) !== campaignID) return;
        yield* put(createAction('buyCoupon/updateState')({ confirmButtonStatus }));
      };
      if (!(yield* call(networkAvailable))) {
        yield* end(0);
        return;
      }
      const { userInfo, appInstallationID } = yield* select((state) => state.users);
      const body = {
        app_installation: appInstallationID,
        campaign: campaignID,
        desired_coupon_quantity: desiredQuantity,
        desired_coupon_store: desiredStore,
        is_discount_user: isDiscountUser,
      };
      const reply: ApiResponse = yield* call(() =>
        answerAfter(minimumMs, () => participateCampaign(userInfo.uid, body)),
      );
      // Whoever has signed out meanwhile is told nothing.
      if (!(yield* select((state) => state.users.isLogin))) return;
      const detail = reply?.data?.detail;
      const isRedeemed = isSuccess(reply);
      // Without an answer the coupons may be the member's all the same: what they have now tells it.
      const isUnclear = !reply || reply.status >= 500;
      if (isRedeemed || isUnclear) {
        yield* put(createAction('users/fetchPointAccount')());
        yield* put(createAction('campaignDetail/getCampaignDetail')({ campaignID }));
      }
      if (isRedeemed) {
        yield* end(2);
        return;
      }
      const message = isUnclear ? noAnswer : (refusals[detail] ?? otherRefusal);
      showAlert({ message: t(message), buttons: [{ text: t('campaign_ok') }] });
      yield* end(0);
    },
  },
});
