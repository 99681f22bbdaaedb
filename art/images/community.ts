import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { bearAt, penguinAt, shadow, stand } from '../scenes.ts';
import { circle, icon, line, lineIcon, path, picture, put, rect, shade, emoji } from '../svg.ts';
import { arrows, skyline, sparkle, tree } from '../things.ts';

const { DARK_CYAN, FOREST, MUSTARD, SUNSET, TEAL } = kit;

const disc = (colour: string, ...shapes: string[]) => picture(140, 140, circle(70, 68, 62, colour), ...shapes);

/** The megaphone, which stands for a message to everyone. */
const horn = (x: number, y: number, scale: number) => put(emoji('megaphone'), x, y, { scale });

export const pictures = {
  community: () => lineIcon('users-round', 28, FOREST),
  friends: () =>
    picture(
      327,
      240,
      circle(164, 122, 112, kit.MUSTARD_5),
      path('M0 240Q30 192 164 188T327 240Z', kit.TEAL_4),
      put(tree(), 48, 206, { scale: 0.62 }),
      put(tree('#12C980', '#0F9A62'), 288, 204, { scale: 0.52 }),
      bearAt(126, 226, { left: 'wave', face: 'laughing' }, 0.62),
      penguinAt(208, 228, { right: 'up', face: 'laughing' }, 0.58),
      put(sparkle(), 166, 42),
      put(sparkle(TEAL), 248, 88, { scale: 0.9 }),
    ),

  // The overview page
  header: () =>
    picture(
      375,
      200,
      rect(0, 0, 375, 200, shade(['#CFEBFF', '#EFFBFF'])),
      put(skyline(540, '#C3E6F5', '#DDF3FB'), 0, 92, { scale: 0.7 }),
      path('M0 70C70 52 130 58 196 68S320 84 375 66V200H0Z', '#D4FBE5'),
      path('M0 122C90 104 180 112 240 124S340 130 375 116V200H0Z', '#A6F3CB'),
    ),
  noLogo: () =>
    picture(100, 100, rect(0, 0, 100, 100, kit.TEAL_5), put(icon('users-round', FOREST, 1.6), 26, 26, { scale: 2 })),
  edit: () => lineIcon('pencil', 14, FOREST),
  leave: () => lineIcon('log-out', 16, kit.DESCRIPTION_GREY),
  leaving: () =>
    disc(
      kit.SUNSET_5,
      shadow(70, 126, 96),
      stand('door', 44, 126, 2.3),
      put(penguin({ right: 'wave', face: 'sad' }), 66, 44, { scale: 0.35 }),
    ),
  recycling: () => picture(24, 24, put(arrows('#12A06A'), 12, 12.5, { scale: 0.25 })),
  greenMeals: () => picture(24, 24, put(emoji('green-salad'), 0, 0, { scale: 0.75 })),
  noNews: () =>
    picture(
      140,
      120,
      circle(70, 58, 54, kit.TEAL_5),
      shadow(70, 112, 92),
      put(bear({ left: 'cheek', face: 'surprised' }), 22, 20, { scale: 0.39 }),
      stand('newspaper', 106, 112, 1.3, 8),
    ),

  // Reminders
  remind: () => lineIcon('bell-ring', 16, DARK_CYAN),
  remindAll: () =>
    disc(
      kit.MUSTARD_5,
      shadow(62, 126, 84),
      put(bear({ right: 'hold', face: 'laughing' }), 18, 32, { scale: 0.4 }),
      horn(74, 62, 1.5),
      line('M124 60L132 54M126 76H136M122 90L130 96', SUNSET, 3.4),
    ),
  reminderSent: () => lineIcon('bell-ring', 24, TEAL),
  reminderFailed: () => lineIcon('bell-off', 24, MUSTARD),
};
