import {
  CAMPAIGN_TYPE_COUPON,
  EARNING_RULE_ACTIVE_TRACKING,
  EARNING_RULE_CARBON_IMPROVE,
  EARNING_RULE_GENERAL_PURCHASE,
  EARNING_RULE_WATER_FILLING,
  PHOTO_TAKING,
  QR_CODE_RECYCLING_EXTRA_REWARDS,
} from '@/campaigns/records/campaign';
import { FOOD_WASTE } from '@/core/configuration';
import {
  getActivityLogDate,
  getActivityLogDateTime,
  getCustomDateTimeFormatted,
  getDisplayMonth,
  simpleDateFormat,
} from '@/core/dates';
import { i18n, t } from '@/localisation/i18n';
import {
  ACTIVITY_LOG_TYPES as TYPES,
  MISSION_EARNING_TYPE_NAMES,
  PURCHASE_SUB_TYPE_NAMES,
  RECORD_STATUS,
  type RecordStatus,
} from '@/points/records/transactionTypes';

type Fields = Record<string, any>;
/** A record of the member's history, as the server sends it. Texts are in both languages: `name_en` and `name_tc`. */
export type LogItem = {
  id?: number;
  activity_type?: string;
  activity_time?: string;
  log_info?: Fields | null;
  activity_content_object?: Fields | null;
};

/** `title` is a text key; the content is in the member's language. */
export type DetailLine = { title: string; content: string | number };

const fieldsOf = ({ log_info: info, activity_content_object: content }: LogItem) => ({
  info: info ?? {},
  content: content ?? {},
});

const isEnglish = () => i18n.locale === 'en';
const dayPattern = (english: string) => (isEnglish() ? english : 'yyyy年MM月dd日');

export const getLogTranslate = (content: Fields, info: Fields, field: string): string => {
  const english = content[`${field}_en`] || info[`${field}_en`] || '';
  return isEnglish() ? english : content[`${field}_tc`] || info[`${field}_tc`] || english;
};

const activityTypes: Record<string, string | undefined> = {
  RECYCLING: PHOTO_TAKING,
  WATER_FILLING: EARNING_RULE_WATER_FILLING,
  GREEN_DINING: EARNING_RULE_GENERAL_PURCHASE,
};

/** The sponsor's rewards are added manually on the server. Only these headings identify them. */
const sponsorHeadings: Record<string, string | undefined> = {
  '[brisel®x LF Campaign] Sign up bonus': TYPES.KOLV_PLUS_SIGN_UP,
  '[brisel®x LF Campaign] Upload Receipt in KOLV+': TYPES.KOLV_PLUS_UPLOAD_RECEIPT,
};

const editTypeOf = ({ points = 0, carbon = 0, small_heading_en: heading }: Fields): string | undefined => {
  if (points > 0 && carbon > 0) return TYPES.CUSTOMER_CARBON_AND_POINTS_ADMIN_ADDED;
  if (points > 0) return sponsorHeadings[heading] ?? TYPES.CUSTOMER_POINTS_ADMIN_ADDED;
  if (carbon > 0) return TYPES.CUSTOMER_CARBON_ADMIN_ADDED;
  if (points < 0 && carbon < 0) return TYPES.CUSTOMER_CARBON_AND_POINTS_ADMIN_REMOVED;
  if (points < 0) return TYPES.CUSTOMER_POINTS_ADMIN_REMOVED;
  return carbon < 0 ? TYPES.CUSTOMER_CARBON_ADMIN_REMOVED : undefined;
};

export const getActivityType = (item: LogItem): string | undefined => {
  const { info, content } = fieldsOf(item);
  const relatedType = info.related_transaction_type;
  if (activityTypes[relatedType]) return activityTypes[relatedType];
  if (content.transaction_type === 'OFFLINE_REWARD_CLAIM') return EARNING_RULE_GENERAL_PURCHASE;
  const editType = relatedType === TYPES.CUSTOMER_ADMIN_OTHERS ? editTypeOf(info) : undefined;
  return editType ?? item.activity_type;
};

/** The transaction types that are campaign types too. */
const ownCampaignTypes: unknown[] = [TYPES.REWARD_CODE, TYPES.BARCODE, TYPES.TRAMEX_RIDES, TYPES.COMMUNITY];

export const getCampaignType = (content: Fields, info: Fields): string | undefined => {
  const { transaction_type: type } = content;
  if (ownCampaignTypes.includes(type)) return type;
  if (type === TYPES.MISSION) return content.mission_community_name ? TYPES.COMMUNITY_TARGET : TYPES.MISSION;
  return content.is_octopus_transaction ? TYPES.OCTOPUS : content.campaign_type || info.campaign_type;
};

export const getRecordStatus = (item: LogItem): RecordStatus | undefined => {
  const { info, content } = fieldsOf(item);
  if (getCampaignType(content, info) === TYPES.COMMUNITY) return undefined;
  const hasTypeOrStatus = (activity: string, status: string) =>
    item.activity_type === activity || content.status === status;
  if (hasTypeOrStatus(TYPES.CUSTOMER_REWARD_EARNED, TYPES.APPROVED)) return RECORD_STATUS.approved;
  if (hasTypeOrStatus(TYPES.CUSTOMER_REWARD_PENDING, TYPES.WAITING_FOR_APPROVAL)) return RECORD_STATUS.pending;
  return hasTypeOrStatus(TYPES.CUSTOMER_REWARD_REJECTED, TYPES.REJECTED) ? RECORD_STATUS.rejected : undefined;
};

export const getEarningType = (content: Fields, info: Fields): string | undefined =>
  content.transaction_type === 'OFFLINE_REWARD_CLAIM'
    ? EARNING_RULE_GENERAL_PURCHASE
    : content.campaign_earning_type || info.campaign_earning_type;

/** Returns the week before the given date, from Sunday to Saturday, because walks are rewarded a week later. */
export const getTrackingPeriod = (date: string): string => {
  const sunday = new Date(date);
  sunday.setDate(sunday.getDate() - sunday.getDay() - 7);
  const saturday = new Date(sunday);
  saturday.setDate(sunday.getDate() + 6);
  return [sunday, saturday].map((day) => simpleDateFormat(dayPattern('d MMM yyyy'), day)).join(' - ');
};

export const enIsPlural = (name: string, quantity: number): string =>
  quantity <= 1 && name.endsWith('s') ? name.slice(0, -1) : name;

const itemsTitle = (items: Fields[]): string =>
  items.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0) > 1 ? 'lf_points_item_plural' : 'lf_points_item';

const barcodeLine = (items: Fields[], isRecycled: boolean): DetailLine => ({
  title: isRecycled ? itemsTitle(items) : 'lf_points_product_name',
  content: items
    .map(({ name_en: english, name_tc: chinese, quantity }) => {
      const name = (isEnglish() ? english || chinese : chinese || english) ?? '';
      return isRecycled ? `${name} x ${quantity ?? ''}` : name;
    })
    .join(', '),
});

const paperMaterialId = 23;

const photoLine = (items: Fields[]): DetailLine => ({
  title: itemsTitle(items),
  content: items
    .map(({ id, name_en: english, name_tc: chinese, quantity }) => {
      const name = isEnglish() ? enIsPlural(english ?? '', quantity) : (chinese ?? '');
      return `${name} x ${quantity ?? ''}${id === paperMaterialId || id === FOOD_WASTE ? 'g' : ''}`;
    })
    .join(', '),
});

const rideLines = (remarks: string): DetailLine[] => {
  const [, level, month] = remarks.split(',');
  return [
    // A date without a time is parsed as UTC, which is still the previous month on a phone in America.
    { title: 'lf_points_month', content: getDisplayMonth(month?.trim().replace(/^\d{4}-\d\d-\d\d$/, '$&T00:00')) },
    { title: 'lf_points_level_reached', content: `${t('lf_points_level')} ${level}` },
  ];
};

const typeNameOf = (names: typeof PURCHASE_SUB_TYPE_NAMES, type: string): string =>
  names[type]?.[isEnglish() ? 'en' : 'zh-hk'] ?? '';

const octopusLines = (content: Fields): DetailLine[] => [
  { title: 'lf_points_campaign', content: t('ocl.campaign_name') },
  { title: 'ocl.type', content: t('ocl.octopus') },
  { title: 'ocl.merchant_name:', content: content.merchant_name || '' },
  {
    title: 'ocl.creation_date',
    content: getCustomDateTimeFormatted(content.ocl_transaction_creation_date, dayPattern('dd MMM yyyy')),
  },
];

const withoutCampaignLine: unknown[] = [TYPES.NEW_BARCODE, TYPES.TRAMEX_RIDES, TYPES.COMMUNITY, TYPES.MISSION];
const weeklyRules: unknown[] = [EARNING_RULE_ACTIVE_TRACKING, EARNING_RULE_CARBON_IMPROVE];

const activityLines = (item: LogItem): DetailLine[] => {
  const { info, content } = fieldsOf(item);
  const [campaignType, activityType] = [getCampaignType(content, info), getActivityType(item)];
  const { campaign_earning_type: rule, photo_taking_items: photographed } = content;
  const textOf = (field: string) => getLogTranslate(content, info, field);
  const name = textOf('campaign_name');
  const lines: DetailLine[] = [];
  const add = (title: string, text: string | number) => lines.push({ title, content: text });

  const details = textOf('small_heading') || info.content;
  if (details) add('lf_points_details', details);
  if (name && !withoutCampaignLine.includes(campaignType)) add('lf_points_campaign', name);
  if (name && rule === QR_CODE_RECYCLING_EXTRA_REWARDS) {
    add('lf_points_campaign_building', textOf('campaign_location_building'));
  }
  if (item.activity_time && weeklyRules.includes(rule)) add('lf_points_period', getTrackingPeriod(item.activity_time));
  if (campaignType === CAMPAIGN_TYPE_COUPON && content.buy_coupon_count) {
    add('lf_points_quantity', content.buy_coupon_count);
  }
  if (activityType === EARNING_RULE_GENERAL_PURCHASE) {
    const type = content.general_purchase_sub_type || 'GREEN_DINING';
    add('lf_points_general_purchase_type', typeNameOf(PURCHASE_SUB_TYPE_NAMES, type));
  }
  const barcodeTypes: unknown[] = [TYPES.BARCODE, TYPES.NEW_BARCODE];
  if (barcodeTypes.includes(campaignType) || barcodeTypes.includes(activityType)) {
    lines.push(barcodeLine(content.barcode_items ?? [], campaignType === TYPES.BARCODE));
  }
  if (photographed?.length) lines.push(photoLine(photographed));
  if (campaignType === TYPES.TRAMEX_RIDES && content.remarks) lines.push(...rideLines(content.remarks));

  const addCategory = () => {
    const type = content.mission_earning_type;
    if (type) add('mission.transactionMissionCategory', typeNameOf(MISSION_EARNING_TYPE_NAMES, type));
  };
  if (campaignType === TYPES.MISSION) {
    add(
      'mission.transactionMissionName',
      textOf(content.mission_category === 'HABITUAL' ? 'mission_level_name' : 'name'),
    );
    addCategory();
    if (content.mission_level) add('mission.transactionMissionLevel', content.mission_level);
  }
  if (campaignType === TYPES.COMMUNITY_TARGET) {
    add('mission.transactionMissionCommunityName', textOf('mission_community_name'));
    addCategory();
  }
  if (campaignType === TYPES.COMMUNITY) add('community_log_community_name', textOf('name'));
  return lines;
};

const registrationLines = (content: Fields, info: Fields): DetailLine[] => {
  const [coupon, brand] = ['reward_code_coupon', 'reward_code_brand'].map((field) =>
    getLogTranslate(content, info, field),
  );
  return [
    ...(coupon ? [{ title: 'registration_code_below_coupon', content: coupon }] : []),
    ...(brand ? [{ title: 'registration_code_below_brand', content: brand }] : []),
    { title: 'registration_code_below', content: content.reward_code_code || '' },
  ];
};

/** The detail lines of a record, which are shown when its row is open. */
export const getBottomContent = (item: LogItem): DetailLine[] => {
  const { info, content } = fieldsOf(item);
  return [
    ...(content.is_octopus_transaction ? octopusLines(content) : activityLines(item)),
    ...(getCampaignType(content, info) === TYPES.REWARD_CODE ? registrationLines(content, info) : []),
  ];
};

/** Converts a record to the data of its row, in the current language. */
export const assembleActivityLog = (item: LogItem) => {
  const { info, content } = fieldsOf(item);
  const belowLine = getBottomContent(item);
  const image: string | undefined = content.receipt_image || content.product_image;
  const reason = (field: string): string | undefined => content[`${field}_${isEnglish() ? 'en' : 'tc'}`];
  const [rejectedReason, recalledReason] = [reason('rejected_reason'), reason('recalled_reason')];
  return {
    activityType: getActivityType(item),
    campaignType: getCampaignType(content, info),
    earningType: getEarningType(content, info),
    octopusTitle: `ocl.${content.general_purchase_sub_type || 'GREEN_DINING'}`,
    activityDate: getActivityLogDate(item.activity_time),
    campaignTitle: getLogTranslate(content, info, 'campaign_name'),
    time: getActivityLogDateTime(item.activity_time),
    /** `NaN` if the server sends no points. */
    points: Number(info.points) + Number(info.bonus_points ?? 0),
    carbon: info.carbon as number | undefined,
    coupon: Number(info.coupon ?? 0),
    content: getLogTranslate(content, info, 'small_heading') || info.content,
    activityId: item.id,
    dropDown: belowLine.length > 0 || !!image || !!rejectedReason || !!recalledReason,
    status: getRecordStatus(item),
    image,
    belowLine,
    rejectedReason,
    recalledReason,
    campaignID: (content.campaign_id || info.campaign_id) as number | string | undefined,
  };
};
export type TransactionRecord = ReturnType<typeof assembleActivityLog>;
