type ScannerBarcodeBrandPopupProps = { onlyBarcode: boolean };

export function ScannerBarcodeBrandPopup(_: ScannerBarcodeBrandPopupProps) {
  return null;
}
