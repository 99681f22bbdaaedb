import type { NewBarcode } from '@/barcode/records/products';
import { countAllQuantity } from '@/barcode/records/rewards';
import {
  assembleNewBarcode,
  assembleSubmitBarcode,
  isSameList,
  parseBarcodeCoupons,
  parseStores,
  shareProducts,
  type SentList,
} from '@/barcode/records/submission';
import { getApplicableStores, redeemCoupon, submitBarcode } from '@/barcode/services';
import { logAlertToast, logScreen } from '@/core/analytics';
import { getCouponsOfTry, getRecordsOfPicture } from '@/core/changeLookups';
import { changeOnce, isServerDecision, showChangeFailure } from '@/core/changeOnce';
import { currentPosition } from '@/core/location';
import { isSuccess, withLoadingFlag } from '@/core/requestStatus';
import { Storage, STORAGE_KEY } from '@/core/storage';
import { createAction, latest, sagaEffects, single, type Model, type SagaGenerator } from '@/core/store';
import { showCautionToast, showCustomToast, showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { getFileBase64Data } from '@/platform/photo';

declare module '@/core/store' {
  interface Actions {
    'barcode/submitNewBarcode': NewBarcode;
    'barcode/submitBarcode': undefined;
    'barcode/getApplicableStores': { couponSetId: number; quantity?: number; afterAction?: () => void };
    'barcode/redeemCoupon': { barcodeRecordId: number; couponSetId: number; storeId?: number };
    /** Skips the offered coupon, because no store has enough of it. */
    'barcode/skipCoupon': undefined;
  }
}

const update = createAction('barcode/updateState');

const alreadySubmitted = ['new barcode already submitted', 'barcode already existed'];
const limitReached = [
  'reach overall limit',
  'reach per head overall limit',
  'reach periodic overall limit',
  'reach per head periodic limit',
];
const couponToastMs = 4000;

const showOutOfStockToast = (): void => {
  logScreen('barcode/coupon_out_of_stock');
  logAlertToast('barcode_coupon_oos');
  showCautionToast('barcode_coupon_out_of_stock');
};

/**
 * Sets the flag while a request is in flight. Leaving the camera clears it early, so that the effects can tell that the
 * member has gone.
 */
const setFlag = (flag: 'isSending' | 'isCollecting') => (isLoading: boolean) =>
  sagaEffects.put(update({ [flag]: isLoading }));

/**
 * Returns the list to send. If the response to the last list was lost but the server has recorded that list, returns it
 * again, so that no product counts twice. Returns undefined if the lookup fails.
 */
function* getListToSend(uid: string | null | undefined, wanted: SentList): SagaGenerator<SentList | undefined> {
  const sent = yield* sagaEffects.select((state) => state.barcode.sent);
  if (!sent || !shareProducts(sent, wanted)) return wanted;
  if (isSameList(sent, wanted)) return sent;
  const records = yield* sagaEffects.call(getRecordsOfPicture, uid, sent.body.receipt_image);
  return records && (records.length ? sent : wanted);
}

/** The effects that submit scanned products and collect the coupons that they win. */
export const submissionEffects = {
  submitNewBarcode: single(function* ({ payload: item }, { call, put, select }) {
    yield* withLoadingFlag(setFlag('isSending'), function* () {
      const { users, uploadFile } = yield* select((state) => state);
      const body = assembleNewBarcode(item, uploadFile.newBarcodeImage);
      const response = yield* call(submitBarcode, users.userInfo.uid, body);
      const detail = response?.data?.detail;
      if (isSuccess(response)) {
        const relatedBrands = [{ ...item.linkedBrand, productName: item.productName }];
        // If the member has left the camera, the thank-you popup would only show when it opens again.
        const isOpen = yield* select((state) => state.barcode.isSending);
        if (isOpen) yield* put(update({ barcodeBrandPopup: true, relatedBrands }));
      } else if (alreadySubmitted.includes(detail)) {
        logAlertToast('new_barcode_error_toast');
        showCautionToast('barcode_new_code_existed_error');
      } else showSimpleToast(t('error_try_again'));
    });
  }),

  submitBarcode: single(function* (_, { call, put, select }) {
    yield* withLoadingFlag(setFlag('isSending'), function* () {
      const { coords } = yield* call(currentPosition);
      const { users, barcode, uploadFile, extraRewardsCampaign } = yield* select((state) => state);
      const { hasAgreedSkipExtraPointsReminder } = extraRewardsCampaign;
      const body = assembleSubmitBarcode({
        list: barcode.barcodeList,
        position: coords,
        store: barcode.latestStore,
        campaign: barcode.latestCampaign,
        bonusCampaign: extraRewardsCampaign.bonusCampaign?.id,
        photo: uploadFile.image,
        photoContent: uploadFile.imagePayload ? yield* call(getFileBase64Data, uploadFile.imagePayload) : null,
        hasAgreedToSkipReminder: hasAgreedSkipExtraPointsReminder,
      });
      const { uid } = users.userInfo;
      const sent = yield* getListToSend(uid, { list: barcode.barcodeList, body });
      if (!sent) {
        showChangeFailure('unclear');
        return;
      }
      yield* put(update({ sent }));
      const { list } = sent;
      const photo = sent.body.receipt_image;
      const mayWinCoupons = list.some(({ coupon }) => coupon);
      let isRefused = false;
      const outcome = yield* call(changeOnce, {
        // After "Reset" the next list may have the same photo, so the photo alone does not identify a list.
        id: `products ${uid} ${photo} ${list.map(({ code }) => code)}`,
        send: async () => {
          const response = await submitBarcode(uid, sent.body);
          isRefused = isServerDecision(response);
          return response;
        },
        // Only the response tells which coupons were won. If there may be some, the list is sent again to get it,
        // unless the server refuses the duplicate.
        lookUp: async () => (mayWinCoupons && !isRefused ? [] : getRecordsOfPicture(uid, photo)),
      });
      if (outcome.is === 'done' || outcome.is === 'refused') yield* put(update({ sent: undefined }));
      if (outcome.is !== 'done') {
        showSimpleToast(t('error_try_again'));
        return;
      }
      const brands = list.map(({ linkedBrand }) => linkedBrand ?? {});
      const isFirstOfBrand = ({ id }: { id?: number }, index: number) =>
        brands.findIndex((brand) => brand.id === id) === index;
      const wasAsked = yield* call(Storage.get, STORAGE_KEY.stayInformed);
      yield* put(
        update({
          barcodeRewardPopup: true,
          barcodeCoupons: [...barcode.barcodeCoupons, ...parseBarcodeCoupons(outcome.data?.barcode_coupons)],
          relatedBrands: brands.filter(isFirstOfBrand),
          submitProductCount: countAllQuantity(list),
          transactionOfflineEventType: outcome.data?.transaction_offline_event_type,
          showNotificationPrompt: !users.userInfo.isWillingToReceiveNotifications && !wasAsked,
        }),
      );
      // A link may have opened a page that shows the member's points.
      yield* put(createAction('users/fetchPointAccount')());
      if (hasAgreedSkipExtraPointsReminder) {
        yield* put(createAction('users/updateUserInfo')({ hasAgreedSkipExtraPointsReminder }));
      }
    });
  }),

  getApplicableStores: latest(function* ({ payload: { couponSetId, afterAction } }, { call, put, select }) {
    yield* withLoadingFlag(setFlag('isCollecting'), function* () {
      const uid = yield* select((state) => state.users.userInfo.uid);
      const response = yield* call(getApplicableStores, uid, couponSetId);
      if (!(yield* select((state) => state.barcode.isCollecting))) return;
      if (!isSuccess(response)) {
        showSimpleToast(t('error_try_again'));
        yield* put(update({ canCollectLater: true }));
        return;
      }
      const applicableStores = parseStores(response.data);
      yield* put(update({ applicableStores }));
      if (applicableStores.some(({ stock = 0 }) => stock > 0)) afterAction?.();
      else yield* put(createAction('barcode/skipCoupon')());
    });
  }),

  redeemCoupon: single(function* ({ payload: { barcodeRecordId, couponSetId, storeId } }, { call, put, select }) {
    yield* withLoadingFlag(setFlag('isCollecting'), function* () {
      const uid = yield* select((state) => state.users.userInfo.uid);
      const body = { barcode_redeem_id: barcodeRecordId, coupon_template_id: couponSetId, store: storeId };
      const outcome = yield* call(changeOnce, {
        id: `barcode coupon ${uid} ${barcodeRecordId}`,
        kind: `coupon ${uid}`,
        send: () => redeemCoupon(uid, body),
        lookUp: (tried) => getCouponsOfTry(uid, tried, couponSetId),
      });
      if (outcome.is === 'failed' || outcome.is === 'unclear') {
        showChangeFailure(outcome.is);
        yield* put(update({ canCollectLater: true }));
        return;
      }
      const detail = outcome.response?.data?.detail;
      if (outcome.is === 'done') {
        const tick = require('@assets/images/scanner/tick.png');
        showCustomToast(tick, t('barcode_coupon_congratulations'), couponToastMs);
      } else if (limitReached.includes(detail)) {
        logScreen('barcode/coupon_exceed_limit');
        logAlertToast('barcode_coupon_reached_limit');
        showCautionToast('barcode_coupon_reached_the_limit_content');
      } else if (detail === 'Desired coupons are not enough') showOutOfStockToast();
      else showSimpleToast(t('error_try_again'));
      yield* put(createAction('barcode/nextCoupon')());
    });
  }),

  *skipCoupon(_, { put }) {
    showOutOfStockToast();
    yield* put(createAction('barcode/nextCoupon')());
  },
} satisfies Model<'barcode'>['effects'];
