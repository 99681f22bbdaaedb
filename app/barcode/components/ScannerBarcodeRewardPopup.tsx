export function ScannerBarcodeRewardPopup() {
  return null;
}
