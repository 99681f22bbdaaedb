import { openClearSheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    ScannerBarcodeSelectStore: { barcodeRecordId: number; couponSetId: number; quantity: number };
  }
}

export const barcodeRoutes = {
  ScannerBarcodeSelectStore: { screen: unbuilt, options: openClearSheet },
} satisfies RouteTable;
