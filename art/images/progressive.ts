import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { shadow, stand } from '../scenes.ts';
import { circle, ellipse, line, lineIcon, path, picture, put, rect, emoji } from '../svg.ts';
import { bin, carton, coin, leaf, sparkle } from '../things.ts';

const { FOREST, LIGHT_GREY_BF, MUSTARD, SUNSET, TEAL, WHITE } = kit;

/** An emoji that fills the picture. */
const whole = (name: string, size: number) => picture(size, size, put(emoji(name), 0, 0, { scale: size / 32 }));

export const pictures = {
  check: () => picture(24, 24, rect(3, 3, 18, 18, FOREST, 5), line('M8 12.4l2.9 2.9L16.2 9.4', TEAL, 2.2)),
  unCheck: () => picture(24, 24, rect(4, 4, 16, 16, WHITE, 4, { stroke: LIGHT_GREY_BF, 'stroke-width': 2 })),
  completeProfile: () => lineIcon('clipboard-list', 28, FOREST),

  // The answers: first the pictures that are shown beside the text, then those above it.
  green_dining: () => whole('green-salad', 28),
  green_shopping: () => whole('shopping-bags', 28),
  plant_milk: () => picture(28, 28, put(carton(), 14, 27, { scale: 0.28 })),
  recycling: () => picture(28, 28, put(bin(), 14, 27.5, { scale: 0.235 })),
  agree: () => whole('thumbs-up', 28),
  reject: () => whole('thumbs-down', 28),

  green_location: () => whole('world-map', 48),
  earn_rewards: () => picture(48, 48, stand('wrapped-gift', 21, 46, 1.3), put(coin(), 37, 35, { scale: 0.2 })),
  green_experience: () => whole('national-park', 48),
  learn_about: () =>
    picture(
      48,
      48,
      [
        [6, 16],
        [18, 24],
        [30, 34],
      ]
        .map(([x, height], i) => rect(x, 44 - height, 9, height, [MUSTARD, SUNSET, '#12A06A'][i], 3))
        .join(''),
      put(leaf('#12C980'), 12, 22, { scale: 0.34, turn: 20 }),
    ),
  beauty: () => whole('lotion-bottle', 48),
  electronics: () => whole('headphone', 48),
  life_style: () => whole('house-with-garden', 48),

  /** The bear looks over the upper edge of the questionnaire, with one paw on it. */
  bear: () => picture(92, 68, put(bear({ bust: true }), -4, -3, { scale: 0.5 })),
  paw: () =>
    picture(
      26,
      20,
      ellipse(13, 10, 12.5, 9.5, '#B7D0DB'),
      ellipse(13, 10, 11.2, 8.2, WHITE),
      line('M9.5 12.5V16M16.5 12.5V16', '#B7D0DB', 1.6),
    ),

  invitation: () =>
    picture(
      180,
      120,
      ellipse(90, 74, 88, 44, kit.TEAL_5),
      shadow(56, 114, 62),
      shadow(132, 114, 62),
      put(bear({ right: 'point', face: 'laughing' }), 8, 8, { scale: 0.45 }),
      put(penguin({ left: 'hold' }), 88, 14, { scale: 0.42 }),
      put(
        rect(-17, -22, 34, 44, FOREST, 5) +
          rect(-14, -17, 28, 36, WHITE, 3) +
          rect(-7, -25, 14, 7, MUSTARD, 3) +
          [-9, 0, 9].map((y) => circle(-8, y, 2.2, TEAL) + line(`M-3 ${y}H9`, kit.GREY_FOR_LINE, 2.6)).join(''),
        92,
        72,
        { turn: -6 },
      ),
      put(sparkle(SUNSET), 158, 22, { scale: 0.8 }),
      put(sparkle(), 22, 24, { scale: 0.7 }),
      path('M82 24Q90 12 98 24Q90 36 82 24Z', TEAL, { transform: 'rotate(-30 90 24)' }),
    ),
};
