import { logScreen } from '@/core/analytics';
import { isRouteFocused, navigate, navReplace } from '@/core/navigation';
import { createAction, dispatch, dispatchAndWait } from '@/core/store';
import { createStepCheck, endMode, resumePreview } from '@/scanner/flows/steps';
import type { ReceiptForm } from '@/scanner/records/receipt';

export const closeReceipt = (): void => {
  resumePreview();
  dispatch(createAction('receiptModel/updateState')({ scanningStatus: 'NONE' }));
  dispatch(createAction('uploadFile/updateState')({ image: null }));
};

/** The thank-you popup replaces the camera, or opens over another page if the member has gone on to one. */
export const sendReceipt = (receiptDetail: ReceiptForm): Promise<void> => {
  const isSameStep = createStepCheck();
  const successAction = () => {
    logScreen('camera/receipt_capture/thank_you');
    if (isSameStep() && isRouteFocused('Scanner')) navReplace('ScannerReceiptRewardPopup');
    else {
      if (isSameStep()) closeReceipt();
      navigate('ScannerReceiptRewardPopup');
    }
  };
  return dispatchAndWait(createAction('receiptModel/submitReceipt')({ receiptDetail, successAction }));
};

/** Closes the message about a refused receipt. The form behind it keeps what the member has entered. */
export const tryReceiptAgain = (): void => {
  resumePreview();
  dispatch(createAction('receiptModel/resetPromptPopupStatus')());
};

export const giveUpReceipt = (): void => {
  tryReceiptAgain();
  endMode();
};
