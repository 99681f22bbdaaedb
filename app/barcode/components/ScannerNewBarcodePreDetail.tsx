type ScannerNewBarcodePreDetailProps = {
  show: boolean;
  setShow: (isShown: boolean) => void;
  setNewBarcodeDetail: (isShown: boolean) => void;
};

export function ScannerNewBarcodePreDetail(_: ScannerNewBarcodePreDetailProps) {
  return null;
}
