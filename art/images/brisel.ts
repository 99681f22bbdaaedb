import { FOREST, GREY_FOR_LINE, MUSTARD_5, SKY_5, TEAL, TEAL_5, WHITE } from '../../app/kit/look/colours.ts';
import { actionCard, actionDrawings, brandBlue, briselBottle, openingPoster, posterOf } from '../brisel.ts';
import { shadow } from '../scenes.ts';
import { circle, ellipse, icon, lineIcon, path, picture, put, type Picture } from '../svg.ts';
import { bin, coin } from '../things.ts';
import { words } from '../words.ts';

const actions = {
  barcode: ['Scan a barcode', '掃瞄條碼', SKY_5],
  photoTaking: ['Take a photo', '拍照回收', TEAL_5],
  tramexRides: ['Take the train', '乘搭鐵路', MUSTARD_5],
  steps: ['Walk more', '多走幾步', TEAL_5],
} as const;

const mark = (ground: string, name: string, colour: string) =>
  picture(20, 20, circle(10, 10, 10, ground), put(icon(name, colour, 3), 4, 4, { scale: 0.5 }));
const filmButton = (sign: string) => picture(56, 56, circle(28, 28, 27, '#000', { opacity: 0.5 }), sign);

export const pictures: Record<string, () => Picture> = {
  overview_phase1_01_en: () => posterOf(openingPoster, 'en', 500),
  overview_phase1_01_zh: () => posterOf(openingPoster, 'zh', 500),
  logo: () => picture(112, 32, words('brisel® x Leafora', 56, 21, { size: 13, colour: brandBlue, width: 110 })),
  brand: () =>
    picture(
      108,
      108,
      circle(54, 54, 54, WHITE),
      circle(54, 54, 49, brandBlue),
      words('brisel', 54, 62, { size: 25, colour: WHITE }),
    ),
  recycleOne: () =>
    picture(
      180,
      120,
      ellipse(90, 64, 84, 54, TEAL_5),
      shadow(112, 112, 70),
      put(bin(), 116, 112, { scale: 0.8 }),
      put(briselBottle(), 52, 96, { scale: 0.72, turn: 16 }),
    ),
  carbonCouponPointIcon_disabled: () => picture(28, 28, put(coin(true), 14, 14, { scale: 0.27 })),
  help: () => lineIcon('circle-question-mark', 18, FOREST),
  lock: () => lineIcon('lock', 24, '#9A9A9A'),
  check: () => lineIcon('check', 16, FOREST, 3),
  done: () => mark(TEAL, 'check', FOREST),
  notDone: () => mark(GREY_FOR_LINE, 'check', WHITE),
  chevron_up: () => lineIcon('chevron-up', 24, FOREST),
  chevron_down: () => lineIcon('chevron-down', 24, FOREST),
  play: () => filmButton(path('M22 17L42 28L22 39Z', WHITE)),
  pause: () => filmButton(path('M20 18H26V38H20ZM31 18H37V38H31Z', WHITE)),
  ...Object.fromEntries(
    Object.entries(actions).flatMap(([name, [english, chinese, ground]]) => {
      const drawing = actionDrawings[name as keyof typeof actions];
      return [
        [`${name}_en`, () => actionCard(english, drawing, ground)],
        [`${name}_zh`, () => actionCard(chinese, drawing, ground)],
      ];
    }),
  ),
};
