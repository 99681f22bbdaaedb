/** What a campaign's QR code or link carries, as the server wants it back: every field but these two is text. */
export type QrCodePayload = {
  campaignID: number;
  item_amount_map?: { name: string; amount: string }[];
  zidCode?: string;
  revorirCode?: string;
  vuzCode?: string;
  machine_id?: string;
  water_volume?: string;
  qr_code?: string;
  amount?: string;
  order_id?: string;
  random?: string;
  ts?: string;
  sign?: string;
  store?: string;
  items?: string;
  amounts?: string;
};

/** What the redeem sheet needs to know of a coupon campaign. */
export type BuyCouponData = {
  campaignID: number;
  enableStoreSelection: boolean;
  title: string;
  /** For one coupon. */
  points: number;
  /** Coupons that a member may redeem; null for any number. */
  limit?: number | null;
  stock?: number;
  isDiscountUser?: boolean;
};
