type ScannerBarcodeMaskProps = { hide: boolean; reachLimit: boolean };

export function ScannerBarcodeMask(_: ScannerBarcodeMaskProps) {
  return null;
}
