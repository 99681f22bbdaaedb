import * as kit from '../../app/kit/look/colours.ts';
import { circle, cut, lineIcon, path, picture, put } from '../svg.ts';
import { arrows, leaf } from '../things.ts';
import { pictures as media } from './media.ts';

// The pins of the map and the icons of its buttons. The tip of a pin is in the middle of the lower edge.

const drop = 'M20 47C14 38 3 31 3 19A17 17 0 0 1 37 19C37 31 26 38 20 47Z';
const face = 'M20 43C15 35.5 5.5 29 5.5 19A14.5 14.5 0 0 1 34.5 19C34.5 29 25 35.5 20 43Z';

const pin = (colour: string, sign: string, scale = 1) =>
  picture(
    40 * scale,
    48 * scale,
    put(path(drop, kit.WHITE, { stroke: 'rgba(2,67,44,0.3)', 'stroke-width': 1 }) + path(face, colour) + sign, 0, 0, {
      scale,
    }),
  );

/** A pin with a partner's logo. */
const brandPin = (id: number) => {
  const logo = (media as Record<string, () => { body: string }>)[`brand-${id}`]();
  return pin(kit.WHITE, cut(circle(20, 19, 13.5, '#000'), put(logo.body, 20, 19, { scale: 0.29, around: [50, 50] })));
};

export const pictures = {
  recycle: () => pin('#12A06A', put(arrows(kit.WHITE), 20, 19.5, { scale: 0.27 })),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((id) => [`recycle-${id}`, () => brandPin(id)])),
  selectedPin: () => pin(kit.SUNSET, put(leaf(kit.WHITE, kit.SUNSET), 20, 30.5, { scale: 0.38 }), 1.3),

  filter: () => lineIcon('sliders-horizontal', 24, kit.FOREST),
  filter_selected: () => {
    const { width, height, body } = lineIcon('sliders-horizontal', 24, kit.FOREST);
    return picture(width, height, body, circle(20, 4, 4.6, kit.WHITE), circle(20, 4, 3.4, kit.SUNSET));
  },
  feedback: () => lineIcon('message-square-text', 24, kit.FOREST),
  locateMe: () => lineIcon('locate-fixed', 24, kit.FOREST),
  nearby: () => lineIcon('locate-fixed', 16, kit.DARK_CYAN),
  btnClose2: () => lineIcon('x', 20, kit.DESCRIPTION_GREY),
  mapIcon: () => lineIcon('map', 20, kit.TEAL),
  showListIcon: () => lineIcon('list', 20, kit.FOREST),
  pin: () => lineIcon('map-pin', 12, kit.PRIMARY_ORANGE, 2.4),
};
