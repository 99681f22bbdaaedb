import * as kit from '../../app/kit/look/colours.ts';
import { penguin, penguinHand } from '../mascots.ts';
import { hills, shadow } from '../scenes.ts';
import { circle, cut, picture, put, rect, shade, emoji } from '../svg.ts';
import { arrows, bottle, can, carton, cloud, leaf, skyline, sparkle, sun, tree } from '../things.ts';

const small = (name: string) => picture(32, 32, emoji(name));

export const pictures = {
  // The green activities
  recycling: () => picture(32, 32, put(arrows('#12A06A'), 16, 17, { scale: 0.36 })),
  green_dining: () => small('green-salad'),
  green_shopping: () => small('shopping-bags'),
  mobility: () => small('metro'),
  others: () =>
    picture(
      32,
      32,
      put(leaf(kit.TEAL), 12, 29, { turn: -24, scale: 0.44 }),
      put(leaf(kit.MUSTARD), 20, 29, { turn: 30, scale: 0.4 }),
    ),

  // What a carbon saving is equal to
  car: () => small('automobile'),
  tree: () => small('deciduous-tree'),
  plane: () => small('airplane'),

  // Green meals
  vegetarian_meal: () => small('pot-of-food'),
  plant_milk: () => small('glass-of-milk'),

  // Other pictures of the page
  header: () =>
    picture(
      375,
      300,
      rect(0, 0, 375, 300, shade(['#BFE6FF', '#EAF8FF', kit.MUSTARD_5])),
      put(sun(26), 318, 104),
      put(cloud(), 66, 112, { scale: 0.62 }),
      put(cloud(), 262, 84, { scale: 0.46 }),
      put(skyline(400, '#A9DCEB', '#E4F6FF'), -8, 232, { scale: 0.9 }),
      put(hills(375, 130, 0.35), 0, 170),
      put(tree(), 38, 236, { scale: 0.66 }),
      put(tree('#12A06A', '#0C8054'), 342, 232, { scale: 0.6 }),
    ),
  penguin: () =>
    picture(135, 135, put(penguin({ left: 'wave', right: 'point', face: 'laughing' }), 16, 6, { scale: 0.52 })),
  /** The penguin's other hand, which lies on the edge of the card in front of it. */
  hand: () => picture(22, 15, penguinHand()),
  emptyActivities: () =>
    picture(
      100,
      100,
      circle(50, 46, 44, kit.TEAL_5),
      shadow(50, 92, 78),
      put(bottle(), 28, 92, { scale: 0.5 }),
      put(can(), 74, 92, { scale: 0.5 }),
      put(carton(), 51, 94, { scale: 0.56 }),
      cut(circle(50, 46, 44, '#000'), put(cloud(), 24, 28, { scale: 0.26 }) + put(cloud(), 84, 22, { scale: 0.2 })),
      put(sparkle(), 74, 34, { scale: 0.8 }),
    ),
};
