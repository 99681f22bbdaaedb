type ScannerNewBarcodeDetailProps = {
  show: boolean;
  setShow: (isShown: boolean) => void;
  haveReward: boolean;
  /** Of the scanned list: 0 is a bar at the lower edge, 1 the whole screen. */
  setModalPosition: (position: number) => void;
};

export function ScannerNewBarcodeDetail(_: ScannerNewBarcodeDetailProps) {
  return null;
}
