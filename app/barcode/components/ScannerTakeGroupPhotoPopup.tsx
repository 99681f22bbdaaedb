import { useEffect } from 'react';
import { ScannerTakePhotoArea } from '@/barcode/components/ScannerTakePhotoArea';
import { logScreen } from '@/core/analytics';
import { Sheet } from '@/kit/Sheet';

type ScannerTakeGroupPhotoPopupProps = { show: boolean; onClose?: () => void; takePhotoOnPress?: () => void };

/** Asks for the group photo after the last product has been scanned. */
export function ScannerTakeGroupPhotoPopup({ show, onClose, takePhotoOnPress }: ScannerTakeGroupPhotoPopupProps) {
  useEffect(() => {
    if (show) logScreen('barcode/group_photo');
  }, [show]);
  if (!show) return null;
  return (
    <Sheet onClose={onClose ?? nothing}>
      <ScannerTakePhotoArea takePhotoOnPress={takePhotoOnPress} />
    </Sheet>
  );
}

const nothing = () => undefined;
