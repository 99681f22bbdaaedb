import { CommunityUniversity, notApplicable } from '@/community/records/universities';
import { productTypeList } from '@/core/recyclables';
import type { RootState } from '@/core/store';
import { translated, type Translatable } from '@/core/translations';
import { i18n } from '@/localisation/i18n';

/** A community that a member may join or has joined. */
export type CommunityDetail = {
  id: number;
  name?: string;
  /** In markdown. */
  termsAndConditions?: string;
  coverPhoto?: string | null;
  // The rewards for joining.
  point?: number | null;
  carbon?: number | null;
  coupon?: number | null;
  joinDate?: string | null;
  showReminderButton?: boolean;
  /** Only universities have halls. */
  showHall: boolean;
  hallList: { value: string; label: string }[];
  communityHall?: string;
  displayCommunityHall: string;
};

export type ServerCommunity = Translatable & {
  id?: number;
  name?: string;
  terms_and_condition?: string;
  cover_photo_url?: string | null;
  reward_points?: number | null;
  carbon_saving_quantity?: number | null;
  reward_coupon_quantity?: number | null;
  join_community_date?: string | null;
  show_reminder_button?: boolean;
  community_hall?: string | null;
};

/** The id of the member's community. After an offline start, only the stored user record has it. */
export const ownId = ({ community, users }: RootState) => community.communityDetail.id ?? users.userInfo.community;

export const parseCommunity = (community: ServerCommunity): Partial<CommunityDetail> => {
  const { name, terms_and_condition } = translated(community);
  const university = CommunityUniversity.find(({ id }) => id !== undefined && id === community.id);
  const language = i18n.locale === 'en' ? 'en' : 'zh';
  const hallList = university?.hall.map((hall) => ({ value: hall.value, label: hall[language] })) ?? [];
  const ownHall = hallList.find(({ value }) => value === community.community_hall);
  return {
    id: community.id,
    name,
    termsAndConditions: terms_and_condition,
    coverPhoto: community.cover_photo_url,
    point: community.reward_points,
    carbon: community.carbon_saving_quantity,
    coupon: community.reward_coupon_quantity,
    joinDate: community.join_community_date,
    showReminderButton: community.show_reminder_button,
    showHall: !!university,
    hallList,
    communityHall: ownHall?.value,
    displayCommunityHall: ownHall && ownHall.value !== notApplicable.value ? ownHall.label : '---',
  };
};

type Total = number | null;
type NamedTotal = { name: string; value: Total };

/** What all members of a community have achieved together. Carbon is in grams. */
export type CommunityTotals = {
  totalCustomerJoined: Total;
  totalCarbonSaved: Total;
  totalRecyclables: Total;
  recyclableItems: NamedTotal[];
  totalGreenMeals: Total;
  greenMeals: NamedTotal[];
};

/** The server may send a count as a text, such as `"3.00"`. */
type ServerCount = number | string | null | undefined;
export type ServerTotals = {
  total_customer_joined?: ServerCount;
  total_carbon_saved?: number;
  recyclable_items?: Record<string, ServerCount>;
  green_meals?: Record<string, ServerCount>;
};

const toTotal = (count: ServerCount): Total => (count == null ? null : Number(count));

export const parseTotals = (totals: ServerTotals): CommunityTotals => {
  const { recyclable_items: items, green_meals: meals } = totals;
  const vegetarianMeals = toTotal(meals?.total_vegetarian_meals);
  const plantMilk = toTotal(meals?.total_plant_milk);
  return {
    totalCustomerJoined: toTotal(totals.total_customer_joined),
    totalCarbonSaved: totals.total_carbon_saved ?? null,
    totalRecyclables: toTotal(items?.total_recyclable),
    recyclableItems: productTypeList.map(({ name, countName }) => ({ name, value: toTotal(items?.[countName]) })),
    totalGreenMeals: (vegetarianMeals ?? 0) + (plantMilk ?? 0),
    greenMeals: [
      { name: 'vegetarianMeals', value: vegetarianMeals },
      { name: 'plantMilk', value: plantMilk },
    ],
  };
};
