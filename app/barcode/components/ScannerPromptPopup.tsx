import type { SubmitType } from '@/barcode/records/products';

type ScannerPromptPopupProps = {
  newBarcodeWithoutRewardPopup: boolean;
  setNewBarcodeWithoutRewardPopup: (isShown: boolean) => void;
  setNewBarcodePopup: (isShown: boolean) => void;
  setSubmitType: (type: SubmitType) => void;
  setNewBarcodePreDetail: (isShown: boolean) => void;
  barcodeCheckLocation: () => void;
  /** Goes on with a photo. */
  scanTypeOnPress: () => void;
};

export function ScannerPromptPopup(_: ScannerPromptPopupProps) {
  return null;
}
