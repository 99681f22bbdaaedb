import { parseBarcode, parseBrands, parseGs1hkBarcode } from '@/barcode/records/products';
import { checkBarcode, checkGs1hkBarcode, getShowInBarcodeBrand } from '@/barcode/services';
import { logAlertEvent } from '@/core/analytics';
import { currentPosition } from '@/core/location';
import { isSuccess, networkAvailable } from '@/core/outcomes';
import type { ApiResponse } from '@/core/requests';
import { createAction, latest, operations, type Model, type Step } from '@/core/store';
import { showSimpleToast } from '@/core/toasts';
import { i18n, t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

declare module '@/core/store' {
  interface Actions {
    /** `afterAction` learns whether the product is known; nothing when it was not looked up. */
    'barcode/checkGs1hkBarcode': { code: string; afterAction?: (isKnown?: boolean) => void };
    /** `afterAction` receives the store when the product is new; without a store, extra rewards are enough. */
    'barcode/checkBarcode': {
      storeErrorAction?: () => void;
      resetStoreErrorAction?: () => void;
      afterAction?: (store?: number | boolean | null) => void;
    };
    'barcode/getBrands': undefined;
  }
}

const update = createAction('barcode/updateState');

/** Another member was first to send these products in. */
const underReview = ['The new barcode has been scanned', 'barcode not published'];

function* tellWhy(reply: ApiResponse): Step<void> {
  if (underReview.includes(reply?.data?.detail)) yield* operations.put(update({ anotherUserScannedBarcode: true }));
  else showSimpleToast(t('error_try_again'));
}

const tellNoStore = (onPress?: () => void): void => {
  logAlertEvent('no_recycling_points_nearby');
  showAlert({
    title: t('discover.discover_no_relate_challenges'),
    message: t('discover.discover_no_relate_content'),
    buttons: [{ text: t('discover.discover_no_relate_ok'), onPress }],
    cancelable: false,
  });
};

/** What happens to a code that the camera has read. A member who leaves the camera meanwhile hears no more of it. */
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
    yield* put(update({ barcodeLoading: true }));
    const reply = yield* call(checkGs1hkBarcode, users.userInfo.uid, { code, language: settings.language });
    if (!(yield* select((state) => state.barcode.barcodeLoading))) return;
    if (reply && !isSuccess(reply)) {
      yield* tellWhy(reply);
      afterAction?.(false);
      yield* put(update({ barcodeLoading: false }));
      return;
    }
    // Without an answer the member describes the product.
    const gs1hkBarcodeDetail = reply ? parseGs1hkBarcode(reply.data || {}) : { isNewBarcode: true };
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
    yield* put(update({ barcodeLocationLoading: true }));
    const { coords } = yield* call(currentPosition);
    const { users, barcode } = yield* select((state) => state);
    const { latestCode: code, gs1hkBarcodeDetail } = barcode;
    const position = { latitude: coords?.latitude, longitude: coords?.longitude };
    const reply = yield* call(checkBarcode, users.userInfo.uid, { code, ...position });
    if (!(yield* select((state) => state.barcode.barcodeLocationLoading))) return;
    if (isSuccess(reply)) {
      const found = reply.data || {};
      const bonusCampaign = yield* select((state) => state.extraRewardsCampaign.bonusCampaign);
      const isPlace = !!found.store || !!bonusCampaign;
      const isNew = !!gs1hkBarcodeDetail.isNewBarcode;
      afterAction?.(isNew && (found.store || isPlace));
      if (isPlace) {
        const barcodeDetail = parseBarcode(found, code!, bonusCampaign?.earning_rule_conversion_rate);
        // The register knows it and the programme does not: there is nothing to show.
        if (!isNew && !barcodeDetail.id) showSimpleToast(t('error_try_again'));
        yield* put(
          update({
            barcodeDetail,
            barcodeDetailHideButton: false,
            latestCampaign: found.campaign,
            latestStore: found.store,
            latestRecyclingItems: found.recycling_items ?? [],
            latestStoreSubcategories: found.store_subcategories ?? [],
          }),
        );
      } else {
        storeErrorAction?.();
        tellNoStore(resetStoreErrorAction);
      }
    } else {
      yield* tellWhy(reply);
      afterAction?.(false);
    }
    yield* put(update({ barcodeLocationLoading: false }));
  }),

  getBrands: latest(function* (_, { call, put }) {
    const reply = yield* call(getShowInBarcodeBrand, i18n.locale === 'en' ? 'name' : 'id');
    if (isSuccess(reply)) yield* put(update({ brands: parseBrands(reply.data) }));
  }),
} satisfies Model<'barcode'>['effects'];
