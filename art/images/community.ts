import { FOREST, LIGHT_GREY_BF, TEAL } from '../../app/kit/look/colours.ts';
import { circle, icon, lineIcon, picture } from '../svg.ts';

export const pictures = {
  community: () => lineIcon('users-round', 28, FOREST),

  // Choosing messages
  selected: () => picture(24, 24, circle(12, 12, 10, TEAL), icon('circle-check', FOREST, 2)),
  unselected: () => lineIcon('circle', 24, LIGHT_GREY_BF),
};
