import { useEffect } from 'react';
import { showNotificationPromptAfter } from '@/barcode/flows';
import { canServe } from '@/barcode/records/submission';
import { logScreen } from '@/core/analytics';
import { navGoBack, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { StoreChoiceSheet } from '@/kit/StoreChoice';
import { useText } from '@/localisation/useText';

/** The member chooses the store for which they collect a coupon. */
export function ScannerBarcodeSelectStore({ route: { params } }: ScreenProps<'ScannerBarcodeSelectStore'>) {
  const { barcodeRecordId, couponSetId, quantity } = params;
  const t = useText();
  const stores = useStore((state) => state.barcode.applicableStores);

  useEffect(() => {
    logScreen('barcode/select_coupon');
    return () => {
      // Whichever way the sheet closes, skip a coupon that no store has enough of: it would be offered for ever.
      const { applicableStores } = readState().barcode;
      const isOutOfStock = applicableStores.length > 0 && !applicableStores.some((store) => canServe(store, quantity));
      if (isOutOfStock) dispatch(createAction('barcode/skipCoupon')());
    };
  }, [quantity]);

  const close = () => {
    navGoBack();
    showNotificationPromptAfter();
  };
  const confirm = (storeId: number) => {
    dispatch(createAction('barcode/redeemCoupon')({ barcodeRecordId, couponSetId, storeId }));
    close();
  };
  return (
    <StoreChoiceSheet
      title={t('barcode_coupon_select')}
      stores={stores}
      canChoose={(store) => canServe(store, quantity)}
      onConfirm={confirm}
      onClose={close}
    />
  );
}
