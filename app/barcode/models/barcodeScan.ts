import { parseBarcode, parseBrands, parseGs1hkBarcode } from '@/barcode/records/products';
import { checkBarcode, checkGs1hkBarcode, getShowInBarcodeBrand } from '@/barcode/services';
import { logAlertEvent } from '@/core/analytics';
import { currentPosition } from '@/core/location';
import type { ApiResponse } from '@/core/requests';
import { isSuccess, networkAvailable, withLoadingFlag } from '@/core/requestStatus';
import { createAction, latest, sagaEffects, type Model, type SagaGenerator } from '@/core/store';
import { showNoInternetToast, showSimpleToast } from '@/core/toasts';
import { i18n, t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

declare module '@/core/store' {
  interface Actions {
    /** `afterAction` is told whether the product is known. It gets undefined if the product was not looked up. */
    'barcode/checkGs1hkBarcode': { code: string; afterAction?: (isKnown?: boolean) => void };
    /** `afterAction` gets the store if the product is new. Extra rewards need no store, so it may also get true. */
    'barcode/checkBarcode': {
      storeErrorAction?: () => void;
      resetStoreErrorAction?: () => void;
      afterAction?: (store?: number | boolean | null) => void;
    };
    'barcode/getBrands': undefined;
  }
}

const update = createAction('barcode/updateState');

/** The server's messages if another member has already submitted the new product, and it is under review. */
const underReview = ['The new barcode has been scanned', 'barcode not published'];

function* showScanError(response: ApiResponse): SagaGenerator<void> {
  if (underReview.includes(response?.data?.detail)) yield* sagaEffects.put(update({ anotherUserScannedBarcode: true }));
  else if (response) showSimpleToast(t('error_try_again'));
  else showNoInternetToast();
}

const showNoStoreAlert = (onPress?: () => void): void => {
  logAlertEvent('no_recycling_points_nearby');
  showAlert({
    title: t('discover.discover_no_relate_challenges'),
    message: t('discover.discover_no_relate_content'),
    buttons: [{ text: t('discover.discover_no_relate_ok'), onPress }],
    cancelable: false,
  });
};

type Flag = 'barcodeLoading' | 'barcodeLocationLoading';

/**
 * Sets the flag while a request is in flight. Leaving the camera clears the flag but does not cancel the effect, so a
 * response that finds it cleared is late and has to be ignored.
 */
const runWithFlag = (
  flag: Flag,
  work: (isLate: () => SagaGenerator<boolean>) => SagaGenerator<void>,
): SagaGenerator<void> =>
  withLoadingFlag(
    (isLoading) => sagaEffects.put(update({ [flag]: isLoading })),
    () => work(() => sagaEffects.select((state) => !state.barcode[flag])),
  );

/** The effects that look up a barcode that the camera has read. */
export const scanEffects = {
  checkGs1hkBarcode: latest(function* ({ payload: { code, afterAction } }, { call, put, select }) {
    if (!(yield* call(networkAvailable))) {
      afterAction?.();
      return;
    }
    yield* put(update({ latestCode: code }));
    const { users, settings, barcode } = yield* select((state) => state);
    if (barcode.barcodeList.some(({ codes }) => codes?.includes(code))) {
      yield* put(update({ duplicatedBarcode: true }));
      afterAction?.();
      return;
    }
    yield* runWithFlag('barcodeLoading', function* (isLate) {
      const response = yield* call(checkGs1hkBarcode, users.userInfo.uid, { code, language: settings.language });
      if (yield* isLate()) return;
      if (response && !isSuccess(response)) {
        yield* showScanError(response);
        afterAction?.(false);
        return;
      }
      // Without a response the product counts as new, and the member describes it.
      const gs1hkBarcodeDetail = response ? parseGs1hkBarcode(response.data || {}) : { isNewBarcode: true };
      const isNew = !!gs1hkBarcodeDetail.isNewBarcode;
      const isFirst = barcode.barcodeList.length === 0;
      yield* put(
        update({
          gs1hkBarcodeDetail,
          addNewBarcode: isNew && !isFirst,
          addNewBarcodeModel: isNew && isFirst,
          barcodeLoading: false,
          barcodeLocationLoading: !isNew,
        }),
      );
      afterAction?.(!isNew);
    });
  }),

  checkBarcode: latest(function* (
    { payload: { storeErrorAction, resetStoreErrorAction, afterAction } },
    { call, put, select },
  ) {
    if (!(yield* call(networkAvailable))) {
      afterAction?.();
      yield* put(update({ barcodeLocationLoading: false }));
      return;
    }
    yield* runWithFlag('barcodeLocationLoading', function* (isLate) {
      const { coords } = yield* call(currentPosition);
      const { users, barcode } = yield* select((state) => state);
      const { latestCode: code, gs1hkBarcodeDetail } = barcode;
      const position = { latitude: coords?.latitude, longitude: coords?.longitude };
      const response = yield* call(checkBarcode, users.userInfo.uid, { code, ...position });
      if (yield* isLate()) return;
      if (!isSuccess(response)) {
        yield* showScanError(response);
        afterAction?.(false);
        return;
      }
      const storeCheck = {
        ...response.data,
        recycling_items: response.data?.recycling_items ?? [],
        store_subcategories: response.data?.store_subcategories ?? [],
      };
      const bonusCampaign = yield* select((state) => state.extraRewardsCampaign.bonusCampaign);
      const isAtCollectionPoint = !!storeCheck.store || !!bonusCampaign;
      const barcodeDetail = parseBarcode(storeCheck, code!, bonusCampaign?.earning_rule_conversion_rate);
      // The request to the product database may have timed out for a product that the programme knows.
      const isNew = !!gs1hkBarcodeDetail.isNewBarcode && !barcodeDetail.id;
      afterAction?.(isNew && (storeCheck.store || isAtCollectionPoint));
      if (!isAtCollectionPoint) {
        storeErrorAction?.();
        showNoStoreAlert(resetStoreErrorAction);
        return;
      }
      // Only the product database knows the product, so there are no details to show.
      if (!isNew && !barcodeDetail.id) showSimpleToast(t('error_try_again'));
      yield* put(
        update({
          barcodeDetail,
          barcodeDetailHideButton: false,
          latestCampaign: storeCheck.campaign,
          latestStore: storeCheck.store,
          latestRecyclingItems: storeCheck.recycling_items,
          latestStoreSubcategories: storeCheck.store_subcategories,
        }),
      );
    });
  }),

  getBrands: latest(function* (_, { call, put }) {
    const response = yield* call(getShowInBarcodeBrand, i18n.locale === 'en' ? 'name' : 'id');
    if (isSuccess(response)) yield* put(update({ brands: parseBrands(response.data) }));
  }),
} satisfies Model<'barcode'>['effects'];
