import { logScreen } from '@/core/analytics';
import { isShown, navigate, navReplace } from '@/core/navigation';
import { createAction, dispatch, finished } from '@/core/store';
import { endMode, resumePreview, watchStep } from '@/scanner/flows/steps';
import type { ReceiptForm } from '@/scanner/records/receipt';

export const closeReceipt = (): void => {
  resumePreview();
  dispatch(createAction('receiptModel/updateState')({ scanningStatus: 'NONE' }));
  dispatch(createAction('uploadFile/updateState')({ image: null }));
};

/** An accepted receipt puts its thanks in the camera's place, or above whatever the member has gone on to. */
export const sendReceipt = (receiptDetail: ReceiptForm): Promise<void> => {
  const isStill = watchStep();
  const successAction = () => {
    logScreen('camera/receipt_capture/thank_you');
    if (isStill() && isShown('Scanner')) navReplace('ScannerReceiptRewardPopup');
    else {
      if (isStill()) closeReceipt();
      navigate('ScannerReceiptRewardPopup');
    }
  };
  return finished(createAction('receiptModel/submitReceipt')({ receiptDetail, successAction }));
};

/** After a refusal: what the member has filled in stays. */
export const tryReceiptAgain = (): void => {
  resumePreview();
  dispatch(createAction('receiptModel/resetPromptPopupStatus')());
};

export const giveUpReceipt = (): void => {
  tryReceiptAgain();
  endMode();
};
