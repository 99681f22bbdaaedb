import { picture, put, thing } from '../svg.ts';
import { arrows } from '../things.ts';

const small = (name: string) => picture(32, 32, thing(name));

/** The green activities. */
export const pictures = {
  recycling: () => picture(32, 32, put(arrows('#12A06A'), 16, 17, { scale: 0.36 })),
  green_dining: () => small('green-salad'),
  green_shopping: () => small('shopping-bags'),
};
