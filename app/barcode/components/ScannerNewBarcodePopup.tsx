import type { SubmitType } from '@/barcode/records/products';

type ScannerNewBarcodePopupProps = {
  newBarcodePopup: boolean;
  setNewBarcodePopup: (isShown: boolean) => void;
  submitType: SubmitType | null;
  setSubmitType: (type: SubmitType | null) => void;
  setNewBarcodeWithoutRewardPopup: (isShown: boolean) => void;
  barcodeCheckLocation: () => void;
};

export function ScannerNewBarcodePopup(_: ScannerNewBarcodePopupProps) {
  return null;
}
