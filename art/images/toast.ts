import { MUSTARD, TEAL } from '../../app/kit/look/colours.ts';
import { icon, picture } from '../svg.ts';

export const pictures = {
  tick: () => picture(24, 24, icon('circle-check', TEAL)),
  caution: () => picture(24, 24, icon('circle-alert', MUSTARD)),
};
