import { MUSTARD } from '../../app/kit/look/colours.ts';
import { icon, picture } from '../svg.ts';

export const pictures = {
  caution: () => picture(24, 24, icon('circle-alert', MUSTARD)),
};
