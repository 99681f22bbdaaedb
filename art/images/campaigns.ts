import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { circle, ellipse, lineIcon, path, picture, put, rect } from '../svg.ts';
import { shadow } from '../scenes.ts';
import { cloud, coupon, leaf, sparkle, tree } from '../things.ts';

const { FOREST, MUSTARD, SUNSET, WHITE } = kit;

/** A map pin, 78 high. Its tip is at 0, 0. */
const pin = (colour: string) =>
  path('M0 0C-9 -16 -28 -28 -28 -50A28 28 0 0 1 28 -50C28 -28 9 -16 0 0Z', colour) + circle(0, -50, 12, WHITE);

/** A folded map with a road and a river, 200 x 70. */
const map = () =>
  path('M0 12L50 0V58L0 70Z', '#A6F3CB') +
  path('M50 0L100 12V70L50 58Z', '#7DE3AF') +
  path('M100 12L150 0V58L100 70Z', '#A6F3CB') +
  path('M150 0L200 12V70L150 58Z', '#7DE3AF') +
  path('M0 44L50 30L100 46L150 26L200 40V52L150 38L100 58L50 42L0 56Z', '#8FD8F2') +
  path('M62 3L74 6L92 68L80 65ZM126 6L138 3L120 65L108 68Z', WHITE, { opacity: 0.8 });

export const pictures = {
  share: () => lineIcon('share-2', 24, FOREST),
  couponStock: () => picture(32, 32, put(coupon(), 16, 16, { scale: 0.31 })),
  campaignSummary: () =>
    picture(
      24,
      24,
      path('M12 1.8l3.1 6.5 7.1 .95-5.2 4.95 1.3 7.05L12 17.8l-6.3 3.45L7 14.2 1.8 9.25l7.1-.95Z', MUSTARD, {
        stroke: MUSTARD,
        'stroke-width': 1.4,
        'stroke-linejoin': 'round',
      }),
    ),
  peopleJoined: () => lineIcon('users-round', 24, FOREST),
  findLocation: () => lineIcon('map-pin', 20, FOREST),
  defaultImageHomeHorizontal: () =>
    picture(
      95,
      95,
      rect(0, 0, 95, 95, kit.TEAL_5),
      ...[-52, 52, 0].map((turn) =>
        put(leaf(turn ? kit.TEAL_4 : '#9CF5C6', kit.TEAL_5), 47.5, 60, { turn, scale: 0.52 }),
      ),
    ),

  // Prompts about the member's location
  locationConfirmation: () =>
    picture(
      220,
      150,
      ellipse(110, 96, 106, 50, kit.SKY_5),
      put(cloud(), 46, 52, { scale: 0.44 }),
      put(cloud(), 184, 44, { scale: 0.34 }),
      put(map(), 20, 74, { scale: 0.9 }),
      put(tree(), 40, 104, { scale: 0.36 }),
      put(tree('#12A06A', '#0C8054'), 182, 110, { scale: 0.32 }),
      ellipse(110, 112, 16, 5, FOREST, { opacity: 0.2 }),
      put(pin(SUNSET), 110, 112, { scale: 1.16 }),
      put(bear({ bust: true }), 96.2, 40.2, { scale: 0.138 }),
    ),
  remindLocation: () =>
    picture(
      220,
      150,
      ellipse(110, 100, 106, 46, kit.TEAL_5),
      put(cloud(kit.SKY_5), 40, 46, { scale: 0.44 }),
      put(tree(), 30, 132, { scale: 0.5 }),
      shadow(88, 143, 84),
      put(penguin({ right: 'point', face: 'happy' }), 32, 16, { scale: 0.53 }),
      ellipse(170, 138, 18, 5, FOREST, { opacity: 0.2 }),
      put(pin(SUNSET), 170, 138, { scale: 1.1 }),
      put(sparkle(), 204, 48),
    ),
};
