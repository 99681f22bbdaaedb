import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { bearAt, penguinAt, shadow, stand } from '../scenes.ts';
import { circle, icon, line, lineIcon, path, picture, put, rect, emoji } from '../svg.ts';
import { arrows, bin, bottle, can, coin, leaf, phone, sparkle } from '../things.ts';
import { words } from '../words.ts';

const { FOREST, MUSTARD, SUNSET, TEAL, WHITE } = kit;

const small = (name: string) => picture(32, 32, emoji(name));

/** The tick of a completed mission. It has the colours of the selected tab's icon. */
const tick = () => circle(12, 12, 10, TEAL) + icon('circle-check', FOREST, 2.2);

/** The background of a group mission. Text covers the left and the lower part, so it is drawn at the upper right. */
const groupPicture = (disc: string, ...shapes: string[]) => picture(187, 187, circle(120, 66, 74, disc), ...shapes);

const anchor = (...shapes: string[]) => picture(76, 68, ...shapes);

const referral = (title: string, line: string) =>
  picture(
    343,
    80,
    rect(0, 0, 343, 80, MUSTARD),
    path('M0 80V50Q80 24 170 44T343 30V80Z', kit.MUSTARD_2),
    put(coin(), 216, 22, { scale: 0.18 }),
    put(bear({ right: 'wave', face: 'laughing' }), 228, 6, { scale: 0.38 }),
    put(penguin({ left: 'wave', face: 'laughing' }), 282, 10, { scale: 0.36 }),
    words(title, 16, 36, { size: 16, colour: FOREST, align: 'left', width: 192 }),
    words(line, 16, 56, { size: 12, colour: FOREST, align: 'left', weight: 'Medium', width: 200 }),
  );

export const pictures = {
  // The icons of basic missions
  new: () => small('clipboard'),
  read: () => small('open-book'),
  readTips: () => small('light-bulb'),
  steps: () => small('running-shoe'),
  link_octopus: () => small('credit-card'),
  earn: () => picture(32, 32, put(coin(), 16, 16, { scale: 0.3 })),
  facebook: () => small('thumbs-up'),
  view: () => small('trophy'),
  location: () => small('round-pushpin'),

  // Activities that missions count, in addition to those in myAchievements.ts
  general: () => small('seedling'),
  plant_milk: () => small('glass-of-milk'),

  groupMissionRecycling: () =>
    groupPicture(
      kit.MUSTARD_3,
      shadow(128, 112, 86),
      put(bin(), 118, 112, { scale: 0.82 }),
      put(penguin({ left: 'up', face: 'laughing' }), 128, 40, { scale: 0.31 }),
      put(bottle(), 76, 58, { scale: 0.4, turn: -22 }),
      put(can(), 70, 112, { scale: 0.42 }),
    ),
  groupMissionGreenDining: () =>
    groupPicture(
      kit.TEAL_4,
      put(bear({ left: 'hold', right: 'hold', face: 'laughing' }), 70, 8, { scale: 0.44 }),
      stand('green-salad', 114, 106, 1.7),
    ),
  groupMissionGreenShopping: () =>
    groupPicture(
      '#C3E0FF',
      penguinAt(142, 112, { left: 'wave', face: 'laughing' }, 0.42),
      shadow(88, 111, 54),
      stand('shopping-bags', 88, 114, 1.8),
      put(sparkle(), 74, 36),
    ),
  groupMissionPlantMilk: () =>
    groupPicture(
      '#B5D0D8',
      bearAt(142, 112, { left: 'point', face: 'happy', scarf: MUSTARD }, 0.42),
      shadow(82, 111, 44),
      stand('glass-of-milk', 82, 114, 1.7),
      put(leaf('#12C980'), 64, 60, { scale: 0.34, turn: -30 }),
    ),
  groupMissionGeneral: () =>
    groupPicture(
      '#BCD0C8',
      bearAt(102, 112, { right: 'up', face: 'laughing' }, 0.38),
      penguinAt(150, 112, { left: 'up', face: 'laughing' }, 0.37),
      put(sparkle(), 126, 22, { scale: 1.2 }),
      put(sparkle(TEAL), 64, 44),
    ),

  completedMission: () => picture(24, 24, tick()),
  missionUncompleted: () => lineIcon('circle-dashed', 24, kit.DESCRIPTION_GREY, 2.4),
  comingSoon: () =>
    picture(
      96,
      96,
      circle(48, 48, 46, '#2C8299'),
      put(emoji('wrapped-gift'), 16, 14, { scale: 2 }),
      words('?', 48, 66, { size: 26, colour: WHITE }),
      put(sparkle(), 82, 18, { scale: 1.1 }),
      put(sparkle(TEAL), 12, 30, { scale: 0.8 }),
    ),

  // The mission page
  missionListHeader: () =>
    picture(
      205,
      270,
      circle(112, 100, 92, '#0B5A3E'),
      put(sparkle(), 22, 52),
      put(sparkle(TEAL), 186, 30, { scale: 0.8 }),
      put(coin(), 40, 92, { scale: 0.22 }),
      put(coin(), 184, 96, { scale: 0.18 }),
      put(bear({ left: 'up', right: 'hip', face: 'laughing' }), 52, 16, { scale: 0.62 }),
      line('M70 66V10', '#D79A63', 4),
      path('M69 9H36L44 20L36 31H69Z', SUNSET),
    ),
  scrollToTop: () => lineIcon('arrow-up', 22, FOREST, 2.2),
  ongoing: () =>
    picture(24, 24, circle(12, 12, 10, MUSTARD), put(icon('hourglass', FOREST, 2.8), 5.5, 5.5, { scale: 0.54 })),
  completed: () => picture(24, 24, tick()),
  groupMissionAnchor: () =>
    anchor(
      put(bear({ face: 'laughing' }), -1, 17, { scale: 0.25 }),
      put(penguin({ face: 'laughing' }), 31, 18, { scale: 0.24 }),
    ),
  greenUpAnchor: () =>
    anchor(
      rect(12, 46, 15, 30, '#9FFBC9', 4),
      rect(30, 34, 15, 40, '#2FC98C', 4),
      rect(48, 20, 15, 54, '#12A06A', 4),
      put(leaf('#12C980'), 56, 22, { scale: 0.3 }),
    ),
  aceTheBasicsAnchor: () => anchor(put(emoji('clipboard'), 15, 10, { scale: 1.45 })),
  exploreMoreAnchor: () => anchor(put(emoji('compass'), 15, 11, { scale: 1.42 })),

  enFriendsReferral: () => referral('Go green with a friend', 'You both earn VI Vovavu'),
  zhFriendsReferral: () => referral('邀請好友，一起減碳', '你和好友同賺LF分'),

  referralHeader: () =>
    picture(
      375,
      256,
      rect(0, 0, 375, 256, MUSTARD),
      circle(270, 152, 118, kit.MUSTARD_2),
      path('M0 256V212Q94 182 196 202T375 190V256Z', kit.MUSTARD_3),
      put(coin(), 140, 190, { scale: 0.3 }),
      put(coin(), 352, 60, { scale: 0.22 }),
      put(sparkle(WHITE), 106, 168, { scale: 1.2 }),
      put(sparkle(WHITE), 338, 108),
      bearAt(232, 234, { right: 'hold', face: 'laughing' }, 0.62),
      penguinAt(314, 236, { left: 'wave', face: 'laughing' }, 0.58),
      put(phone(rect(-40, -84, 80, 168, kit.TEAL_5) + put(arrows('#12A06A'), 0, 0, { scale: 0.7 })), 262, 198, {
        scale: 0.26,
        turn: 8,
      }),
    ),
};
