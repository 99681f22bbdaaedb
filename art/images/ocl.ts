import { FOREST } from '../../app/kit/look/colours.ts';
import { icon, picture, put } from '../svg.ts';

export const pictures = {
  /** A card that is held against a reader. The app may show a red dot on the upper right corner. */
  link_octopus: () =>
    picture(
      24,
      24,
      put(icon('credit-card', FOREST, 2.5), 2.6, 6.5, { scale: 0.78 }),
      put(icon('nfc', FOREST, 3), 4.5, -0.5, { scale: 0.42 }),
    ),
};
