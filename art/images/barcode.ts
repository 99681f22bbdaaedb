import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { shadow } from '../scenes.ts';
import { circle, ellipse, icon, lineIcon, picture, put, rect, emoji } from '../svg.ts';
import { bin, coin, sparkle } from '../things.ts';
import { bars, scannedBottle } from './scanner.ts';

const { FOREST, MUSTARD, WHITE } = kit;

const prompt = (ground: string, ...drawing: string[]) => picture(180, 130, ellipse(90, 70, 84, 56, ground), ...drawing);

/** A label with a barcode, centred on 0, 0. */
const label = (ground = WHITE) =>
  rect(-30, -24, 60, 48, ground, 6) +
  put(bars(13), -23, -16, { scale: 1.9 }) +
  rect(-18, 13, 36, 4, kit.GREY_FOR_LINE, 2);

/** The button for the torch, which is shown over the camera's picture. */
const torch = (ground: string, colour: string, name: string) =>
  picture(48, 48, circle(24, 24, 24, ground), put(icon(name, colour), 12, 12));

export const pictures = {
  // Prompts
  scanner_popup: () =>
    prompt(
      kit.TEAL_5,
      shadow(54, 122, 60),
      shadow(126, 122, 50),
      put(penguin({ right: 'point', face: 'surprised' }), 14, 30, { scale: 0.385 }),
      put(scannedBottle(0, 0, 0.66), 128, 122, { scale: 1.2 }),
    ),
  scanning_duplicated_v2: () =>
    prompt(
      kit.MUSTARD_5,
      shadow(56, 122, 66),
      put(bear({ right: 'point' }), 12, 26, { scale: 0.4 }),
      put(label(), 128, 74),
      put(emoji('magnifying-glass-tilted-left'), 116, 66, { scale: 1.7 }),
      put(sparkle(MUSTARD), 158, 36, { scale: 0.8 }),
    ),

  // Two ways to submit a new barcode
  scanner_new_barcode_no_reward: () => picture(120, 84, put(label(kit.MUSTARD_5), 60, 42, { scale: 1.2, turn: -4 })),
  scanner_new_barcode_reward: () =>
    picture(
      120,
      84,
      put(bin(), 28, 82, { scale: 0.5 }),
      put(scannedBottle(0, 0, 0.66), 82, 80, { scale: 0.9 }),
      put(coin(), 107, 14, { scale: 0.24 }),
    ),

  // The placeholder for a brand without a picture
  default_barcode_brand_image: () =>
    picture(
      106,
      106,
      circle(53, 53, 53, kit.FOREST_5),
      circle(53, 53, 47, kit.TEAL_5),
      put(icon('store', FOREST, 1.6), 27, 27, { scale: 2.17 }),
    ),

  torchOff: () => torch(WHITE, FOREST, 'flashlight'),
  torchOn: () => torch(MUSTARD, FOREST, 'flashlight'),

  plus: () => lineIcon('plus', 24, FOREST, 2.4),
  minus: () => lineIcon('minus', 24, FOREST, 2.4),
  trash: () => lineIcon('trash-2', 24, FOREST),
  trashWhite: () => lineIcon('trash-2', 24, WHITE),
  camera: () => lineIcon('camera', 32, FOREST, 1.8),
};
