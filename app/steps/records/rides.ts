import { getLevelFromDistance } from '@/core/numbers';
import type { RootState } from '@/core/store';
import { DARK_CYAN, FOREST, LIGHT_GREY_BF, MUSTARD, SKY, SUNSET, TEAL } from '@/kit/look/colours';

type AFCConfig = RootState['users']['AFCConfig'];

export const rideLevels = [1, 2, 3, 4, 5] as const;
type RideLevel = (typeof rideLevels)[number];

/** The distance that a level requires, in kilometres, and its rewards. Any value that the server leaves out is 0. */
export const levelOf = (config: AFCConfig, level: RideLevel) => ({
  distance: config[`level${level}Distance`] ?? 0,
  points: config[`level${level}Points`] ?? 0,
  carbon: config[`level${level}CarbonSavings`] ?? 0,
});

const levelColours = [LIGHT_GREY_BF, MUSTARD, TEAL, FOREST, SKY];

/**
 * The props of the progress ring. It runs from the current level to the next. After the last level, it runs through
 * stages of equal length.
 */
export const rideRing = (config: AFCConfig, distance: number) => {
  const level = getLevelFromDistance(config, distance);
  if (level < 5) {
    return {
      startNum: level && levelOf(config, level as RideLevel).distance,
      maxNum: levelOf(config, (level + 1) as RideLevel).distance,
      progressBarColor: levelColours[level],
    };
  }
  const { distance: last } = levelOf(config, 5);
  const stageLength = config.level6ExtraDistance ?? 0;
  const completedStages = stageLength > 0 ? Math.floor((distance - last) / stageLength) : 0;
  return {
    startNum: last + completedStages * stageLength,
    maxNum: last + (completedStages + 1) * stageLength,
    progressBarColor: completedStages ? SUNSET : DARK_CYAN,
    showStripe: completedStages > 0,
  };
};
