import { openClearSheet, type RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    ScannerBarcodeSelectStore: { barcodeRecordId: number; couponSetId: number; quantity: number };
  }
}

export const barcodeRoutes = {
  ScannerBarcodeSelectStore: { options: openClearSheet },
} satisfies RouteTable;
