import { logAlertToast } from '@/core/analytics';
import { navigate, navigationReset, push } from '@/core/navigation';
import { isSuccess } from '@/core/outcomes';
import type { ApiResponse } from '@/core/requests';
import { createAction, defineModel, latest } from '@/core/store';
import { showCautionToast, showCustomToast, showSimpleToast } from '@/core/toasts';
import { getTranslationData } from '@/core/translations';
import { t } from '@/localisation/i18n';
import {
  checkRegistrationCodeCoupon,
  getRewardCodeCouponApplicableStores,
  rewardCodeRedeemCoupons,
} from '@/scanner/services';

type RewardCodeState = {
  checkingRegistrationCodeCoupon: boolean;
  rewardSingleCodeUsageRecordId: number | null;
  /** Empty when the code has won none. */
  coupon: { id?: number; image?: string; name?: string; shouldUseInStore?: boolean };
  couponQuantity: number | null;
  applicableStores: { id: number; name?: string; image?: string; stock?: number }[];
  isChoosingStore: boolean;
};

declare module '@/core/store' {
  interface RootState {
    /** The coupons that a member's registration code has won. */
    rewardCode: RewardCodeState;
  }
  interface Actions {
    'rewardCode/checkRegistrationCodeCoupon': undefined;
    'rewardCode/getRewardCodeCouponApplicableStores': undefined;
    'rewardCode/redeemCoupon': { storeId?: number } | undefined;
    'rewardCode/clearIsChoosingStore': undefined;
  }
}

const update = createAction('rewardCode/updateState');

const tellOutOfStock = () => {
  logAlertToast('registration_coupon_oos');
  showCautionToast('registration_code_coupon_out_of_stock');
};
const tellInvalid = () => {
  logAlertToast('registration_code_invalid');
  showCautionToast('registration_code_invalid_code');
};
const known: Record<string, (() => void) | undefined> = {
  'Registration code does not exist': tellInvalid,
  'Registration code does not have a reward code set': tellInvalid,
  'Registration code exceed per head limit': tellInvalid,
  'coupon out of stock': tellOutOfStock,
};

const detailOf = (reply: ApiResponse): string => reply?.data?.detail ?? '';

/** A refusal is final. Without an answer, the coupon is still to be had. */
const isUnanswered = (reply: ApiResponse): boolean => !reply || reply.status >= 500;

/** Whatever the code has brought, a new member is welcomed next. A coupon still to be had waits above for another try. */
const welcome = (reply: ApiResponse) => {
  navigationReset({
    index: 1,
    routes: [{ name: 'MainNavigator', params: { screen: 'TramexHomeContainer' } }, { name: 'SignUpCongrats' }],
  });
  if (isUnanswered(reply)) navigate('RegistrationCodeRewardPopup');
};

const congratulationMs = 4000;

let isRedeeming = false;

export const rewardCode = defineModel('rewardCode', {
  state: {
    checkingRegistrationCodeCoupon: false,
    rewardSingleCodeUsageRecordId: null,
    coupon: {},
    couponQuantity: null,
    applicableStores: [],
    isChoosingStore: false,
  },
  resetOn: 'users/logoutUser',
  reducers: { clearIsChoosingStore: (state) => ({ ...state, isChoosingStore: false }) },
  effects: {
    checkRegistrationCodeCoupon: latest(function* (_, { call, put, select }) {
      const uid = yield* select((state) => state.users.userInfo.uid);
      yield* put(update({ checkingRegistrationCodeCoupon: true }));
      const reply = yield* call(checkRegistrationCodeCoupon, uid);
      if (isSuccess(reply)) {
        const { rewardSingleCodeUsageRecordId = null, couponSet, couponQuantity = null } = reply.data ?? {};
        const { cover_photo_url: image, name } = getTranslationData<any>(couponSet);
        const coupon = { id: couponSet?.id, image, name, shouldUseInStore: couponSet?.should_use_in_store };
        yield* put(update({ rewardSingleCodeUsageRecordId, coupon, couponQuantity }));
        if (rewardSingleCodeUsageRecordId && coupon.id && couponQuantity) navigate('RegistrationCodeRewardPopup');
        else push('SignUpCongrats');
      } else {
        known[detailOf(reply)]?.();
        push('SignUpCongrats');
      }
      yield* put(update({ checkingRegistrationCodeCoupon: false }));
    }),

    getRewardCodeCouponApplicableStores: latest(function* (_, { call, put, select }) {
      yield* put(update({ isChoosingStore: true }));
      const { users, rewardCode: held } = yield* select((state) => state);
      const reply = yield* call(getRewardCodeCouponApplicableStores, users.userInfo.uid, held.coupon.id);
      if (!isSuccess(reply)) {
        if (isUnanswered(reply)) showSimpleToast(t('error_try_again'));
        welcome(reply);
        return;
      }
      const applicableStores = (reply.data as any[]).map((store) => {
        const { name } = getTranslationData<any>(store);
        return { id: store.id, name, image: store.photo_url, stock: store.stock_count };
      });
      yield* put(update({ applicableStores }));
      if (!applicableStores.some(({ stock }) => stock > 0)) {
        tellOutOfStock();
        welcome(reply);
      } else if (applicableStores.length > 1) navigate('RegistrationCodeSelectStore');
      else yield* put(createAction('rewardCode/redeemCoupon')({ storeId: applicableStores[0].id }));
    }),

    /** Not cut off by a second press: the server would refuse a coupon that it has just given. */
    *redeemCoupon({ payload }, { call, select }) {
      if (isRedeeming) return;
      isRedeeming = true;
      const { users, rewardCode: held } = yield* select((state) => state);
      const reply = yield* call(rewardCodeRedeemCoupons, users.userInfo.uid, {
        reward_single_code_usage_record: held.rewardSingleCodeUsageRecordId,
        coupon_set: held.coupon.id,
        store: payload?.storeId ?? null,
      });
      isRedeeming = false;
      if (isSuccess(reply)) {
        showCustomToast(
          require('@assets/images/scanner/tick.png'),
          t('registration_code_congratulations'),
          congratulationMs,
        );
      } else if (detailOf(reply) === 'coupon out of stock') tellOutOfStock();
      else showSimpleToast(t('error_try_again'));
      welcome(reply);
    },
  },
});
