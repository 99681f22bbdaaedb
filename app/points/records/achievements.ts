import { simpleDateFormat, type DateInput } from '@/core/dates';
import { theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';

type Pictured = { title: TextKey; image: number };

export const greenMeals: readonly Pictured[] = [
  { title: 'my_achievements_vegetarian_meal', image: require('@assets/images/myAchievements/vegetarian_meal.png') },
  { title: 'my_achievements_plant_milk', image: require('@assets/images/myAchievements/plant_milk.png') },
];

/** The kinds of activities that save carbon, in the order of the chart's shares. */
export const constituents: readonly (Pictured & { color: string })[] = [
  {
    title: 'my_achievements_recycling',
    image: require('@assets/images/myAchievements/recycling.png'),
    color: theme.pieChartRecycling,
  },
  {
    title: 'my_achievements_green_dining',
    image: require('@assets/images/myAchievements/green_dining.png'),
    color: theme.pieChartGreenDining,
  },
  {
    title: 'my_achievements_green_shopping',
    image: require('@assets/images/myAchievements/green_shopping.png'),
    color: theme.pieChartGreenShopping,
  },
  {
    title: 'my_achievements_mobility',
    image: require('@assets/images/myAchievements/mobility.png'),
    color: theme.pieChartMobility,
  },
  {
    title: 'my_achievements_others',
    image: require('@assets/images/myAchievements/others.png'),
    color: theme.pieChartOthers,
  },
];

/** Returns "Since 05 Mar 2023" in the given language, or an empty text if there is no date. */
export const getSinceDate = (language: string | null | undefined, creationDate?: DateInput): string => {
  if (!creationDate) return '';
  if (language === 'en') return simpleDateFormat("'Since' dd MMM yyyy", creationDate);
  return language === 'zh-hk' ? simpleDateFormat("'由'yyyy年MM月dd'日開始'", creationDate) : '';
};

const isVisible = (share?: number): share is number => !!share && share.toFixed(1) !== '0.0';

export const getSingleChartRateData = (share?: number): string => `${isVisible(share) ? share.toFixed(1) : '-'}%`;

type Segment = { color: string; rotation: number; strokeDashoffset: number };

/** The gap between two shares, as a percentage of the ring. */
const gap = 0.5;

/**
 * The start (`rotation`) and the length (`strokeDashoffset`) of each share, as percentages of the ring. There are gaps
 * between visible shares.
 */
export const formatChartData = (shares: readonly number[] = []): Segment[] => {
  const visible = shares.filter(isVisible).length;
  const factor = 1 + (visible > 1 ? visible * gap : 0) / 100;
  let start = 0;
  return shares.map((share, i) => {
    const segment = { color: constituents[i].color, rotation: start, strokeDashoffset: share / factor };
    if (share) start += (share + gap) / factor;
    return segment;
  });
};
