import { picture, put, thing } from '../svg.ts';
import { arrows } from '../things.ts';

const small = (drawing: string) => picture(16, 16, put(drawing, 0, 0, { scale: 0.5 }));

export const pictures = {
  // What is recorded: over the camera's picture
  activity_recycling: () => small(put(arrows('#12A06A'), 16, 17, { scale: 0.36 })),
  activity_greenDining: () => small(thing('green-salad')),
  activity_plantMilk: () => small(thing('glass-of-milk')),
  activity_greenShopping: () => small(thing('shopping-bags')),
};
