import { FOREST, MUSTARD, MUSTARD_2, MUSTARD_3 } from '../../app/kit/look/colours.ts';
import { lineIcon, path, picture, put, rect } from '../svg.ts';
import { leafShape } from '../things.ts';

export const pictures = {
  points: () => lineIcon('coins', 28, FOREST),
  myAccount: () => lineIcon('circle-user-round', 28, FOREST),
  setting: () => lineIcon('settings', 28, FOREST),
  about: () => lineIcon('info', 28, FOREST),
  support: () => lineIcon('headphones', 28, FOREST),
  community: () => lineIcon('users-round', 28, FOREST),
  /** Has few details, because text and numbers cover all of it. */
  loggedBackground: () =>
    picture(
      375,
      250,
      rect(0, 0, 375, 250, MUSTARD),
      path('M0 148C70 108 140 110 205 138S320 168 375 126V250H0Z', MUSTARD_2),
      path('M0 204C90 168 170 176 240 198S340 210 375 190V250H0Z', MUSTARD_3),
      ...[-56, 56, 0].map((turn) =>
        put(path(leafShape, turn ? MUSTARD_2 : MUSTARD_3), 306, 152, { scale: turn ? 1.5 : 1.7, turn }),
      ),
    ),
};
