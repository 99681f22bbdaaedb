import type { ListedItem } from '@/barcode/records/products';

// What recycled pieces are worth, and how many fit into one record.

export type RecyclingItem = { recycling_item: number; reward_points?: number; carbon_saving_quantity?: number };
export type BonusRate = { recycling_item: number; reward_points: number };

export type RewardRules = {
  /** What the programme gives for each kind, and the kinds that the store takes. */
  items?: RecyclingItem[];
  subcategories?: { id: number }[];
  /** What a campaign adds. */
  bonusRates?: BonusRate[];
};

/** A store that lists it takes every kind. */
const recycling = 1;

/** For one piece; the points that a product has of its own come on top. */
export const recyclingReward = (
  productType: number | undefined,
  { items = [], subcategories = [], bonusRates = [] }: RewardRules,
): { points: number; carbon: number } => {
  const isOfType = (entry: { recycling_item: number }) => entry.recycling_item === productType;
  const item = items.find(isOfType);
  const isTaken = subcategories.some(({ id }) => id === productType || id === recycling);
  if (!item || !isTaken) return { points: 0, carbon: 0 };
  return {
    points: (item.reward_points ?? 0) + (bonusRates.find(isOfType)?.reward_points ?? 0),
    carbon: item.carbon_saving_quantity ?? 0,
  };
};

export const countAllRewards = (list: ListedItem[], rules: RewardRules): { points: number; carbon: number } =>
  list.reduce(
    (sum, { productType, points: own, quantity }) => {
      const { points, carbon } = recyclingReward(productType, rules);
      return { points: sum.points + (points + (own ?? 0)) * quantity, carbon: sum.carbon + carbon * quantity };
    },
    { points: 0, carbon: 0 },
  );

export const countAllQuantity = (list: ListedItem[] = []): number =>
  list.reduce((sum, { quantity }) => sum + quantity, 0);

export const mostProducts = 5;
export const mostItems = 25;

/** Whether one more product fits in. */
export const hasRoom = (list: ListedItem[]): boolean =>
  list.length < mostProducts && countAllQuantity(list) < mostItems;
