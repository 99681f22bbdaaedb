import { TEAL_5, WHITE } from '../../app/kit/look/colours.ts';
import { path, picture, put, rect, shade } from '../svg.ts';
import { leafShape, mark } from '../things.ts';

// The icons and the splash picture of the app, which the phone or the browser shows.

const ground = shade(['#FFFDF4', TEAL_5]);

/** The logo in one colour. Its leaves do not overlap, so that each can be seen. */
const silhouette = [-74, 0, 74].map((turn) => put(path(leafShape, WHITE), 0, 0, { turn, around: [0, 12] })).join('');

export const pictures = {
  icon: () => picture(1024, 1024, rect(0, 0, 1024, 1024, ground), put(mark(), 512, 586, { scale: 7.4 })),
  // Android cuts a circle or another shape out of the middle.
  'adaptive-icon': () => picture(1024, 1024, put(mark(), 512, 560, { scale: 4.9 })),
  /** Android uses only the shape and fills it with a colour of its own. */
  'notification-icon': () => picture(96, 96, put(silhouette, 48, 66, { scale: 0.66 })),
  favicon: () => picture(48, 48, rect(0, 0, 48, 48, WHITE, 11), put(mark(), 24, 27.5, { scale: 0.36 })),
  /** The phone shows this picture 200 points wide. The app's splash animation begins with the same logo. */
  splash: () => picture(1024, 1024, put(mark(), 512, 512, { scale: 5.12 })),
};
