import { logAlertToast } from '@/core/analytics';
import { getCouponsOfTry } from '@/core/changeLookups';
import { changeOnce, isServerDecision, showChangeFailure } from '@/core/changeOnce';
import {
  findRoute,
  home,
  isHomeFocused,
  isRouteFocused,
  navigate,
  navigationReset,
  push,
  removeRoute,
} from '@/core/navigation';
import { readRecords } from '@/core/records';
import type { ApiResponse } from '@/core/requests';
import { isSuccess, withLoadingFlag } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, single, type SagaGenerator } from '@/core/store';
import { showCautionToast, showCustomToast, showRequestFailureToast, showSimpleToast } from '@/core/toasts';
import { getTranslationData } from '@/core/translations';
import { t } from '@/localisation/i18n';
import {
  checkRegistrationCodeCoupon,
  getRewardCodeCouponApplicableStores,
  rewardCodeRedeemCoupons,
} from '@/scanner/services';

type RewardCodeState = {
  checkingRegistrationCodeCoupon: boolean;
  /** The member may have coupons left to collect, so the next start of the app asks the server again. */
  isCouponDue: boolean;
  /** The welcome page (`SignUpCongrats`) has been opened. Each new member sees it once, with or without a coupon. */
  isWelcomed: boolean;
  /** Collecting has failed for lack of a response, so the popup also offers to collect at the next start of the app. */
  canCollectLater: boolean;
  rewardSingleCodeUsageRecordId: number | null;
  /** Empty if the code has won no coupon. */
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

const showOutOfStockToast = () => {
  logAlertToast('registration_coupon_oos');
  showCautionToast('registration_code_coupon_out_of_stock');
};
const showInvalidCodeToast = () => {
  logAlertToast('registration_code_invalid');
  showCautionToast('registration_code_invalid_code');
};
const refusalToasts: Record<string, (() => void) | undefined> = {
  'Registration code does not exist': showInvalidCodeToast,
  'Registration code does not have a reward code set': showInvalidCodeToast,
  'Registration code exceed per head limit': showInvalidCodeToast,
  'coupon out of stock': showOutOfStockToast,
};

const detailOf = (response: ApiResponse): string => response?.data?.detail ?? '';

const popups = ['RegistrationCodeSelectStore', 'RegistrationCodeRewardPopup'] as const;

/** Closes the coupon popups and opens the welcome page. If the member has gone on to another page, that stays open. */
function* welcome(canCollectLater = false): SagaGenerator<void> {
  // If the welcome page is still in the stack, it is below the coupon popup, and the member has not seen it yet.
  const hasSeenWelcomePage =
    (yield* sagaEffects.select((state) => state.rewardCode.isWelcomed)) && !findRoute('SignUpCongrats');
  yield* sagaEffects.put(update({ isWelcomed: true, canCollectLater }));
  if (!popups.some(isRouteFocused)) {
    popups.forEach((name) => removeRoute(findRoute(name)?.key));
    return;
  }
  const welcomePage = hasSeenWelcomePage ? [] : [{ name: 'SignUpCongrats' } as const];
  navigationReset({ index: welcomePage.length, routes: [home, ...welcomePage] });
  // The coupon popup opens again on top, for another try.
  if (canCollectLater) navigate('RegistrationCodeRewardPopup');
}

const congratulationMs = 4000;

export const rewardCode = defineModel('rewardCode', {
  state: {
    checkingRegistrationCodeCoupon: false,
    isCouponDue: false,
    isWelcomed: false,
    canCollectLater: false,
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
      const { users, rewardCode } = yield* select((state) => state);
      const { isCouponDue: isLaterStart, isWelcomed } = rewardCode;
      yield* put(update({ isCouponDue: true }));
      const setChecking = (isLoading: boolean) => put(update({ checkingRegistrationCodeCoupon: isLoading }));
      yield* withLoadingFlag(setChecking, function* () {
        const response = yield* call(checkRegistrationCodeCoupon, users.userInfo.uid);
        let hasWon = false;
        if (isSuccess(response)) {
          const { rewardSingleCodeUsageRecordId = null, couponSet, couponQuantity = null } = response.data ?? {};
          const { cover_photo_url: image, name } = getTranslationData<any>(couponSet);
          const coupon = { id: couponSet?.id, image, name, shouldUseInStore: couponSet?.should_use_in_store };
          yield* put(update({ rewardSingleCodeUsageRecordId, coupon, couponQuantity }));
          hasWon = !!(rewardSingleCodeUsageRecordId && coupon.id && couponQuantity);
        } else refusalToasts[detailOf(response)]?.();
        if (isServerDecision(response)) yield* put(update({ isCouponDue: hasWon }));
        // At a later start the popup only opens over the home tab. Over another page, it waits for the next start.
        if (isLaterStart && !isHomeFocused()) return;
        if (hasWon) navigate('RegistrationCodeRewardPopup');
        else if (!isWelcomed) {
          push('SignUpCongrats');
          yield* put(update({ isWelcomed: true }));
        }
      });
    }),

    getRewardCodeCouponApplicableStores: latest(function* (_, { call, put, select }) {
      yield* put(update({ isChoosingStore: true }));
      const { users, rewardCode } = yield* select((state) => state);
      const response = yield* call(getRewardCodeCouponApplicableStores, users.userInfo.uid, rewardCode.coupon.id);
      if (!isSuccess(response)) {
        const isLost = !isServerDecision(response);
        yield* welcome(isLost);
        if (isLost) showRequestFailureToast(response);
        return;
      }
      const applicableStores = readRecords(response.data as any[], (store) => {
        const { name } = getTranslationData<any>(store);
        return { id: store.id, name, image: store.photo_url, stock: store.stock_count };
      });
      yield* put(update({ applicableStores }));
      if (!applicableStores.some(({ stock }) => stock > 0)) {
        showOutOfStockToast();
        yield* welcome();
      } else if (applicableStores.length > 1) navigate('RegistrationCodeSelectStore');
      else yield* put(createAction('rewardCode/redeemCoupon')({ storeId: applicableStores[0].id }));
    }),

    redeemCoupon: single(function* ({ payload }, { call, put, select }) {
      const { users, rewardCode } = yield* select((state) => state);
      const { uid } = users.userInfo;
      const { rewardSingleCodeUsageRecordId: record, coupon } = rewardCode;
      const body = { reward_single_code_usage_record: record, coupon_set: coupon.id, store: payload?.storeId ?? null };
      const outcome = yield* call(changeOnce, {
        id: `registration coupon ${uid} ${record}`,
        kind: `coupon ${uid}`,
        send: () => rewardCodeRedeemCoupons(uid, body),
        lookUp: (tried) => getCouponsOfTry(uid, tried, coupon.id),
      });
      const isLost = outcome.is === 'failed' || outcome.is === 'unclear';
      yield* welcome(isLost);
      if (isLost) {
        showChangeFailure(outcome.is);
        return;
      }
      yield* put(update({ isCouponDue: false }));
      if (outcome.is === 'done') {
        const tick = require('@assets/images/scanner/tick.png');
        showCustomToast(tick, t('registration_code_congratulations'), congratulationMs);
      } else if (detailOf(outcome.response) === 'coupon out of stock') showOutOfStockToast();
      else showSimpleToast(t('error_try_again'));
    }),
  },
});
