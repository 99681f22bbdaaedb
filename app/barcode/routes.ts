import { ScannerBarcodeSelectStore } from '@/barcode/screens/ScannerBarcodeSelectStore';
import { clearSheet, type RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    ScannerBarcodeSelectStore: { barcodeRecordId: number; couponSetId: number; quantity: number };
  }
}

export const barcodeRoutes = {
  ScannerBarcodeSelectStore: { screen: () => ScannerBarcodeSelectStore, options: clearSheet },
} satisfies RouteTable;
