import { Keyboard } from 'react-native';
import type { ScanType } from '@/scanner/records';
import { clearSheet, openClearSheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    /** Without a `scanType` it opens on the choice of what to record. */
    Scanner:
      | {
          scanType?: ScanType;
          /** Reads QR codes and receipts in place of photos. */
          isQrReceiptScanner?: boolean;
          storeId?: number;
          fromWhatToDoNext?: boolean;
          isFirstTryBanner?: boolean;
          isFromDeeplink?: boolean;
        }
      | undefined;
    ScannerReceiptRewardPopup: undefined;
    ScannerReceiptBindingOctopusPopup: undefined;
    /** `image` is the address of the photo on the phone. */
    PhotoTakingPreview: { image: string; storeId?: number; campaignId?: number };
    RegistrationCodeRewardPopup: undefined;
    RegistrationCodeSelectStore: undefined;
    QuickGuidePrompt: undefined;
  }
}

export const scannerRoutes = {
  Scanner: {
    screen: unbuilt,
    options: { ...openClearSheet, gestureEnabled: false, keyboardHandlingEnabled: false },
    listeners: { transitionStart: () => Keyboard.dismiss() },
  },
  ScannerReceiptRewardPopup: { screen: unbuilt, options: clearSheet },
  ScannerReceiptBindingOctopusPopup: { screen: unbuilt, options: clearSheet },
  PhotoTakingPreview: { screen: unbuilt },
  RegistrationCodeRewardPopup: { screen: unbuilt, options: clearSheet },
  RegistrationCodeSelectStore: { screen: unbuilt, options: clearSheet },
  QuickGuidePrompt: { screen: unbuilt, options: clearSheet },
} satisfies RouteTable;
