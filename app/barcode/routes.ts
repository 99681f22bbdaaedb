import { ScannerBarcodeSelectStore } from '@/barcode/screens/ScannerBarcodeSelectStore';
import { transparentSheet, type RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    ScannerBarcodeSelectStore: { barcodeRecordId: number; couponSetId: number; quantity: number };
  }
}

export const barcodeRoutes = {
  ScannerBarcodeSelectStore: { screen: () => ScannerBarcodeSelectStore, options: transparentSheet },
} satisfies RouteTable;
