import { FOREST, MUSTARD, SUNSET, TEAL, WHITE } from '../app/kit/look/colours.ts';
import { bearAt, penguinAt, shadow, stand } from './scenes.ts';
import { circle, path, picture, put, rect, shade, type Picture } from './svg.ts';
import { arrows, bin, bottle, coin, phone, sparkle, train } from './things.ts';
import { lines, widthOf, words } from './words.ts';

// The posters of the campaign with the drinks brand "brisel", in the brand's blue.

export const brandBlue = '#0E6E8C';
const [sky, pale] = ['#59CBE8', '#DFF6FC'];

export const briselBottle = () =>
  bottle(WHITE, '#E4FAFF') + rect(-22, -56, 44, 26, brandBlue) + words('brisel', 0, -39, { size: 12.5, colour: WHITE });

/** The sponsor's stamp. */
const stamp = () =>
  circle(0, 0, 50, brandBlue) +
  circle(0, 0, 42, 'none', { stroke: WHITE, 'stroke-width': 2.5, 'stroke-dasharray': '5 5' }) +
  words('brisel', 0, 7, { size: 22, colour: WHITE });

type Text = { en: string; zh: string };
type Poster = {
  title: Text;
  text: Text;
  /** Draws in a box of 375 x 300, which fills the lower part of the poster. */
  scene: () => string;
  ground?: [string, string];
};

const wrapped = (text: string, size: number, width: number): string[] => {
  const parts = /[\u2e80-\uffef]/.test(text) ? [...text] : text.split(/(?<= )/);
  const rows = [''];
  for (const part of parts) {
    if (widthOf(rows.at(-1) + part, size) > width && !/^[，。！？、]/.test(part)) rows.push('');
    rows[rows.length - 1] += part;
  }
  return rows.map((row) => row.trim());
};

/** The text is at the top, and the scene fills the rest. */
export const posterOf = (
  { title, text, scene, ground = [sky, pale] }: Poster,
  language: 'en' | 'zh',
  height: number,
) => {
  const titles = wrapped(title[language], 29, 320);
  const texts = wrapped(text[language], 16, 310);
  const textTop = 70 + titles.length * 36;
  const sceneTop = Math.max(height - 300, textTop + texts.length * 24 - 30);
  return picture(
    375,
    height,
    rect(0, 0, 375, height, shade(ground)),
    ...[
      [36, 60, 16],
      [340, 120, 26],
      [300, 36, 9],
      [52, 210, 10],
    ].map(([x, y, r]) => circle(x, y, r, WHITE, { opacity: 0.35 })),
    path(
      `M0 ${height - 92}C90 ${height - 116} 150 ${height - 70} 230 ${height - 92}S340 ${height - 104} 375 ${height - 92}V${height}H0Z`,
      '#2FA9CB',
    ),
    put(scene(), 0, sceneTop, {
      scale: (height - sceneTop) / 300,
      around: [187.5 - (187.5 * 300) / (height - sceneTop), 0],
    }),
    lines(titles, 187.5, 62, { size: 29, colour: FOREST, height: 36 }),
    lines(texts, 187.5, textTop + 8, { size: 16, colour: FOREST, weight: 'SemiBold', height: 24 }),
  );
};

const together = () =>
  shadow(188, 262, 300) +
  bearAt(84, 264, { right: 'up', face: 'laughing' }, 0.74) +
  penguinAt(290, 264, { left: 'up', face: 'laughing' }, 0.72) +
  put(briselBottle(), 187, 268, { scale: 1.9 });
const binding = () =>
  put(phone(rect(-40, -84, 80, 168, '#E9FBF1') + put(coin(), 0, -20, { scale: 0.5 })), 110, 150, {
    scale: 1.1,
    turn: -6,
  }) +
  put(phone(rect(-40, -84, 80, 168, pale) + put(stamp(), 0, -20, { scale: 0.56 }), brandBlue), 266, 150, {
    scale: 1.1,
    turn: 6,
  }) +
  put(sparkle(), 188, 70, { scale: 2 });
const doubling = () =>
  put(coin(), 108, 130, { scale: 1.3 }) +
  words('+', 187, 148, { size: 50, colour: FOREST }) +
  put(stamp(), 268, 130, { scale: 1.3 }) +
  penguinAt(188, 290, { left: 'up', right: 'up', face: 'laughing' }, 0.4);
const gifts = () =>
  shadow(188, 250, 260) +
  stand('wrapped-gift', 112, 252, 3.4) +
  put(briselBottle(), 200, 252, { scale: 1.5 }) +
  stand('handbag', 280, 252, 3) +
  put(sparkle(SUNSET), 60, 90, { scale: 1.8 });
const recycling = () =>
  shadow(230, 262, 120) +
  put(bin(), 232, 262, { scale: 1.35 }) +
  bearAt(100, 266, { right: 'hold', face: 'laughing' }, 0.74) +
  put(briselBottle(), 166, 180, { scale: 0.7, turn: 20 });
const million = () =>
  [0, 1, 2, 3, 4]
    .map((i) => put(briselBottle(), 60 + i * 64, 262 - (i === 2 ? 8 : 0), { scale: i === 2 ? 1.7 : 1.25 }))
    .join('') + put(arrows(TEAL), 188, 46, { scale: 0.9 });
const copying = () =>
  rect(60, 60, 255, 130, WHITE, 18) +
  words('LF 000 123', 187, 134, { size: 30, colour: FOREST }) +
  rect(130, 152, 114, 26, sky, 13) +
  penguinAt(300, 282, { left: 'point', face: 'happy' }, 0.42);

const posters: Record<string, [Poster, { en: number; zh: number }]> = {
  overview_phase1_02: [
    {
      title: { en: 'Bind once, earn twice', zh: '一次綁定，雙重獎賞' },
      text: {
        en: 'Bind your KOLV+ account and earn brisel stamps for your green actions.',
        zh: '綁定KOLV+帳戶，綠色行動同時賺取brisel印花。',
      },
      scene: binding,
    },
    { en: 500, zh: 667 },
  ],
  overview_phase1_03: [
    {
      title: { en: 'Points and stamps', zh: '積分加印花' },
      text: {
        en: 'Every 10 points from recycling, rides and steps bring one stamp.',
        zh: '回收、乘車及步行每賺10分，即得1個印花。',
      },
      scene: doubling,
      ground: ['#FDDC76', '#FFF8DF'],
    },
    { en: 667, zh: 500 },
  ],
  overview_phase1_04: [
    {
      title: { en: 'One million bottles', zh: '一百萬個膠樽' },
      text: { en: 'Recycle together and collect a reward at each milestone.', zh: '齊心回收，每過一關都有獎賞。' },
      scene: million,
      ground: ['#9DF2C4', '#E9FBF1'],
    },
    { en: 667, zh: 500 },
  ],
  overview_phase1_05: [
    {
      title: { en: 'Your ID is all you need', zh: '只需你的會員編號' },
      text: { en: 'Copy it below and enter it in KOLV+.', zh: '在下方複製，然後在KOLV+輸入。' },
      scene: copying,
    },
    { en: 375, zh: 375 },
  ],
  overview_phase2_02: [
    {
      title: { en: 'New: green gifts', zh: '全新環保禮品' },
      text: {
        en: 'Stamps now also bring limited green gifts, while stocks last.',
        zh: '印花更可換領限量環保禮品，換完即止。',
      },
      scene: gifts,
    },
    { en: 667, zh: 500 },
  ],
  overview_phase2_03: [
    {
      title: { en: 'Keep going!', zh: '繼續努力！' },
      text: { en: 'Stamps of the first phase stay yours.', zh: '第一階段的印花繼續有效。' },
      scene: doubling,
      ground: ['#FDDC76', '#FFF8DF'],
    },
    { en: 375, zh: 500 },
  ],
  overview_phase2_04: [
    {
      title: { en: 'Nearly a million', zh: '距離一百萬不遠了' },
      text: { en: 'Every bottle counts towards the last milestone.', zh: '每個膠樽都讓我們更接近最後一關。' },
      scene: million,
      ground: ['#9DF2C4', '#E9FBF1'],
    },
    { en: 667, zh: 500 },
  ],
  green_actions: [
    {
      title: { en: 'Recycle, ride, walk', zh: '回收、乘車、步行' },
      text: { en: 'Small steps each day bring points and stamps.', zh: '每日一小步，積分印花齊齊儲。' },
      scene: recycling,
      ground: ['#9DF2C4', '#E9FBF1'],
    },
    { en: 500, zh: 500 },
  ],
  relay_challenge: [
    {
      title: { en: 'Recycle together', zh: '齊心回收' },
      text: { en: 'One bottle from everyone makes a million.', zh: '每人一個樽，合力一百萬。' },
      scene: recycling,
    },
    { en: 500, zh: 500 },
  ],
};

/** The pictures that the mock server serves under /media/brisel/. */
export const remotePosters: Record<string, () => Picture> = Object.fromEntries(
  Object.entries(posters).flatMap(([name, [poster, heights]]) =>
    (['en', 'zh'] as const).map((language) => [
      `brisel/${name}_${language}`,
      () => posterOf(poster, language, heights[language]),
    ]),
  ),
);

export const openingPoster: Poster = {
  title: { en: 'brisel® x Leafora', zh: 'brisel® x Leafora' },
  text: { en: 'Drink, recycle, and earn double rewards!', zh: '暢飲、回收，賺取雙重獎賞！' },
  scene: together,
};

/** The card of a green action, 324 x 183. */
export const actionCard = (text: string, drawing: string, ground: string) =>
  picture(
    324,
    183,
    rect(0, 0, 324, 183, ground),
    circle(228, 96, 84, WHITE, { opacity: 0.5 }),
    lines(wrapped(text, 21, 140), 20, 70, { size: 21, colour: FOREST, align: 'left', height: 28 }),
    drawing,
  );
export const actionDrawings = {
  barcode: put(
    phone(
      rect(-40, -84, 80, 168, pale) +
        [-22, -15, -10, -3, 3, 8, 16, 21].map((x, i) => rect(x, -26, i % 3 ? 3 : 5, 50, FOREST)).join(''),
    ),
    232,
    96,
    { scale: 0.84 },
  ),
  photoTaking: put(phone(rect(-40, -84, 80, 168, pale) + put(briselBottle(), 0, 40, { scale: 0.74 })), 232, 96, {
    scale: 0.84,
  }),
  tramexRides: put(train(), 226, 134, { scale: 0.88 }),
  steps: penguinAt(232, 172, { right: 'up', face: 'laughing' }, 0.62) + put(sparkle(MUSTARD), 296, 40, { scale: 1.4 }),
};
