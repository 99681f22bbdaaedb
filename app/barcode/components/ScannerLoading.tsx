import { useEffect } from 'react';
import { logScreen } from '@/core/analytics';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { Overlay } from '@/kit/Overlay';

type ScannerLoadingProps = { hide: boolean; loadingType?: 'camera' | 'barcode' };

/** A loading indicator that covers the camera or a form. */
export function ScannerLoading({ hide, loadingType = 'camera' }: ScannerLoadingProps) {
  useEffect(() => {
    if (!hide) logScreen(`${loadingType}/loading`);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- logged once each time that it shows
  }, [hide]);
  if (hide) return null;
  return (
    <Overlay veil="rgba(0, 0, 0, 0.75)">
      <LoadingAnimation />
    </Overlay>
  );
}
