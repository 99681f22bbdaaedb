import { path, picture, put, rect, thing } from '../svg.ts';
import { arrows, bottle, can, carton } from '../things.ts';

const small = (name: string) => picture(36, 36, put(thing(name), 2, 2));
/** A thing of `height` that stands in the small square. */
const standing = (drawing: string, height: number) => picture(36, 36, put(drawing, 18, 34, { scale: 32 / height }));

/** A wine bottle, 104 high. */
const glassBottle = () =>
  rect(-8, -104, 16, 36, '#2E9E6B') +
  rect(-10, -104, 20, 14, '#8E3A4E', 3) +
  path(
    'M-8 -74Q-8 -66 -15 -60Q-20 -55 -20 -46V-6Q-20 0 -14 0H14Q20 0 20 -6V-46Q20 -55 15 -60Q8 -66 8 -74Z',
    '#2E9E6B',
  ) +
  rect(-20, -40, 40, 22, '#FFF3D1') +
  rect(-14, -56, 5, 52, '#fff', 2.5, { opacity: 0.35 });

export const pictures = {
  recycling: () => picture(32, 32, put(arrows('#12A06A'), 16, 17, { scale: 0.36 })),
  green_dining: () => picture(32, 32, thing('green-salad')),
  green_shopping: () => picture(32, 32, thing('shopping-bags')),

  beverage_plastic_bottles: () => standing(bottle(), 110),
  personal_care_plastic_bottles: () => small('lotion-bottle'),
  aluminium_cans: () => standing(can(), 84),
  beverage_cartons: () => standing(carton(), 92),
  glass_bottles: () => standing(glassBottle(), 104),
  takeaway_containers: () => small('takeout-box'),
};
