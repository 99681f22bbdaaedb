import { TEAL_5, WHITE } from '../../app/kit/look/colours.ts';
import { path, picture, put, rect, shade } from '../svg.ts';
import { leafShape, mark } from '../things.ts';

// What the phones' systems and the browser show of the app itself.

const ground = shade(['#FFFDF4', TEAL_5]);

/** The mark's three leaves, each by itself. */
const silhouette = [-74, 0, 74].map((turn) => put(path(leafShape, WHITE), 0, 0, { turn, around: [0, 12] })).join('');

export const pictures = {
  icon: () => picture(1024, 1024, rect(0, 0, 1024, 1024, ground), put(mark(), 512, 586, { scale: 7.4 })),
  // Android cuts a shape of its own out of the middle.
  'adaptive-icon': () => picture(1024, 1024, put(mark(), 512, 560, { scale: 4.9 })),
  /** Android takes its shape alone, and gives it a colour. */
  'notification-icon': () => picture(96, 96, put(silhouette, 48, 66, { scale: 0.66 })),
  favicon: () => picture(48, 48, rect(0, 0, 48, 48, WHITE, 11), put(mark(), 24, 27.5, { scale: 0.36 })),
  /** 200 points wide on a phone: what the app's own splash animation begins with. */
  splash: () => picture(1024, 1024, put(mark(), 512, 512, { scale: 5.12 })),
};
