// The values that the server uses in the member's history, and their names in the app.

export const ACTIVITY_LOG_TYPES = {
  // Campaign types
  OCTOPUS: 'OCTOPUS',
  BARCODE: 'BARCODE',
  TRAMEX_RIDES: 'OCTOPUS_TRANSPORT',
  MISSION: 'MISSION',
  COMMUNITY_TARGET: 'COMMUNITY_TARGET',
  COMMUNITY: 'COMMUNITY',
  REWARD_CODE: 'REWARD_CODE',
  /** Also an activity type. */
  NEW_BARCODE: 'NEW_BARCODE',

  // Activity types
  CUSTOMER_REWARD_EARNED: 'CUSTOMER_REWARD_EARNED',
  CUSTOMER_REWARD_PENDING: 'CUSTOMER_REWARD_PENDING',
  CUSTOMER_REWARD_REJECTED: 'CUSTOMER_REWARD_REJECTED',
  CUSTOMER_REWARD_RECALL: 'CUSTOMER_REWARD_RECALL',
  CUSTOMER_POINTS_USED: 'CUSTOMER_POINTS_USED',
  CUSTOMER_POINTS_EXPIRED: 'CUSTOMER_POINTS_EXPIRED',

  // Edits by an administrator
  CUSTOMER_ADMIN_OTHERS: 'OTHERS',
  CUSTOMER_POINTS_ADMIN_ADDED: 'CUSTOMER_POINTS_ADMIN_ADDED',
  CUSTOMER_POINTS_ADMIN_REMOVED: 'CUSTOMER_POINTS_ADMIN_REMOVED',
  CUSTOMER_CARBON_ADMIN_ADDED: 'CUSTOMER_CARBON_ADMIN_ADDED',
  CUSTOMER_CARBON_ADMIN_REMOVED: 'CUSTOMER_CARBON_ADMIN_REMOVED',
  CUSTOMER_CARBON_AND_POINTS_ADMIN_ADDED: 'CUSTOMER_CARBON_AND_POINTS_ADMIN_ADDED',
  CUSTOMER_CARBON_AND_POINTS_ADMIN_REMOVED: 'CUSTOMER_CARBON_AND_POINTS_ADMIN_REMOVED',
  KOLV_PLUS_SIGN_UP: 'KOLV_PLUS_SIGN_UP',
  KOLV_PLUS_UPLOAD_RECEIPT: 'KOLV_PLUS_UPLOAD_RECEIPT',

  // States of a review
  WAITING_FOR_APPROVAL: 'WAITING_FOR_APPROVAL',
  APPROVED: 'APPROVED',
  REJECTED: 'REJECTED',

  // Events that are logged on the server
  VIEW_CAMPAIGN_FROM: 'VIEW_CAMPAIGN_FROM',
  SELECT_BRAND: 'SELECT_BRAND',
  SELECT_ACTIVITY: 'SELECT_ACTIVITY',
  MASCOT_MESSAGE_USER_INCREASE: 'MASCOT_MESSAGE_USER_INCREASE',
  MASCOT_MESSAGE_USER_DECREASE: 'MASCOT_MESSAGE_USER_DECREASE',
} as const;

export const RECORD_STATUS = { approved: 'APPROVED', pending: 'PENDING', rejected: 'REJECTED' } as const;
export type RecordStatus = (typeof RECORD_STATUS)[keyof typeof RECORD_STATUS];

/** The filters of the history, as the server expects them. */
export const TRANSACTION_RECORDS_TYPE = { all: 'ALL', earn: 'EARN', redeem: 'REDEEM' } as const;
export type JourneyType = (typeof TRANSACTION_RECORDS_TYPE)[keyof typeof TRANSACTION_RECORDS_TYPE];

export const transactionTypeAnalytic: Record<JourneyType, { id: string; name: string }> = {
  ALL: { id: 'transaction_type_all', name: 'my_lf_points_all_transaction_records' },
  EARN: { id: 'transaction_type_earn', name: 'my_lf_points_earn_transaction_records' },
  REDEEM: { id: 'transaction_type_redeem', name: 'my_lf_points_redeem_transaction_records' },
};

type Names = Record<string, { en: string; 'zh-hk': string } | undefined>;

export const PURCHASE_SUB_TYPE_NAMES: Names = {
  GREEN_DINING: { en: 'Green Dining', 'zh-hk': '素食' },
  GENERAL: { en: 'General', 'zh-hk': '一般收據' },
  GREEN_CAFE: { en: 'Plant Milk', 'zh-hk': '植物奶' },
  GREEN_SHOPS: { en: 'Green Shopping', 'zh-hk': '環保購物' },
};

export const MISSION_EARNING_TYPE_NAMES: Names = {
  ...PURCHASE_SUB_TYPE_NAMES,
  PHOTO_TAKING: { en: 'Recycling', 'zh-hk': '回收' },
  ACTIVE_TRACKING: { en: 'Steps', 'zh-hk': '步行' },
  QR_CODE_SCANNING: { en: 'Scan QR code', 'zh-hk': '掃描二維碼' },
  MEMBER_REFERRAL: { en: 'Friends referral', 'zh-hk': '推薦好友' },
};
