import { useEffect } from 'react';
import { logScreen } from '@/core/analytics';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { Overlay } from '@/kit/Overlay';

type ScannerLoadingProps = { hide: boolean; loadingType?: 'camera' | 'barcode' };

/** Covers the camera, or a form, until an answer has come. */
export function ScannerLoading({ hide, loadingType = 'camera' }: ScannerLoadingProps) {
  useEffect(() => {
    if (!hide) logScreen(`${loadingType}/loading`);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- one view for each showing, whatever it waits for next
  }, [hide]);
  if (hide) return null;
  return (
    <Overlay veil="rgba(0, 0, 0, 0.75)">
      <LoadingAnimation />
    </Overlay>
  );
}
