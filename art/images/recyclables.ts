import * as kit from '../../app/kit/look/colours.ts';
import { circle, picture, put } from '../svg.ts';
import { bottle, can, carton, glassBottle, pump, takeawayBox } from '../things.ts';

// The six materials that earn a reward, each as an icon and as the placeholder for a product without a photo.

type Kind = { draw: string; high: number; ground: string };

const kinds: Record<string, Kind> = {
  beverage_plastic_bottles: { draw: bottle(), high: 110, ground: kit.TEAL_5 },
  personal_care_plastic_bottles: { draw: pump(), high: 92, ground: kit.SUNSET_5 },
  aluminium_cans: { draw: can(), high: 78, ground: kit.MUSTARD_5 },
  beverage_cartons: { draw: carton(), high: 92, ground: kit.MUSTARD_5 },
  glass_bottles: { draw: glassBottle(), high: 112, ground: kit.TEAL_5 },
  takeaway_containers: { draw: takeawayBox(), high: 60, ground: kit.SKY_5 },
};

const alone = ({ draw, high }: Kind) => picture(84, 65, put(draw, 42, 63, { scale: 61 / Math.max(high, 78) }));
const asProduct = ({ draw, high, ground }: Kind) =>
  picture(96, 96, circle(48, 48, 44, ground), put(draw, 48, 80, { scale: 64 / Math.max(high, 78) }));

export const pictures = Object.fromEntries(
  Object.entries(kinds).flatMap(([name, kind]) => [
    [name, () => alone(kind)],
    // Takeaway boxes have no barcode, so they never appear as a product.
    ...(name === 'takeaway_containers' ? [] : [[`product_${name}`, () => asProduct(kind)]]),
  ]),
);
