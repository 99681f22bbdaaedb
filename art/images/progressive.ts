import { FOREST, LIGHT_GREY_BF, TEAL, WHITE } from '../../app/kit/look/colours.ts';
import { line, picture, rect } from '../svg.ts';

export const pictures = {
  check: () => picture(24, 24, rect(3, 3, 18, 18, FOREST, 5), line('M8 12.400l2.900 2.900L16.200 9.400', TEAL, 2.2)),
  unCheck: () => picture(24, 24, rect(4, 4, 16, 16, WHITE, 4, { stroke: LIGHT_GREY_BF, 'stroke-width': 2 })),
};
