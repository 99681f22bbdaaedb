import { Keyboard } from 'react-native';
import type { ScanType } from '@/core/features';
import { transparentSheet, type RouteTable } from '@/core/routeOptions';
import { PhotoTakingPreview } from '@/scanner/screens/PhotoTakingPreview';
import { ScannerReceiptBindingOctopusPopup, ScannerReceiptRewardPopup } from '@/scanner/screens/ReceiptResults';
import { RegistrationCodeRewardPopup, RegistrationCodeSelectStore } from '@/scanner/screens/RegistrationCode';
import { Scanner } from '@/scanner/screens/Scanner';

declare module '@/core/navigation' {
  interface Routes {
    /** Without a `scanType` it opens the select page. */
    Scanner:
      | {
          scanType?: ScanType;
          /** With `RECYCLING`, reads QR codes and takes no photos. */
          isQrReceiptScanner?: boolean;
          storeId?: number;
          fromWhatToDoNext?: boolean;
          isFirstTryBanner?: boolean;
          isFromDeeplink?: boolean;
        }
      | undefined;
    ScannerReceiptRewardPopup: undefined;
    ScannerReceiptBindingOctopusPopup: undefined;
    /** `image` is the local URI of the photo. */
    PhotoTakingPreview: { image: string; storeId?: number; campaignId?: number };
    RegistrationCodeRewardPopup: undefined;
    RegistrationCodeSelectStore: undefined;
  }
}

export const scannerRoutes = {
  Scanner: {
    screen: () => Scanner,
    options: { ...transparentSheet, gestureEnabled: false, keyboardHandlingEnabled: false },
    listeners: { transitionStart: () => Keyboard.dismiss() },
  },
  ScannerReceiptRewardPopup: { screen: () => ScannerReceiptRewardPopup, options: transparentSheet },
  ScannerReceiptBindingOctopusPopup: { screen: () => ScannerReceiptBindingOctopusPopup, options: transparentSheet },
  PhotoTakingPreview: { screen: () => PhotoTakingPreview },
  RegistrationCodeRewardPopup: { screen: () => RegistrationCodeRewardPopup, options: transparentSheet },
  RegistrationCodeSelectStore: { screen: () => RegistrationCodeSelectStore, options: transparentSheet },
} satisfies RouteTable;
