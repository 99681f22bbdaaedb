import type { ScanType } from '@/core/features';
import type { TextKey } from '@/localisation/i18n';

/** A way to record a green action. */
export type Choice = { type: ScanType; title: TextKey; image?: number; isQrReceiptScanner?: boolean };

const recyclingPictures = {
  RECYCLING: require('@assets/images/scanner/takePhoto.png'),
  BARCODE: require('@assets/images/scanner/scanBarcode.png'),
};

/** The choices on the select page and in the camera. `title` also names the press in the analytics. */
export const selectArea = {
  recycling: {
    content: [
      { type: 'RECYCLING', title: 'select_page_take_photo', image: recyclingPictures.RECYCLING },
      { type: 'BARCODE', title: 'select_page_scan_barcode', image: recyclingPictures.BARCODE },
    ],
    guideContent: [
      { type: 'RECYCLING', title: 'select_page_take_photo_guide', image: recyclingPictures.RECYCLING },
      { type: 'BARCODE', title: 'select_page_scan_barcode_guide', image: recyclingPictures.BARCODE },
    ],
  },
  /** The options of the control at the lower edge of the camera. */
  qrReceipt: {
    content: [
      { type: 'RECYCLING', title: 'scanner_qr_code', isQrReceiptScanner: true },
      { type: 'GREEN_DINING', title: 'scanner_receipt' },
    ],
  },
} satisfies Record<string, { content: Choice[]; guideContent?: Choice[] }>;
