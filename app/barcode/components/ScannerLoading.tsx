type ScannerLoadingProps = { hide: boolean; loadingType?: 'camera' | 'barcode' };

export function ScannerLoading(_: ScannerLoadingProps) {
  return null;
}
