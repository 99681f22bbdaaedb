import { DESCRIPTION_GREY_THIRD, FOREST, TEAL } from '../../app/kit/look/colours.ts';
import { icon, path, picture, put } from '../svg.ts';

/** The icon of a tab. With `inside`, it is that of the selected tab: dark, and with this shape filled. */
const tab = (name: string, inside?: string) =>
  picture(26, 26, put(path(inside ?? '', TEAL) + icon(name, inside ? FOREST : DESCRIPTION_GREY_THIRD), 1, 1));

const insides = {
  house: 'M3 10a2 2 0 0 1 .709-1.528l7-6a2 2 0 0 1 2.582 0l7 6A2 2 0 0 1 21 10v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z',
  compass: 'M12 2a10 10 0 1 0 0 20a10 10 0 1 0 0-20z',
  gift: 'M3 8h18v4h-2v9H5v-9H3z',
  'circle-user-round': 'M12 2a10 10 0 1 0 0 20a10 10 0 1 0 0-20z',
};

export const pictures = {
  home: () => tab('house'),
  homeH: () => tab('house', insides.house),
  discover: () => tab('compass'),
  discoverH: () => tab('compass', insides.compass),
  rewards: () => tab('gift'),
  rewardsH: () => tab('gift', insides.gift),
  profile: () => tab('circle-user-round'),
  profileH: () => tab('circle-user-round', insides['circle-user-round']),
};
