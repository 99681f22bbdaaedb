import {
  CAMPAIGN_TYPE_COUPON,
  CAMPAIGN_TYPE_EARNING,
  EARNING_RULE_GENERAL_PURCHASE,
  EARNING_RULE_WATER_FILLING,
  PHOTO_TAKING,
} from '@/campaigns/records/campaign';
import { REVORIR_QRCODE_CAMPAIGN, VUZ_QRCODE_CAMPAIGN, ZID_QRCODE_CAMPAIGN } from '@/core/configuration';
import { theme } from '@/kit/look/theme';
import { t, type TextKey } from '@/localisation/i18n';
import type { TransactionRecord } from '@/points/records/transactions';
import { ACTIVITY_LOG_TYPES as TYPES, RECORD_STATUS, type RecordStatus } from '@/points/records/transactionTypes';

// The title, icon and status of a record in the history.

type TitleAndIcon = { title?: string; icon?: number };
type Titles = Record<string, { title: TextKey; icon: number } | undefined>;

const photo = { title: 'photoTaking', icon: require('@assets/images/activityLog/photoTaking.png') as number } as const;
const adminEdit: number = require('@assets/images/activityLog/adminEdit.png');
const barcode: number = require('@assets/images/activityLog/scanBarcode.png');
const mission: number = require('@assets/images/activityLog/mission.png');

const byEarningType: Titles = {
  GPS_CHECK_IN: { title: 'gpsCheckIn', icon: require('@assets/images/activityLog/checkIn.png') },
  QR_CODE_SCANNING: { title: 'offer_scan_qr_code', icon: require('@assets/images/activityLog/scan.png') },
  WATER_FILLING: { title: 'waterFilling', icon: require('@assets/images/activityLog/scan.png') },
  MEMBER_REFERRAL: { title: 'referral', icon: require('@assets/images/activityLog/referral.png') },
  PHOTO_TAKING: photo,
  QR_CODE_RECYCLING_EXTRA_REWARDS: photo,
  GENERAL_PURCHASE: {
    title: 'campaignDetail.greenDining',
    icon: require('@assets/images/scanner/capture_receipt_green.png'),
  },
  NEW_MEMBER: { title: 'newMember', icon: require('@assets/images/activityLog/newMember.png') },
  BIRTHDAY: { title: 'birthday', icon: require('@assets/images/activityLog/birthday.png') },
  HABIT: { title: 'habit', icon: require('@assets/images/activityLog/habit.png') },
  FIRST_TRY: { title: 'firstTry', icon: require('@assets/images/activityLog/firstTry.png') },
  CARBON_IMPROVE: {
    title: 'carbonSavingImprovement',
    icon: require('@assets/images/activityLog/carbonSavingImprove.png'),
  },
  ACTIVE_TRACKING: { title: 'WeeklyStepsGoal', icon: require('@assets/images/activityLog/activityTracking.png') },
  ACTIVATION_CODE: { title: 'activationCode', icon: require('@assets/images/activityLog/activationCode.png') },
};

const byCampaignType: Titles = {
  [TYPES.BARCODE]: { title: 'barcode_recycling_barcode_scanning', icon: barcode },
  [TYPES.TRAMEX_RIDES]: { title: 'TramexRides', icon: require('@assets/images/activityLog/TramexRides.png') },
  [TYPES.MISSION]: { title: 'mission.transactionMissionComplete', icon: mission },
  [TYPES.COMMUNITY_TARGET]: { title: 'mission.transactionCommunityTargetComplete', icon: mission },
  [TYPES.COMMUNITY]: { title: 'community_log_title', icon: require('@assets/images/profile/community.png') },
};

const byActivityType: Titles = {
  [TYPES.CUSTOMER_CARBON_ADMIN_ADDED]: { title: 'adminCarbonAdded', icon: adminEdit },
  [TYPES.CUSTOMER_CARBON_ADMIN_REMOVED]: { title: 'adminCarbonRemoved', icon: adminEdit },
  [TYPES.CUSTOMER_CARBON_AND_POINTS_ADMIN_ADDED]: { title: 'adminCarbonAndPointsAdded', icon: adminEdit },
  [TYPES.CUSTOMER_CARBON_AND_POINTS_ADMIN_REMOVED]: { title: 'adminCarbonAndPointsRemoved', icon: adminEdit },
  [TYPES.CUSTOMER_POINTS_ADMIN_ADDED]: { title: 'adminPointsAdded', icon: adminEdit },
  [TYPES.CUSTOMER_POINTS_ADMIN_REMOVED]: { title: 'adminPointsRemoved', icon: adminEdit },
  [TYPES.CUSTOMER_REWARD_RECALL]: { title: 'adminPointsRecall', icon: adminEdit },
  [TYPES.KOLV_PLUS_SIGN_UP]: { title: 'kolvPlusSignUp', icon: adminEdit },
  [TYPES.KOLV_PLUS_UPLOAD_RECEIPT]: { title: 'kolvPlusUploadReceipt', icon: adminEdit },
  [TYPES.CUSTOMER_POINTS_EXPIRED]: {
    title: 'pointsExpired',
    icon: require('@assets/images/activityLog/pointsExpired.png'),
  },
};

const partnerCampaigns = [ZID_QRCODE_CAMPAIGN, REVORIR_QRCODE_CAMPAIGN, VUZ_QRCODE_CAMPAIGN];
const rewardTypes: unknown[] = [
  TYPES.CUSTOMER_REWARD_EARNED,
  TYPES.CUSTOMER_REWARD_PENDING,
  TYPES.CUSTOMER_REWARD_REJECTED,
  TYPES.CUSTOMER_REWARD_RECALL,
];
/** The activity types whose title and icon are in `byEarningType`. */
const earningActivityTypes: unknown[] = [PHOTO_TAKING, EARNING_RULE_GENERAL_PURCHASE, EARNING_RULE_WATER_FILLING];

/** `title` is a text key. An unknown kind of record has no title and no icon. */
export const getLogTitleAndIcon = (record: TransactionRecord): TitleAndIcon => {
  const { campaignType = '', activityType = '', earningType = '', campaignID, octopusTitle } = record;
  if (campaignType === TYPES.REWARD_CODE) {
    return { title: 'registration_code', icon: require('@assets/images/activityLog/activationCode.png') };
  }
  if (campaignID && partnerCampaigns.includes(Number(campaignID))) {
    return { title: 'activity_log_redemption_zid', icon: require('@assets/images/activityLog/zidRedemption.png') };
  }
  if (campaignType === TYPES.OCTOPUS) {
    return { title: octopusTitle, icon: require('@assets/images/activityLog/octopusTransaction.png') };
  }
  if (activityType === TYPES.NEW_BARCODE && campaignType !== TYPES.BARCODE) {
    return { title: 'barcode_new_barcode_scanning', icon: barcode };
  }
  const titleAndIcon = byCampaignType[campaignType];
  if (titleAndIcon) return titleAndIcon;
  if (activityType === TYPES.CUSTOMER_POINTS_USED && campaignType === CAMPAIGN_TYPE_COUPON) {
    return { title: 'rewardRedemption', icon: require('@assets/images/activityLog/couponRedemption.png') };
  }
  if (campaignType === CAMPAIGN_TYPE_EARNING && rewardTypes.includes(activityType)) {
    return byEarningType[earningType] ?? {};
  }
  return (earningActivityTypes.includes(activityType) ? byEarningType : byActivityType)[activityType] ?? {};
};

export const getRecordStatusText = (record?: Pick<TransactionRecord, 'status' | 'activityType'>): string => {
  switch (record?.status) {
    case RECORD_STATUS.pending:
      return t('lf_points_my_green_journey_pending');
    case RECORD_STATUS.approved:
      return t('lf_points_my_green_journey_approved');
    case RECORD_STATUS.rejected:
      return record.activityType === TYPES.NEW_BARCODE
        ? t('lf_points_my_green_journey_barcode_rejected')
        : t('lf_points_my_green_journey_rejected');
    default:
      return '';
  }
};

const statusColours: Record<RecordStatus, string> = {
  APPROVED: theme.recordApproved,
  PENDING: theme.recordPending,
  REJECTED: theme.recordRejected,
};
export const getStatusColor = (status?: RecordStatus): string | undefined => status && statusColours[status];
