import type { ListedItem } from '@/barcode/records/products';

// The rewards for recycled products, and how many products fit into one record.

export type RecyclingItem = { recycling_item: number; reward_points?: number; carbon_saving_quantity?: number };
export type BonusRate = { recycling_item: number; reward_points: number };

export type RewardRules = {
  /** The rewards for each kind of product, and the kinds that the collection point takes. */
  items?: RecyclingItem[];
  subcategories?: { id: number }[];
  /** The extra points of a campaign. */
  bonusRates?: BonusRate[];
};

/** The id of the subcategory "recycling". A collection point that lists it takes every kind. */
const recycling = 1;

/** The reward for recycling one piece. A product's own points are not included. */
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
    (sum, { productType, points: ownPoints, quantity }) => {
      const { points, carbon } = recyclingReward(productType, rules);
      return { points: sum.points + (points + (ownPoints ?? 0)) * quantity, carbon: sum.carbon + carbon * quantity };
    },
    { points: 0, carbon: 0 },
  );

export const countAllQuantity = (list: ListedItem[] = []): number =>
  list.reduce((sum, { quantity }) => sum + quantity, 0);

export const maxProducts = 5;
export const maxItems = 25;

/** Whether the list has room for one more product. */
export const hasRoom = (list: ListedItem[]): boolean => list.length < maxProducts && countAllQuantity(list) < maxItems;
