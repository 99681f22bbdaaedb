import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { circle, cut, ellipse, icon, line, path, picture, put, rect, emoji } from '../svg.ts';
import { shadow } from '../scenes.ts';
import { cloud, leaf, sparkle, tree } from '../things.ts';

const { FOREST, MUSTARD, SUNSET, TEAL, WHITE } = kit;

export const pictures = {
  sign_in: () =>
    picture(
      280,
      120,
      ellipse(140, 78, 134, 40, kit.TEAL_5),
      put(cloud(kit.SKY_5), 52, 34, { scale: 0.5 }),
      put(cloud(kit.SKY_5), 228, 28, { scale: 0.4 }),
      put(tree(), 34, 104, { scale: 0.56 }),
      put(tree('#12A06A', '#0C8054'), 250, 100, { scale: 0.44 }),
      shadow(102, 115, 62),
      shadow(178, 115, 62),
      put(bear({ left: 'wave', face: 'laughing' }), 58, 7, { scale: 0.455 }),
      put(penguin({ right: 'wave' }), 134, 12, { scale: 0.435 }),
      put(sparkle(), 140, 18, { scale: 0.8 }),
    ),
  circle: () =>
    picture(
      72,
      72,
      circle(36, 36, 36, kit.TEAL_5),
      cut(circle(36, 36, 36, '#000'), put(bear({ left: 'wave' }), 4, 14, { scale: 0.32 })),
    ),
  complete: () =>
    picture(28, 28, circle(14, 14, 14, kit.PRIMARY_GREEN), line('M8.4 14.6l3.9 3.9L19.8 10.6', WHITE, 2.6)),
  leave_now: () =>
    picture(
      100,
      135,
      circle(50, 70, 48, kit.MUSTARD_5),
      rect(56, 42, 40, 86, '#C98B56', 3),
      rect(61, 48, 30, 80, '#8FE3F2', 2),
      circle(66, 88, 2.4, MUSTARD),
      shadow(42, 130, 66),
      put(penguin({ face: 'surprised', right: 'point' }), -2, 40, { scale: 0.385 }),
    ),
  reach_limit: () =>
    picture(
      100,
      135,
      circle(50, 70, 48, kit.SKY_5),
      shadow(50, 130, 74),
      put(bear({ face: 'sleeping' }), 3, 30, { scale: 0.44 }),
      put(emoji('alarm-clock'), 62, 84, { scale: 1.15 }),
      put(icon('moon', MUSTARD, 2.6), 74, 14, { scale: 0.9 }),
    ),
  reset_password: () =>
    picture(
      100,
      135,
      circle(50, 70, 48, kit.TEAL_5),
      shadow(50, 130, 74),
      put(bear({ face: 'laughing', left: 'hold', right: 'hold' }), 6, 30, { scale: 0.44 }),
      path('M40 106v-7a10 10 0 0 1 20 0v7', 'none', { stroke: FOREST, 'stroke-width': 4 }),
      rect(34, 104, 32, 24, MUSTARD, 5),
      line('M44 116l4.5 4.5L57 112', FOREST, 3.2),
      put(sparkle(SUNSET), 88, 36, { scale: 0.8 }),
      put(leaf(TEAL), 14, 44, { scale: 0.3, turn: -30 }),
    ),
};
