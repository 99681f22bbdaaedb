import { TEAL_5, WHITE } from '../../app/kit/look/colours.ts';
import { picture, put, rect, shade } from '../svg.ts';
import { mark } from '../things.ts';

// What the phones' systems and the browser show of the app itself.

const ground = shade(['#FFFDF4', TEAL_5]);

export const pictures = {
  icon: () => picture(1024, 1024, rect(0, 0, 1024, 1024, ground), put(mark(), 512, 586, { scale: 7.4 })),
  // Android cuts a shape of its own out of the middle.
  'adaptive-icon': () => picture(1024, 1024, put(mark(), 512, 560, { scale: 4.9 })),
  favicon: () => picture(48, 48, rect(0, 0, 48, 48, WHITE, 11), put(mark(), 24, 27.5, { scale: 0.36 })),
  /** 200 points wide on a phone: what the app's own splash animation begins with. */
  splash: () => picture(1024, 1024, put(mark(), 512, 512, { scale: 5.12 })),
};
