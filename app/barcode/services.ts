import type { ServerRegisteredProduct, ServerStoreCheck } from '@/barcode/records/products';
import type { ServerApplicableStore } from '@/barcode/records/submission';
import { APIHelper, path } from '@/core/requests';

type Id = string | null | undefined;

/** The member is waiting with the product in their hand, so this timeout is shorter than usual. */
const lookupTimeoutMs = 5000;

export const checkGs1hkBarcode = (uid: Id, input: { code: string; language: string | null }) =>
  APIHelper.post<ServerRegisteredProduct>({
    link: path`/customers/${uid}/check_gs1hk_barcode`,
    input,
    config: { timeout: lookupTimeoutMs },
  });
export const checkBarcode = (uid: Id, input: { code: string | null; latitude?: number; longitude?: number }) =>
  APIHelper.post<ServerStoreCheck>({ link: path`/customers/${uid}/check_barcode`, input });
export const submitBarcode = (uid: Id, input: object) =>
  APIHelper.post({ link: path`/customers/${uid}/submit_barcodes`, input });
export const getShowInBarcodeBrand = (order: 'name' | 'id') =>
  APIHelper.getList({ link: `/brands?show_in_barcode=true&order_by=${order}` });

export const getApplicableStores = (uid: Id, couponSetId: number) =>
  APIHelper.getList<ServerApplicableStore>({
    link: path`/customers/${uid}/barcode_applicable_stores?coupon_set=${couponSetId}`,
  });
export const redeemCoupon = (
  uid: Id,
  input: { barcode_redeem_id: number; coupon_template_id: number; store?: number },
) => APIHelper.post({ link: path`/customers/${uid}/barcode_coupon_redemption`, input });
