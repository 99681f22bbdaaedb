import { MUSTARD, MUSTARD_2, MUSTARD_3, MUSTARD_5 } from '../../app/kit/look/colours.ts';
import { bear } from '../mascots.ts';
import { path, picture, put, rect } from '../svg.ts';
import { cloud, coin, sparkle } from '../things.ts';

export const pictures = {
  /** The navigation bar covers the upper part. */
  points_header: () =>
    picture(
      375,
      209,
      rect(0, 0, 375, 209, MUSTARD),
      put(cloud(MUSTARD_2), 46, 118, { scale: 0.8 }),
      put(cloud(MUSTARD_2), 322, 96, { scale: 0.7 }),
      path('M0 150Q96 112 190 138T375 124V209H0Z', MUSTARD_2),
      path('M0 182Q110 150 214 172T375 164V209H0Z', MUSTARD_3),
      put(coin(), 62, 150, { scale: 0.22 }),
      put(coin(), 316, 140, { scale: 0.28 }),
      put(sparkle(MUSTARD_5), 98, 104, { scale: 1.2 }),
      put(sparkle(MUSTARD_5), 276, 92, { scale: 0.9 }),
    ),
  polar_bear: () => picture(160, 150, put(bear({ left: 'wave', face: 'laughing' }), 24, 8, { scale: 0.56 })),
};
