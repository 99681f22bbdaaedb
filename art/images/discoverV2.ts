import * as kit from '../../app/kit/look/colours.ts';
import { bearAt, landscape, penguinAt, shadow, stand } from '../scenes.ts';
import { circle, path, picture, put, rect, emoji } from '../svg.ts';
import { arrows, bin, bottle, cup, fountain, sparkle, tree } from '../things.ts';
import { pictures as media } from './media.ts';

// The five green activities: their icons, their tiles on the discover tab, and placeholders for stores without a photo.

const sign = (drawing: string) => picture(32, 32, drawing);

/** Text covers the left and the lower part, so the things are on the right. */
const indoors = (width: number, height: number, wall: string, floor: string, ...shapes: string[]) =>
  picture(
    width,
    height,
    rect(0, 0, width, height, wall),
    circle(width * 0.62, height * 0.46, height * 0.42, kit.WHITE, { opacity: 0.5 }),
    rect(0, height * 0.8, width, height * 0.2, floor),
    ...shapes,
  );

export const pictures = {
  storeRecycling: () => sign(put(arrows('#12A06A'), 16, 17, { scale: 0.36 })),
  storeGreenDining: () => sign(emoji('green-salad')),
  storeWaterFilling: () => sign(emoji('droplet')),
  storeGreenShopping: () => sign(emoji('shopping-bags')),
  storePlantMilk: () => sign(emoji('glass-of-milk')),

  recyclingImageBackground: () =>
    picture(
      164,
      104,
      landscape(164, 104, 0.5),
      put(tree(), 148, 74, { scale: 0.5 }),
      shadow(126, 94, 44),
      put(bin(), 126, 94, { scale: 0.5 }),
      bearAt(80, 98, { right: 'point', face: 'laughing' }, 0.32),
    ),
  greenDiningImageBackground: () =>
    indoors(
      164,
      104,
      kit.TEAL_5,
      '#C98B56',
      bearAt(104, 94, { left: 'up', right: 'up', face: 'laughing' }, 0.33),
      rect(0, 84, 164, 20, '#C98B56'),
      stand('green-salad', 104, 92, 1.2),
      stand('dumpling', 146, 94, 0.8),
      stand('hamburger', 62, 94, 0.8),
    ),
  waterFillingImageBackground: () =>
    indoors(
      104,
      104,
      kit.SKY_5,
      '#BFDDF2',
      shadow(78, 94, 36),
      put(fountain(), 78, 94, { scale: 0.52 }),
      put(bottle(kit.SUNSET), 78, 79, { scale: 0.22 }),
      penguinAt(42, 96, { right: 'point', face: 'laughing' }, 0.28),
    ),
  // These two are also shown large on a store's page, so they have more pixels.
  plantMilkImageBackground: () =>
    indoors(
      208,
      208,
      kit.MUSTARD_5,
      '#E9C79A',
      shadow(112, 184, 80),
      stand('glass-of-milk', 112, 186, 3.6),
      stand('peanuts', 168, 188, 1.7),
      put(sparkle(), 176, 60, { scale: 1.4 }),
    ),
  greenShoppingImageBackground: () =>
    indoors(
      208,
      208,
      kit.SUNSET_5,
      '#F6C9A8',
      shadow(116, 186, 100),
      path('M82 92Q82 40 114 40T146 92', 'none', { stroke: '#D79A63', 'stroke-width': 7 }),
      path('M62 84H166L176 186H52Z', '#FFF1D6'),
      put(arrows('#12C980'), 114, 138, { scale: 0.6 }),
      put(cup(), 184, 188, { scale: 0.5 }),
    ),

  defaultRecycling: media['activity-recycling'],
  defaultGreenDining: media['activity-green-dining'],
  defaultWaterFilling: media['activity-water-filling'],

  /** The last item in the row of partners. */
  seeMore: () =>
    picture(
      24,
      24,
      circle(12, 12, 11, kit.TEAL_5),
      path('M10 7.5L14.5 12L10 16.5', 'none', {
        stroke: kit.FOREST,
        'stroke-width': 2,
        'stroke-linecap': 'round',
        'stroke-linejoin': 'round',
      }),
    ),
};
