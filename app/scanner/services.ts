import { APIHelper, path } from '@/core/requests';
import { createFormDataFile } from '@/platform/photo';
import type { ServerReceipt } from '@/scanner/records/receipt';

/** The form data for the upload of a photo. `uri` is its local URI. */
export const getFileData = async (uri: string): Promise<FormData> => {
  const form = new FormData();
  form.append('image', await createFormDataFile(uri, 'canvasImage.jpeg', 'image/jpeg'));
  return form;
};

type Stored = { image?: string };

export const upload = (form: FormData) => APIHelper.post<Stored>({ link: '/receipt-images', input: form });
/** Uploads the photo of a product that is new to the programme. */
export const uploadV2 = (form: FormData) => APIHelper.post<Stored>({ link: '/files', input: form });

type Id = string | null | undefined;

export const uploadReceiptImage = (uid: Id, form: FormData) =>
  APIHelper.post<ServerReceipt>({ link: path`/customers/${uid}/get_receipt_info`, input: form });
export const getMerchantNameList = (uid: Id, order: 'name' | 'id') =>
  APIHelper.post<{ merchants?: string[] }>({ link: path`/customers/${uid}/get_merchant_names?order_by=${order}` });
export const submitReceipt = (uid: Id, body: object) =>
  APIHelper.post({ link: path`/customers/${uid}/submit_receipt`, input: body });

/** Asks whether the member's registration code has won a coupon. */
export const checkRegistrationCodeCoupon = (uid: Id) =>
  APIHelper.post({ link: path`/customers/${uid}/check_registration_code_coupon` });
export const getRewardCodeCouponApplicableStores = (uid: Id, couponSetId: number | undefined) =>
  APIHelper.getList({
    link: path`/customers/${uid}/reward_code_coupon_set_applicable_stores?coupon_set=${couponSetId}`,
  });
export const rewardCodeRedeemCoupons = (uid: Id, body: object) =>
  APIHelper.post({ link: path`/customers/${uid}/reward_code_redeem_coupons`, input: body });
