import type { TextKey } from '@/localisation/i18n';

export type GuideKind = 'RECYCLING' | 'BARCODE';
type GuidePage = { image: number; description: TextKey; gaScreenId: string };

const page = (image: number, description: TextKey, gaScreenId: string): GuidePage => ({
  image,
  description,
  gaScreenId,
});

const lastPicture = require('@assets/images/scanner/quickGuide_finalStep.png');

/** The pages of the short guides to recording recycled items. */
export const quickGuides: Record<GuideKind, GuidePage[]> = {
  RECYCLING: [
    page(
      require('@assets/images/scanner/takePhotoQuickGuide_step1.png'),
      'quickGuide_button_take_photo_step1',
      'guide/photo_taking_page_1',
    ),
    page(
      require('@assets/images/scanner/takePhotoQuickGuide_step2.png'),
      'quickGuide_button_take_photo_step2',
      'guide/photo_taking_page_2',
    ),
    page(lastPicture, 'quickGuide_final_step', 'guide/photo_taking_page_3'),
  ],
  BARCODE: [
    page(
      require('@assets/images/scanner/barcodeQuickGuide_step1.png'),
      'quickGuide_button_scan_barcode_step1',
      'guide/barcode_page_1',
    ),
    page(
      require('@assets/images/scanner/barcodeQuickGuide_step2.png'),
      'quickGuide_button_scan_barcode_step2',
      'guide/barcode_page_2',
    ),
    page(
      require('@assets/images/scanner/barcodeQuickGuide_step3.png'),
      'quickGuide_button_scan_barcode_step3',
      'guide/barcode_page_3',
    ),
    page(lastPicture, 'quickGuide_final_step', 'guide/barcode_page_4'),
  ],
};
