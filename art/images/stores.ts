import { DESCRIPTION_GREY, FOREST, GREY_FOR_LINE, LIGHT_GREY_BF, TEAL, WHITE } from '../../app/kit/look/colours.ts';
import { circle, line, lineIcon, picture } from '../svg.ts';

const ring = { stroke: LIGHT_GREY_BF, 'stroke-width': 2 };

export const pictures = {
  checkOn: () => picture(24, 24, circle(12, 12, 10, FOREST), line('M7.5 12.3l3 3L16.5 9.2', TEAL, 2.2)),
  checkOff: () => picture(24, 24, circle(12, 12, 9, WHITE, ring)),
  checkDisable: () => picture(24, 24, circle(12, 12, 10, GREY_FOR_LINE)),
  pin: () => lineIcon('map-pin', 16, DESCRIPTION_GREY),
};
