import { FOREST, GREY_FOR_LINE, LIGHT_GREY_BF, TEAL, WHITE } from '../../app/kit/look/colours.ts';
import { circle, icon, picture, put } from '../svg.ts';

const round = (size: number, name: string, ground: string, colour: string) =>
  picture(
    size,
    size,
    circle(size / 2, size / 2, size / 2, ground),
    put(icon(name, colour, 2.4), size / 2 - 12, size / 2 - 12),
  );

export const pictures = {
  next: () => round(52, 'arrow-right', FOREST, TEAL),
  nextDisabled: () => round(52, 'arrow-right', GREY_FOR_LINE, WHITE),
  minus: () => round(36, 'minus', FOREST, TEAL),
  minusDisabled: () => round(36, 'minus', GREY_FOR_LINE, LIGHT_GREY_BF),
  plus: () => round(36, 'plus', FOREST, TEAL),
  plusDisabled: () => round(36, 'plus', GREY_FOR_LINE, LIGHT_GREY_BF),
};
