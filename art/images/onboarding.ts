import * as kit from '../../app/kit/look/colours.ts';
import { heart } from '../mascots.ts';
import { bearAt, penguinAt, shadow, stand } from '../scenes.ts';
import { circle, cut, ellipse, icon, path, picture, put, rect, shade, emoji, type Picture } from '../svg.ts';
import * as things from '../things.ts';
import { lines, words } from '../words.ts';

const { FOREST, MUSTARD, SUNSET, TEAL, WHITE } = kit;
const { bin, bottle, can, carton, cloud, coin, coupon, leaf, sparkle, tree } = things;

type Pair = [english: string[], chinese: string[]];
type Slide = { title: Pair; text: Pair; sky: string[]; ground: string; scene: string };

/** The ground at the front of a scene. It is wider than the page, because a short screen shows the scene smaller. */
const foreground = (colour: string) => path('M-60 -30C60 -62 170 -54 230 -40S350 -28 435 -46V60H-60Z', colour);

// --- the onboarding: four slides, each for long and for short screens ---

/**
 * Page dots and buttons cover the lowest 165 points, so only light ground is drawn there. A scene is 375 wide, and its
 * figures stand on y = 0.
 */
const slides: Slide[] = [
  {
    title: [
      ['Welcome to', 'Leafora'],
      ['歡迎來到', 'Leafora'],
    ],
    text: [
      ['Small green steps,', 'taken together.'],
      ['每人踏出一小步，', '齊齊實踐綠色生活。'],
    ],
    sky: ['#BFE6FF', '#EAF8FF', '#FFF8DF'],
    ground: '#C9F8DD',
    scene:
      put(things.sun(40), 300, -292) +
      put(cloud(), 66, -300, { scale: 0.8 }) +
      put(cloud(), 214, -330, { scale: 0.5 }) +
      put(things.skyline(500, '#A9DCEB', '#E4F6FF'), -60, -90, { scale: 1.15 }) +
      path('M-60 -80C40 -140 130 -130 190 -104S330 -90 435 -124V20H-60Z', '#7DE3AF') +
      put(tree(), 36, -70, { scale: 1.1 }) +
      put(things.fir(), 344, -76) +
      foreground('#C9F8DD') +
      bearAt(116, 4, { left: 'wave', face: 'laughing' }, 0.98) +
      penguinAt(268, 4, { right: 'wave' }, 0.93) +
      put(leaf(TEAL), 60, -236, { scale: 0.42, turn: 40 }) +
      put(leaf(MUSTARD), 186, -262, { scale: 0.36, turn: -30 }) +
      put(leaf(SUNSET), 330, -214, { scale: 0.4, turn: 24 }),
  },
  {
    title: [
      ['Every green', 'action counts'],
      ['每個減碳行為', '都算數'],
    ],
    text: [
      ['Recycle, refill, dine green,', 'walk and ride.'],
      ['回收、斟水、素食、', '步行、乘車，樣樣得。'],
    ],
    sky: ['#CFF7E0', '#F3FFF8'],
    ground: '#BFF3D5',
    scene:
      circle(187.5, -150, 172, WHITE, { opacity: 0.65 }) +
      foreground('#BFF3D5') +
      shadow(262, 2, 120) +
      put(bin(), 262, 4, { scale: 1.36 }) +
      bearAt(128, 6, { left: 'hip', right: 'up', face: 'laughing' }, 1.02) +
      put(bottle(), 232, -192, { scale: 0.72, turn: 26 }) +
      put(can(), 334, 8, { scale: 0.72 }) +
      put(carton(), 40, 12, { scale: 0.7 }) +
      [
        ['droplet', 52, -250],
        ['green-salad', 120, -304],
        ['running-shoe', 200, -322],
        ['high-speed-train', 280, -296],
        ['shopping-bags', 332, -232],
      ]
        .map(
          ([name, x, y]) =>
            circle(+x, +y, 29, WHITE) +
            circle(+x, +y, 25, kit.MUSTARD_5) +
            put(emoji(`${name}`), +x, +y, { scale: 1.05, around: [16, 16] }),
        )
        .join(''),
  },
  {
    title: [
      ['Earn VI Vovavu,', 'enjoy rewards'],
      ['賺取LF分，', '換領獎賞'],
    ],
    text: [
      ['Coupons for coffee, lunch', 'and a lot more.'],
      ['咖啡、午餐、', '更多優惠等着你。'],
    ],
    sky: ['#FFE99E', '#FFF8DF'],
    ground: '#FFF1C4',
    scene:
      Array.from({ length: 9 }, (_, i) =>
        put(path('M0 0L-80 -900H80Z', WHITE, { opacity: 0.4 }), 187.5, -110, { turn: (i - 4) * 26 }),
      ).join('') +
      put(things.confetti(375, 200, 30), 0, -350) +
      foreground('#FFF1C4') +
      put(coupon(), 78, -252, { turn: -14, scale: 1.05 }) +
      put(coupon('#12C980', put(emoji('hot-beverage'), 22, 0, { around: [16, 16], scale: 1.15 })), 298, -250, {
        turn: 12,
        scale: 1.05,
      }) +
      put(coin(), 187.5, -290, { scale: 0.86 }) +
      put(coin(), 136, -318, { scale: 0.4 }) +
      put(coin(), 246, -324, { scale: 0.46 }) +
      bearAt(92, 6, { left: 'wave', face: 'laughing' }, 0.9) +
      penguinAt(286, 6, { right: 'wave', face: 'laughing' }, 0.86) +
      stand('wrapped-gift', 188, 14, 3.6),
  },
  {
    title: [
      ['See the carbon', 'you save'],
      ['見證你的', '減碳成果'],
    ],
    text: [
      ['Join in and make', 'Hong Kong greener.'],
      ['立即加入，', '讓香港更綠。'],
    ],
    sky: ['#CFE4FF', '#F1F8FF'],
    ground: '#CBEFE0',
    scene:
      put(cloud(), 70, -296, { scale: 0.8 }) +
      put(cloud(), 322, -270, { scale: 0.6 }) +
      foreground('#CBEFE0') +
      planet(187.5, -146) +
      bearAt(76, 8, { right: 'up', face: 'laughing' }, 0.8) +
      penguinAt(300, 8, { left: 'up', face: 'laughing' }, 0.77) +
      put(heart(), 187.5, -316, { scale: 2 }) +
      put(sparkle(), 128, -300, { scale: 1.6 }) +
      put(sparkle(TEAL), 262, -306, { scale: 1.2 }),
  },
];

/** The earth with trees on it, 210 across. */
function planet(x: number, y: number) {
  const land =
    path(
      'M-104 -30C-80 -84 -30 -96 0 -84C26 -74 6 -50 -16 -42C-34 -34 -30 -12 -50 -4C-72 4 -96 0 -104 -30Z',
      '#2FC98C',
    ) +
    path('M24 -10C50 -34 96 -30 110 -4C110 40 76 70 52 64C34 58 44 34 30 22C18 12 10 4 24 -10Z', '#2FC98C') +
    path('M-60 40C-40 26 -10 40 -12 60C-16 84 -44 92 -62 82C-80 70 -78 52 -60 40Z', '#2FC98C');
  return (
    put(tree(), x - 56, y - 82, { scale: 0.5, turn: -34 }) +
    put(things.fir(), x - 12, y - 100, { scale: 0.5, turn: -6 }) +
    put(tree('#12A06A', '#0C8054'), x + 40, y - 92, { scale: 0.56, turn: 24 }) +
    put(
      circle(0, 0, 105, '#6AC5EA') +
        cut(circle(0, 0, 105, '#000'), land + ellipse(-30, -40, 130, 130, WHITE, { opacity: 0.1 })),
      x,
      y,
    )
  );
}

const draw = ({ title, text, sky, ground, scene }: Slide, language: 0 | 1, height: number) => {
  const isShort = height < 700;
  // The scene stands above the buttons, even on a phone with a large safe area at the bottom.
  const floor = height - (isShort ? 196 : 238);
  const top = isShort ? 74 : 118;
  return picture(
    375,
    height,
    rect(0, 0, 375, height, shade(sky)),
    rect(0, floor + 40, 375, height - floor - 40, ground),
    put(scene, isShort ? 187.5 : 0, floor, isShort ? { scale: 0.84, around: [187.5, 0] } : {}),
    lines(title[language], 187.5, top, {
      size: isShort ? 28 : 32,
      height: isShort ? 35 : 40,
      colour: FOREST,
      width: 335,
    }),
    lines(text[language], 187.5, top + (isShort ? 66 : 78), {
      size: 16,
      height: 23,
      colour: FOREST,
      weight: 'Medium',
      width: 335,
    }),
  );
};

/** The height of the slides for long screens, and of the `_small` ones for short screens. */
const heights = { '': 812, _small: (375 * 71) / 40 };
const carousel = Object.fromEntries(
  slides.flatMap((slide, i) =>
    Object.entries(heights).flatMap(([size, height]) =>
      (['en', 'zh'] as const).map((name, language) => [
        `slide_${i + 1}_${name}${size}`,
        () => draw(slide, language as 0 | 1, height),
      ]),
    ),
  ),
);

// --- what the carbon figures mean: two pages, each for regular and for tall screens ---

type Row = { sign: string; ground: string; title: [string, string]; text: Pair };
const rows: Row[][] = [
  [
    {
      sign: put(things.arrows('#12A06A'), 0, 0, { scale: 0.5 }),
      ground: kit.TEAL_5,
      title: ['Recycle', '回收'],
      text: [
        ['Old things take the place', 'of new raw materials.'],
        ['以回收物代替新原料，', '減少開採和製造。'],
      ],
    },
    {
      sign: put(things.train(), 0, 12, { scale: 0.29 }),
      ground: kit.SKY_5,
      title: ['Walk and ride', '步行和乘車'],
      text: [
        ['Fewer cars on the road,', 'less fuel burnt.'],
        ['路上少一架私家車，', '就少一份排放。'],
      ],
    },
    {
      sign: put(emoji('green-salad'), 0, 0, { scale: 1.2, around: [16, 16] }),
      ground: kit.MUSTARD_5,
      title: ['Eat green', '素食'],
      text: [
        ['Plants need less land,', 'water and energy.'],
        ['植物所需的土地、', '水和能源都較少。'],
      ],
    },
  ],
  [
    {
      sign: put(emoji('automobile'), 0, 0, { scale: 1.2, around: [16, 16] }),
      ground: kit.SUNSET_5,
      title: ['0.27 kg', '0.27公斤'],
      text: [
        ['is what a private car', 'emits in one kilometre.'],
        ['私家車行駛一公里', '的碳排放。'],
      ],
    },
    {
      sign: put(tree(), 0, 25, { scale: 0.5 }),
      ground: kit.TEAL_5,
      title: ['23 kg', '23公斤'],
      text: [
        ['is what one tree', 'absorbs in a year.'],
        ['一棵樹一年', '吸收的碳。'],
      ],
    },
    {
      sign: put(emoji('airplane'), 0, 0, { scale: 1.2, around: [16, 16] }),
      ground: kit.SKY_5,
      title: ['70 kg', '70公斤'],
      text: [
        ['is one seat on a flight', 'from Hong Kong to Taipei.'],
        ['由香港飛往台北', '單程一個座位的碳排放。'],
      ],
    },
  ],
];
const headings: Pair[] = [
  [
    ['How your actions', 'save carbon'],
    ['你的行動', '如何減碳'],
  ],
  [
    ['What your savings', 'are equal to'],
    ['你的減碳量', '相當於'],
  ],
];

/** The close button covers the upper right corner, and the page dots cover the lower edge. */
const explanation = (page: number, language: 0 | 1, height: number) => {
  const isTall = height > 700;
  // A screen with a ratio of 2 to 1 cuts off 30 points at the top and at the bottom of the tall version.
  const [top, first, step, ground] = isTall ? [132, 214, 118, 704] : [92, 156, 106, 589];
  return picture(
    375,
    height,
    rect(0, 0, 375, height, shade(page ? ['#FFF8DF', '#FFFDF4'] : ['#DFFEED', '#F7FFFB'])),
    lines(headings[page][language], 187.5, top, { size: 25, height: 32, colour: FOREST, width: 270 }),
    ...rows[page].map(({ sign, ground, title, text }, i) =>
      put(
        rect(0, 0, 319, 94, WHITE, 18) +
          circle(52, 47, 33, ground) +
          put(sign, 52, 47) +
          words(title[language], 102, 31, { size: 17, colour: FOREST, align: 'left' }) +
          lines(text[language], 102, 54, {
            size: 13.5,
            height: 20,
            colour: kit.PRIMARY_BLACK,
            weight: 'Medium',
            align: 'left',
            width: 205,
          }),
        28,
        first + i * step,
      ),
    ),
    path(
      `M0 ${ground - 22}C90 ${ground - 52} 190 ${ground - 40} 250 ${ground - 26}S340 ${ground - 18} 375 ${ground - 34}V${height}H0Z`,
      page ? '#FFE99E' : '#A6F3CB',
    ),
    bearAt(134, ground, { left: 'wave', face: 'laughing' }, isTall ? 0.62 : 0.5),
    penguinAt(236, ground, { right: 'wave' }, isTall ? 0.59 : 0.475),
  );
};

const explanations = Object.fromEntries(
  [0, 1].flatMap((page) =>
    Object.entries({ ip8: 667, ipX: 812 }).flatMap(([size, height]) =>
      ['EN', 'CN'].map((name, language) => [
        `more_info_${page + 1}_${size}_${name}`,
        () => explanation(page, language as 0 | 1, height),
      ]),
    ),
  ),
);

export const pictures: Record<string, () => Picture> = {
  ...carousel,
  ...explanations,
  close: () => picture(35, 35, circle(17.5, 17.5, 17.5, WHITE), put(icon('x', FOREST), 5.5, 5.5)),
};
