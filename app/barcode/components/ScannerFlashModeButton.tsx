export type FlashMode = 'off' | 'on';

type ScannerFlashModeButtonProps = {
  show: boolean;
  /** From the screen's lower edge, scaled already. */
  bottom: number;
  flashMode: FlashMode;
  setFlashMode?: (mode: FlashMode) => void;
};

export function ScannerFlashModeButton(_: ScannerFlashModeButtonProps) {
  return null;
}
