type ScannerBarcodeListProps = {
  /** 0 is a bar at the lower edge, 1 the whole screen. */
  modalPosition: number;
  setModalPosition: (position: number) => void;
  /** `isNewBarcode` when the list holds a product that the programme does not know yet. */
  takePhotoOnPress: (isNewBarcode: boolean) => void;
};

export function ScannerBarcodeList(_: ScannerBarcodeListProps) {
  return null;
}
