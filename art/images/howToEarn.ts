import * as kit from '../../app/kit/look/colours.ts';
import { bearAt, penguinAt, shadow } from '../scenes.ts';
import { path, picture, put, rect, shade, emoji, circle } from '../svg.ts';
import { arrows, bottle, cloud, coin, fountain, sparkle, sun, train } from '../things.ts';
import { lines, widthOf, words } from '../words.ts';

const { FOREST, MUSTARD, MUSTARD_3, MUSTARD_5, WHITE } = kit;

type Pair = [english: string[], chinese: string[]];
type Way = { sign: string; ground: string; title: [english: string, chinese: string]; text: Pair; points: string };

const sign = (name: string) => put(emoji(name), 0, 0, { scale: 1.3, around: [16, 16] });

/** The ways to earn points, the most common first. */
const ways: Way[] = [
  {
    sign: put(arrows('#12A06A'), 0, 0, { scale: 0.5 }),
    ground: kit.TEAL_5,
    title: ['Snap and recycle', '影相回收'],
    text: [
      ['Take a photo of what you', 'put into the recycling bin.'],
      ['把物品放入回收箱前，', '為它們拍照。'],
    ],
    points: '5',
  },
  {
    sign: put(bottle(), 0, 24, { scale: 0.44 }),
    ground: kit.SKY_5,
    title: ['Scan the barcode', '掃描條碼'],
    text: [
      ['Scan bottles, cans and', 'cartons before they go.'],
      ['回收膠樽、鋁罐和紙盒前，', '先掃描條碼。'],
    ],
    points: '5',
  },
  {
    sign: put(fountain(), 0, 25, { scale: 0.38 }),
    ground: kit.SKY_5,
    title: ['Refill your bottle', '自備水樽'],
    text: [
      ['Scan the QR code on', 'the water machine.'],
      ['斟水後掃描', '斟水機上的二維碼。'],
    ],
    points: '5',
  },
  {
    sign: sign('green-salad'),
    ground: kit.MUSTARD_5,
    title: ['Eat green', '素食'],
    text: [
      ['Keep the receipt of your', 'meal and take a photo of it.'],
      ['保留素食餐廳的收據，', '然後拍照。'],
    ],
    points: '20',
  },
  {
    sign: sign('running-shoe'),
    ground: kit.MUSTARD_5,
    title: ['Walk your week', '步行一星期'],
    text: [
      ['Switch on step tracking', 'and walk 15 km a week.'],
      ['開啟步數記錄，', '每星期步行15公里。'],
    ],
    points: '20',
  },
  {
    sign: put(train(), 0, 12, { scale: 0.29 }),
    ground: kit.SKY_5,
    title: ['Take the train', '乘搭鐵路'],
    text: [
      ['Link your Octopus card:', 'your rides count by themselves.'],
      ['連結八達通，', '自動計算你的車程。'],
    ],
    points: '80',
  },
  {
    sign: sign('busts-in-silhouette'),
    ground: kit.SUNSET_5,
    title: ['Bring a friend', '推薦好友'],
    text: [
      ['You both earn points when', 'a friend joins with your code.'],
      ['好友以你的推薦碼加入，', '雙方均可賺分。'],
    ],
    points: '200',
  },
];

const top = 236;

const reward = (points: string, right: number, y: number) => {
  const style = { size: 16, colour: FOREST, align: 'right' } as const;
  const left = right - widthOf(points, 16);
  return (
    words('+', left - 28, y, style) + put(coin(), left - 14, y - 6, { scale: 0.2 }) + words(points, right, y, style)
  );
};

const card = ({ sign: drawing, ground, title, text, points }: Way, language: 0 | 1, y: number, height: number) =>
  rect(16, y + 2, 343, height, '#EFE6CC', 14) +
  rect(16, y, 343, height, WHITE, 14) +
  circle(60, y + height / 2, 32, ground) +
  put(drawing, 60, y + height / 2) +
  words(title[language], 106, y + 28, { size: 16, colour: FOREST, align: 'left', width: 170 }) +
  lines(text[language], 106, y + 50, {
    size: 12.5,
    height: 17,
    colour: kit.PRIMARY_BLACK,
    weight: 'Medium',
    align: 'left',
    width: 180,
  }) +
  reward(points, 345, y + 34);

/** The close button covers the upper right corner. */
const draw = (language: 0 | 1) => {
  const height = [88, 82][language];
  const end = top + ways.length * (height + 12) + 20;
  return picture(
    375,
    end,
    rect(0, 0, 375, end, MUSTARD_5),
    rect(0, 0, 375, 216, shade([MUSTARD, MUSTARD_3])),
    put(sun(22), 326, 124),
    put(cloud(), 58, 126, { scale: 0.6 }),
    path('M0 190Q94 166 188 182T375 174V230H0Z', MUSTARD_5),
    shadow(136, 212, 80),
    shadow(238, 212, 80),
    bearAt(136, 214, { left: 'wave', face: 'laughing' }, 0.42),
    penguinAt(238, 214, { right: 'up', face: 'laughing' }, 0.4),
    put(coin(), 187, 140, { scale: 0.3 }),
    put(sparkle(WHITE), 166, 116, { scale: 1.1 }),
    put(sparkle(WHITE), 212, 122, { scale: 0.8 }),
    words(['How to earn VI Vovavu', '如何賺取LF分'][language], 187.5, 88, { size: 24, colour: FOREST, width: 240 }),
    ...ways.map((way, i) => card(way, language, top + i * (height + 12), height)),
  );
};

export const pictures = { en: () => draw(0), zh: () => draw(1) };
