type ScannerTakeGroupPhotoPopupProps = { show: boolean; onClose?: () => void; takePhotoOnPress?: () => void };

export function ScannerTakeGroupPhotoPopup(_: ScannerTakeGroupPhotoPopupProps) {
  return null;
}
