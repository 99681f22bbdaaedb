type ScannerTakeGroupPhotoAreaProps = { show: boolean; onPress?: () => void };

export function ScannerTakeGroupPhotoArea(_: ScannerTakeGroupPhotoAreaProps) {
  return null;
}
