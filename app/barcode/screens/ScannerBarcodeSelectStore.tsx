import { useEffect } from 'react';
import { showNotificationPromptAfter } from '@/barcode/flows';
import { canServe } from '@/barcode/records/submission';
import { logScreen } from '@/core/analytics';
import { navGoBack, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { StoreChoiceSheet } from '@/kit/StoreChoice';
import { useText } from '@/localisation/useText';

/** For a coupon that is collected in a store: the member chooses one. */
export function ScannerBarcodeSelectStore({ route: { params } }: ScreenProps<'ScannerBarcodeSelectStore'>) {
  const { barcodeRecordId, couponSetId, quantity } = params;
  const t = useText();
  const stores = useStore((state) => state.barcode.applicableStores);

  useEffect(() => {
    logScreen('barcode/select_coupon');
    return () => {
      // However the sheet goes: a coupon that no store can serve would be offered for ever.
      const { applicableStores } = readState().barcode;
      const isHopeless = applicableStores.length > 0 && !applicableStores.some((store) => canServe(store, quantity));
      if (isHopeless) dispatch(createAction('barcode/skipCoupon')());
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
