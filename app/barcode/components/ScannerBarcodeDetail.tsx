type ScannerBarcodeDetailProps = { showTakeGroupPhotoPopup: () => void };

export function ScannerBarcodeDetail(_: ScannerBarcodeDetailProps) {
  return null;
}
