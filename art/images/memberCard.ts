import { FOREST, TEAL } from '../../app/kit/look/colours.ts';
import { circle, path, picture, put, rect } from '../svg.ts';
import { leafShape } from '../things.ts';

const shadowLeaf = (x: number, y: number, scale: number, turn: number) =>
  put(path(leafShape, '#0A5639'), x, y, { scale, turn });

export const pictures = {
  /** Has few details, because white text and the member's code are shown on it. */
  background: () =>
    picture(
      311,
      490,
      rect(0, 0, 311, 490, FOREST),
      circle(270, 40, 120, '#064C34'),
      circle(30, 470, 150, '#064C34'),
      shadowLeaf(36, 130, 1.5, -28),
      shadowLeaf(292, 190, 1.8, 24),
      shadowLeaf(286, 480, 1.7, -20),
      path('M0 482Q80 468 160 480T311 474V490H0Z', TEAL),
    ),
};
