import * as kit from '../../app/kit/look/colours.ts';
import { bear, heart, penguin, type Pose } from '../mascots.ts';
import { circle, ellipse, icon, line, lineIcon, path, picture, put, rect, emoji } from '../svg.ts';
import { landscape, shadow } from '../scenes.ts';
import { cloud, leaf, sparkle, tree } from '../things.ts';

const { FOREST, MUSTARD, SUNSET, TEAL, WHITE } = kit;

/** The logo of a social network on a disc. */
const socialLogo = (name: string) =>
  picture(40, 40, circle(20, 20, 20, kit.TEAL_5), put(icon(name, FOREST), 9, 9, { scale: 22 / 24 }));

/** The picture of the rating prompt. A caption covers its upper part, so the mascots are in the lower part. */
const rating = (bearPose: Pose, penguinPose: Pose, ground: string, ...more: string[]) =>
  picture(
    300,
    200,
    ellipse(150, 128, 142, 70, ground),
    put(cloud(), 40, 104, { scale: 0.4 }),
    put(cloud(), 256, 92, { scale: 0.34 }),
    shadow(108, 188, 84),
    shadow(194, 188, 84),
    put(bear(bearPose), 56, 68, { scale: 0.51 }),
    put(penguin(penguinPose), 145, 74, { scale: 0.485 }),
    ...more,
  );

export const pictures = {
  // Rows and fields
  arrow_next: () => lineIcon('chevron-right', 24, FOREST),
  handle: () => picture(24, 24, circle(12, 12, 12, WHITE)),
  fieldReqireIcon: () => picture(8, 8, line('M4 0.9V7.1M1.3 2.45L6.7 5.55M6.7 2.45L1.3 5.55', SUNSET, 1.3)),
  passwordVisible: () => lineIcon('eye', 24, kit.DESCRIPTION_GREY),
  passwordInvisible: () => lineIcon('eye-off', 24, kit.DESCRIPTION_GREY),
  email_copied_icon: () => lineIcon('copy-check', 24, WHITE),

  // The profile tab
  profileHeader: () =>
    picture(
      375,
      250,
      landscape(375, 250, 0.52, ['#CFEBFF', '#FFF8DF']),
      put(tree(), 30, 206, { scale: 0.7 }),
      put(tree('#12A06A', '#0C8054'), 82, 214, { scale: 0.5 }),
    ),
  profileBear: () => picture(100, 120, put(bear({ left: 'wave', face: 'laughing' }), 0, 0, { scale: 0.5 })),
  profilePenguin: () => picture(100, 122, put(penguin({ left: 'none' }), 0, 4, { scale: 0.49 })),
  profilePenguinHand: () =>
    picture(
      34,
      26,
      path('M23 1Q30 -1 32 5Q32 11 24 16Q18 22 11 24Q3 25 2 18Q2 12 11 7Q17 3 23 1Z', kit.DARK_CYAN),
      path('M8 21Q5 18 8 14M14 21.5Q11 18 14 13', 'none', {
        stroke: '#05566A',
        'stroke-width': 1.6,
        'stroke-linecap': 'round',
      }),
    ),
  mediaLinkFB: () => socialLogo('facebook'),
  mediaLinkIG: () => socialLogo('instagram'),
  mediaLinkLI: () => socialLogo('linkedin'),
  mediaLinkYT: () => socialLogo('youtube'),

  // Support, and the prompts before deleting the account or leaving a form
  support_logo: () =>
    picture(
      240,
      200,
      ellipse(120, 108, 112, 82, kit.TEAL_5),
      put(cloud(), 40, 66, { scale: 0.42 }),
      shadow(104, 190, 110),
      put(penguin({ right: 'wave', face: 'laughing' }), 36, 46, { scale: 0.6 }),
      // The penguin's headset
      line('M60 92Q60 47 96 47T132 92', FOREST, 5),
      rect(53, 84, 13, 24, FOREST, 6),
      rect(126, 84, 13, 24, FOREST, 6),
      line('M60 108Q62 122 80 118', FOREST, 3.2),
      circle(82, 117.5, 4, SUNSET),
      path('M160 38H214Q224 38 224 48V76Q224 86 214 86H184L168 99V86H160Q150 86 150 76V48Q150 38 160 38Z', WHITE),
      ...[172, 187, 202].map((x, i) => circle(x, 62, 4.6, [TEAL, MUSTARD, SUNSET][i])),
    ),
  DeleteAccountPopup: () =>
    picture(
      100,
      135,
      circle(50, 70, 48, kit.SKY_5),
      shadow(50, 130, 74),
      put(bear({ face: 'sad', left: 'hold', right: 'hold' }), 5, 30, { scale: 0.44 }),
      put(leaf(TEAL), 50, 114, { scale: 0.5, turn: 14 }),
      put(path('M0 -7Q6 1 0 5Q-6 1 0 -7Z', kit.SKY), 33, 74),
    ),
  leave_form: () =>
    picture(
      100,
      135,
      circle(50, 70, 48, kit.MUSTARD_5),
      shadow(50, 130, 74),
      put(penguin({ face: 'surprised', left: 'cheek' }), 9, 32, { scale: 0.41 }),
      put(emoji('memo'), 62, 84, { scale: 1.1, turn: 8 }),
    ),

  // The rating prompt
  NpsSvg: () => rating({ face: 'happy', left: 'cheek' }, { face: 'happy', right: 'wave' }, kit.TEAL_5),
  Nps0to4Svg: () => rating({ face: 'sad' }, { face: 'sad', left: 'hold', right: 'hold' }, kit.SKY_5),
  Nps5To7Svg: () => rating({ face: 'happy' }, { face: 'happy', left: 'hip' }, kit.MUSTARD_5),
  Nps8to10Svg: () =>
    rating(
      { face: 'laughing', left: 'up', right: 'up' },
      { face: 'laughing', left: 'up', right: 'up' },
      kit.SUNSET_5,
      put(heart(), 151, 84, { scale: 1.3 }),
      put(heart(MUSTARD), 40, 120, { scale: 0.8 }),
      put(heart(MUSTARD), 262, 122, { scale: 0.8 }),
      put(sparkle(), 230, 76),
    ),
  NpsFeedbackSvg: () =>
    rating(
      { face: 'happy', right: 'hold', left: 'hold' },
      { face: 'happy', left: 'point' },
      kit.TEAL_5,
      put(emoji('memo'), 88, 132, { scale: 1.25 }),
    ),
  NpsRedSvg: () => picture(40, 40, put(heart(), 20, 21.5, { scale: 1.75 })),
  NpsGreySvg: () => picture(40, 40, put(heart(kit.DOT_GREY), 20, 21.5, { scale: 1.75 })),
  rating_prompt_close_button: () => lineIcon('x', 24, FOREST),
};
