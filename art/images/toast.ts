import { MUSTARD } from '../../app/components/base/colours.ts';
import { icon, picture } from '../svg.ts';

export const pictures = {
  caution: () => picture(24, 24, icon('circle-alert', MUSTARD)),
};
