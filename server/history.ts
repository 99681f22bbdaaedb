import { campaignOf, ruleOf } from './campaignRecords.ts';
import type { Member } from './members.ts';
import { giveCoupons, type Prize } from './rewards.ts';

// The points history of the members. Missions and achievements are counted from its rows.

type Item = { id?: number; name_en?: string; name_tc?: string; quantity?: number };

/** A row, as the app receives it. Only the fields that the mock server reads are declared. */
export type Row = {
  id: number;
  activity_type: string;
  activity_time: string;
  log_info: { points?: number; carbon?: number; coupon?: number; campaign_id?: number; [field: string]: unknown };
  activity_content_object: {
    transaction_type?: string;
    campaign_earning_type?: string;
    general_purchase_sub_type?: string;
    photo_taking_items?: Item[];
    barcode_items?: Item[];
    [field: string]: unknown;
  };
};

export type Entry = {
  type: 'CUSTOMER_REWARD_EARNED' | 'CUSTOMER_REWARD_PENDING' | 'CUSTOMER_POINTS_USED';
  points?: number;
  carbon?: number;
  coupons?: Prize;
  /** The id of the campaign from which the row gets its name. */
  campaign?: number;
  info?: Row['log_info'];
  content?: Row['activity_content_object'];
};

let lastId = 900;

export const rowOf = (
  { type, points = 0, carbon = 0, coupons, campaign: id, info, content }: Entry,
  time = Date.now(),
): Row => {
  const campaign = id === undefined ? undefined : campaignOf(id);
  return {
    id: ++lastId,
    activity_type: type,
    activity_time: new Date(time).toISOString(),
    log_info: {
      points,
      bonus_points: 0,
      carbon,
      coupon: coupons?.quantity ?? 0,
      ...(campaign && {
        campaign_id: id,
        campaign_name_en: campaign.name,
        campaign_name_tc: campaign.translations[0].name,
        campaign_location_building_en: campaign.location?.name,
        campaign_location_building_tc: campaign.location?.translations[0].name,
      }),
      ...info,
    },
    activity_content_object: {
      ...(campaign && { campaign_type: campaign.type, campaign_earning_type: ruleOf(campaign)?.type }),
      ...content,
    },
  };
};

/** Adds a row to the member's history, and gives the member its rewards unless it waits for approval. */
export const addActivity = (member: Member, entry: Entry): Row => {
  const row = rowOf(entry);
  member.activities.unshift(row);
  const { type, points = 0, carbon = 0, coupons } = entry;
  if (type === 'CUSTOMER_REWARD_PENDING') return row;
  member.points.balance += points;
  if (points > 0) member.points.total_points_earned += points;
  member.carbon.total_carbon_saved += carbon;
  member.carbon.total_weekly_carbon_saved += carbon;
  if (coupons) giveCoupons(member, coupons, type === 'CUSTOMER_POINTS_USED');
  return row;
};

/** The API's names for the kinds of recyclables, with their subcategory ids. */
export const recyclables = {
  beverage_plastic_bottles: 4,
  personal_care_plastic_bottles: 5,
  aluminium_cans: 9,
  beverage_cartons: 7,
  glass_bottles: 10,
  takeaway_containers: 6,
};

/** Paper and food waste: their quantity is a weight in grams. */
const materialsByWeight: unknown[] = [23, 34];

/** The number of recycled items in a row, of one kind or of all. */
export const piecesOf = ({ activity_content_object: content }: Row, kind?: number | null): number =>
  [...(content.photo_taking_items ?? []), ...(content.barcode_items ?? [])]
    .filter(({ id }) => !kind || id === kind)
    .reduce((sum, { id, quantity = 0 }) => sum + (materialsByWeight.includes(id) ? 1 : quantity), 0);

/**
 * The mission type for which a row counts: "PHOTO_TAKING" for recycling, or for example "GREEN_DINING" for a receipt.
 */
export const missionTypeOf = (row: Row): string | undefined => {
  const { general_purchase_sub_type: purchase, campaign_earning_type: rule } = row.activity_content_object;
  return piecesOf(row) ? 'PHOTO_TAKING' : (purchase ?? rule);
};
