import * as kit from '../../app/kit/look/colours.ts';
import { penguinAt, shadow } from '../scenes.ts';
import { circle, icon, line, lineIcon, path, picture, put, rect, shade, emoji } from '../svg.ts';
import { cloud, coin, leaf, skyline, sparkle, train } from '../things.ts';
import { words } from '../words.ts';

const { FOREST, MUSTARD, SUNSET, TEAL, WHITE } = kit;

/** The medal of a ride level, in the colour that the progress ring has at this level. */
const level = (number: number, colour: string, ink = FOREST) =>
  picture(
    44,
    44,
    circle(22, 22, 22, WHITE),
    circle(22, 22, 20, colour),
    circle(22, 22, 15.5, WHITE, { opacity: 0.28 }),
    words(String(number), 22, 28, { size: 17, colour: ink }),
  );

const card = () =>
  rect(-62, -40, 124, 80, '#F2AE1C', 10) +
  rect(-62, -43, 124, 80, MUSTARD, 10) +
  path('M-62 8Q-20 -20 20 2T62 -8V27A10 10 0 0 1 52 37H-52A10 10 0 0 1 -62 27Z', kit.MUSTARD_2) +
  rect(-48, -30, 24, 18, WHITE, 4) +
  put(leaf('#12A06A'), 40, 26, { scale: 0.55, turn: 24 });

export const pictures = {
  steps: () => picture(40, 40, put(emoji('running-shoe'), 0, 0, { scale: 1.25 })),
  rides: () =>
    picture(
      72,
      48,
      path('M0 34Q18 20 38 28T72 22V48H0Z', '#BFE0FF'),
      rect(0, 42, 72, 2.5, '#8FBFE8', 1),
      put(train(), 34, 44, { scale: 0.36 }),
    ),
  wink: () => picture(18, 18, put(emoji('winking-face'), 0, 0, { scale: 18 / 32 })),
  caution: () => lineIcon('circle-alert', 24, FOREST),
  level1: () => level(1, MUSTARD),
  level2: () => level(2, TEAL),
  level3: () => level(3, FOREST, WHITE),
  level4: () => level(4, kit.SKY),
  level5: () => level(5, kit.DARK_CYAN, WHITE),

  // The Octopus card
  active: () => picture(16, 16, circle(8, 8, 7, TEAL), put(icon('check', FOREST, 4), 3.2, 3.2, { scale: 0.4 })),
  inactive: () => lineIcon('circle-dashed', 16, kit.DESCRIPTION_GREY, 2.6),
  octopusHeader: () =>
    picture(
      375,
      280,
      rect(0, 0, 375, 280, shade(['#CFEBFF', '#EFFBFF'])),
      put(skyline(375, '#C3E6F5', '#DDF3FB'), 0, 168),
      put(cloud(), 70, 96, { scale: 0.42 }),
      put(cloud(), 300, 84, { scale: 0.34 }),
      path('M0 166C70 140 140 150 206 162S320 178 375 156V280H0Z', '#D4FBE5'),
      path('M0 206C90 186 180 196 240 206S340 212 375 198V280H0Z', '#A6F3CB'),
      rect(0, 222, 375, 5, '#6FD9A4'),
      put(train(), 108, 226, { scale: 0.98 }),
      put(card(), 250, 142, { scale: 0.72, turn: -10 }),
      line('M306 118Q316 132 312 148M318 108Q332 130 326 156', WHITE, 4),
      penguinAt(318, 246, { left: 'wave', face: 'laughing' }, 0.4),
      put(sparkle(), 196, 104),
      put(coin(), 204, 178, { scale: 0.14 }),
    ),

  refused: () =>
    picture(
      140,
      140,
      circle(70, 70, 62, kit.SUNSET_5),
      shadow(70, 122, 84),
      put(card(), 70, 76, { scale: 0.78, turn: -8 }),
      circle(106, 106, 20, WHITE),
      circle(106, 106, 17, SUNSET),
      put(icon('x', WHITE, 3.6), 96, 96, { scale: 0.84 }),
    ),
};
