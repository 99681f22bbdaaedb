import * as kit from '../../app/kit/look/colours.ts';
import { briselBottle, remotePosters } from '../brisel.ts';
import { cameraSource } from '../cameraSource.ts';
import { ean13, qrCode } from '../codes.ts';
import { guideScenes } from './guides.ts';
import { greeting } from './home.ts';
import { bear, heart, penguin } from '../mascots.ts';
import { circle, cut, ellipse, icon, line, path, picture, put, rect, shade, emoji, type Picture } from '../svg.ts';
import { bearAt, harbour, hills, landscape, penguinAt, shadow, stand } from '../scenes.ts';
import * as things from '../things.ts';
import { lines, words } from '../words.ts';

// The pictures that the mock server serves under /media/, in place of the programme's own photographs. The records in
// server/ refer to them by name.

const { FOREST, MUSTARD, SKY, SUNSET, TEAL, WHITE } = kit;
const { bin, bottle, can, carton, cloud, coin, cup, leaf, sparkle, tree } = things;

// --- campaigns and coupons: 360 x 240, with the main thing in the middle, because cards cut off the sides ---

const outdoors = (...shapes: string[]) => picture(360, 240, landscape(360, 240), ...shapes);

const indoors = (wall: string, floor: string, ...shapes: string[]) =>
  picture(
    360,
    240,
    rect(0, 0, 360, 240, wall),
    circle(180, 120, 104, WHITE, { opacity: 0.45 }),
    rect(0, 196, 360, 44, floor),
    ...shapes,
  );

const campaigns = {
  'campaign-recycling': () =>
    outdoors(
      put(tree(), 44, 180),
      shadow(236, 214, 100),
      put(bin(), 236, 214, { scale: 1.05 }),
      bearAt(136, 216, { left: 'hip', right: 'up', face: 'laughing' }),
      put(bottle(), 206, 92, { scale: 0.56, turn: 24 }),
      put(can(), 290, 216, { scale: 0.6 }),
      put(carton(), 318, 218, { scale: 0.56 }),
    ),
  'campaign-market': () =>
    outdoors(
      shadow(204, 212, 180),
      put(
        things.stall(
          SUNSET,
          stand('carrot', -50, -46, 1.3) +
            stand('broccoli', -12, -46, 1.3) +
            stand('tomato', 24, -46, 1.2) +
            stand('leafy-green', 56, -46, 1.3),
        ),
        204,
        210,
      ),
      penguinAt(92, 216, { right: 'point', face: 'laughing' }),
    ),
  'campaign-cup': () =>
    indoors(
      kit.MUSTARD_5,
      '#E9C79A',
      bearAt(180, 214, { left: 'hold', right: 'hold' }, 0.76),
      put(cup(), 180, 192, { scale: 0.78 }),
      stand('potted-plant', 306, 200, 2),
      stand('teapot', 54, 200, 1.8),
    ),
  'campaign-clean-up': () =>
    picture(
      360,
      240,
      landscape(360, 240, 0.4),
      path('M0 176C80 160 150 190 220 176S320 160 360 172V240H0Z', '#8FD8F2'),
      path('M0 200C70 190 120 212 200 202S310 190 360 200V240H0Z', '#6AC5EA'),
      put(tree(), 318, 160, { scale: 0.9 }),
      penguinAt(150, 190, { left: 'up', right: 'hold' }),
      path(
        'M186 140Q182 134 190 134H214Q222 134 218 140Q232 160 226 184Q222 192 202 192Q182 192 178 184Q172 160 186 140Z',
        MUSTARD,
      ),
      put(things.arrows(WHITE), 202, 166, { scale: 0.34 }),
      put(bottle(TEAL, '#E4F6FF'), 272, 216, { scale: 0.46, turn: 72 }),
    ),
  'campaign-water': () =>
    indoors(
      kit.SKY_5,
      '#BFDDF2',
      shadow(238, 214, 90),
      put(things.fountain(), 238, 214, { scale: 1.15 }),
      put(bottle(SUNSET), 238, 182, { scale: 0.48 }),
      penguinAt(130, 216, { right: 'point', face: 'laughing' }),
      ...[
        [56, 70, 1.6],
        [84, 44, 1],
        [310, 62, 1.3],
      ].map(([x, y, size]) => put(path('M0 -12Q11 3 0 9Q-11 3 0 -12Z', '#7CCBF5'), x, y, { scale: size })),
    ),
  'campaign-green-dining': () =>
    indoors(
      kit.TEAL_5,
      '#E0A978',
      bearAt(180, 206, { left: 'up', right: 'up', face: 'laughing' }, 0.7),
      rect(0, 188, 360, 52, '#C98B56'),
      rect(0, 188, 360, 7, '#DDA26D'),
      stand('green-salad', 180, 204, 2.5),
      stand('hamburger', 88, 204, 1.8),
      stand('dumpling', 272, 204, 1.8),
    ),
  'campaign-friends': () =>
    outdoors(
      put(tree(), 40, 184),
      put(tree('#12A06A', '#0C8054'), 326, 190, { scale: 0.9 }),
      bearAt(128, 218, { right: 'wave', face: 'laughing' }, 0.72),
      penguinAt(236, 218, { left: 'wave', face: 'laughing' }, 0.69),
      put(heart(), 182, 68, { scale: 1.9 }),
      put(heart(MUSTARD), 212, 44, { scale: 0.9 }),
    ),
  'campaign-walk': () =>
    outdoors(
      path(
        'M150 240C150 210 210 190 190 168S232 138 236 134L250 136C240 146 226 152 232 168S250 206 226 240Z',
        '#FFF1C4',
      ),
      put(tree(), 52, 182),
      put(things.fir(), 304, 176, { scale: 0.9 }),
      penguinAt(180, 212, { left: 'hip', right: 'up', face: 'laughing' }, 0.7),
      stand('running-shoe', 96, 222, 1.8),
      stand('footprints', 278, 220, 1.4, 20),
    ),
  'campaign-gift': () =>
    picture(
      360,
      240,
      rect(0, 0, 360, 240, MUSTARD),
      ...Array.from({ length: 12 }, (_, i) =>
        put(path('M0 0L-34 -300H34Z', kit.MUSTARD_2), 180, 150, { turn: i * 30 }),
      ),
      things.confetti(360, 200, 36),
      ellipse(180, 222, 170, 30, '#F2BE22'),
      bearAt(86, 218, { right: 'wave', face: 'laughing' }, 0.56),
      penguinAt(274, 218, { left: 'wave', face: 'laughing' }, 0.54),
      stand('wrapped-gift', 180, 216, 3.6),
    ),
  'campaign-books': () =>
    indoors(
      kit.SUNSET_5,
      '#E9C79A',
      rect(28, 54, 84, 6, '#C98B56', 3),
      ...[SUNSET, TEAL, SKY, MUSTARD, '#12A06A'].map((colour, i) =>
        rect(36 + i * 14, 54 - 34 - (i % 3) * 6, 11, 34 + (i % 3) * 6, colour, 2),
      ),
      rect(256, 74, 80, 6, '#C98B56', 3),
      ...[SKY, MUSTARD, SUNSET, TEAL].map((colour, i) =>
        rect(266 + i * 15, 74 - 32 - (i % 2) * 8, 12, 32 + (i % 2) * 8, colour, 2),
      ),
      penguinAt(180, 216, { left: 'hold', right: 'hold' }, 0.74),
      put(emoji('open-book'), 180, 182, { scale: 2, around: [16, 16] }),
      stand('books', 292, 216, 2.1),
      stand('books', 66, 216, 1.7),
    ),
  'campaign-train': () =>
    picture(
      360,
      240,
      landscape(360, 240, 0.62, ['#CFEBFF', '#FFF8DF']),
      put(things.skyline(360, '#A9DCEB', '#E4F6FF'), 0, 170),
      rect(0, 176, 360, 10, '#DCE5E8'),
      ...[40, 130, 220, 310].map((x) => rect(x, 186, 16, 54, '#C3D0D5')),
      put(things.train(), 186, 176, { scale: 1.4 }),
      put(bear({ face: 'laughing', bust: true }), 84, 96, { scale: 0.16 }),
      put(penguin({ bust: true }), 132, 96, { scale: 0.16 }),
    ),
  'campaign-barcode': () =>
    indoors(
      kit.TEAL_5,
      '#A6E9C6',
      put(bottle(SUNSET), 124, 216, { scale: 1.5 }),
      put(barcode(52, 22), 98, 142),
      put(
        things.phone(
          rect(-40, -84, 80, 168, '#E4F6FF') +
            put(bottle(SUNSET), 0, 62, { scale: 1.05 }) +
            put(barcode(40, 18), -20, 12) +
            line('M-34 20H34', SUNSET, 3),
        ),
        236,
        122,
        { turn: 8 },
      ),
      put(sparkle(), 300, 48, { scale: 1.4 }),
      put(sparkle(), 60, 62),
    ),
  'campaign-partners': () =>
    picture(
      360,
      240,
      landscape(360, 240, 0.6),
      shop(28, 212, SUNSET, 'hot-beverage'),
      shop(134, 212, '#12A06A', 'leafy-green'),
      shop(240, 212, SKY, 'books'),
      bearAt(128, 226, { left: 'wave' }, 0.36),
      penguinAt(232, 226, { right: 'wave' }, 0.35),
    ),
  'campaign-brisel': () =>
    picture(
      360,
      240,
      rect(0, 0, 360, 240, shade(['#59CBE8', '#BFEFFA'])),
      ...[
        [40, 50, 20],
        [320, 70, 26],
        [290, 30, 10],
        [70, 110, 9],
        [332, 150, 12],
      ].map(([x, y, r]) => circle(x, y, r, WHITE, { opacity: 0.35 })),
      path('M0 196C80 180 150 206 220 194S320 182 360 194V240H0Z', '#2FA9CB'),
      bearAt(82, 218, { right: 'up', face: 'laughing' }, 0.58),
      penguinAt(282, 218, { left: 'up', face: 'laughing' }, 0.56),
      put(briselBottle(), 180, 222, { scale: 1.55 }),
    ),
  'campaign-hong-kong': () => picture(360, 240, harbour(360, 240)),
  'campaign-home': () =>
    outdoors(
      shadow(180, 212, 190),
      stand('house-with-garden', 190, 214, 4.6),
      bearAt(70, 220, { right: 'wave' }, 0.5),
      penguinAt(298, 220, { left: 'wave' }, 0.48),
    ),
};

const coupons = {
  'coupon-coffee': () => offer('#E9C79A', kit.MUSTARD_5, stand('hot-beverage', 180, 196, 4.4)),
  'coupon-lunch': () =>
    offer('#8FE3B8', kit.TEAL_5, stand('green-salad', 150, 196, 3.8), stand('chopsticks', 244, 190, 2.6)),
  'coupon-bag': () =>
    offer(
      '#F6C9A8',
      kit.SUNSET_5,
      line('M152 110Q152 62 180 62T208 110', '#D79A63', 7),
      path('M128 100H232L242 200H118Z', '#FFF1D6'),
      put(leaf('#12C980'), 180, 180, { scale: 1.1 }),
    ),
  'coupon-train': () => offer('#A9CFF5', kit.SKY_5, put(things.train(), 180, 176, { scale: 1.15 })),
  'coupon-books': () => offer('#F7B7A5', kit.SUNSET_5, stand('books', 180, 198, 4.4)),
  'coupon-vegetables': () =>
    offer(
      '#8FE3B8',
      kit.TEAL_5,
      stand('carrot', 134, 154, 2.2, -14),
      stand('leafy-green', 180, 148, 2.6),
      stand('eggplant', 226, 154, 2.1, 12),
      stand('tomato', 158, 160, 1.8),
      stand('broccoli', 206, 160, 1.9),
      rect(108, 148, 144, 52, '#D79A63', 6),
      rect(108, 164, 144, 6, '#B27A4E'),
      rect(108, 182, 144, 6, '#B27A4E'),
    ),
  'coupon-shopping': () => offer('#FDDC76', kit.MUSTARD_5, stand('shopping-bags', 180, 200, 4.4)),
};

/** The picture of a coupon: the offered thing on a table, in front of a light disc. */
const offer = (table: string, wall: string, ...shapes: string[]) =>
  picture(
    360,
    240,
    rect(0, 0, 360, 240, wall),
    circle(180, 116, 98, WHITE, { opacity: 0.75 }),
    rect(0, 196, 360, 44, table),
    shadow(180, 200, 170),
    ...shapes,
    put(sparkle(), 92, 62, { scale: 1.4 }),
    put(sparkle(SUNSET), 276, 84),
  );

const barcode = (width: number, height: number) =>
  rect(0, 0, width, height, WHITE, 3) +
  Array.from({ length: Math.floor((width - 8) / 4) }, (_, i) =>
    rect(4 + i * 4, 3, [1.4, 2.4, 1.8][i % 3], height - 6, FOREST),
  ).join('');

const shop = (x: number, y: number, colour: string, sign: string) =>
  rect(x, y - 92, 92, 92, '#FFFDF4', 4) +
  rect(x + 8, y - 52, 40, 34, '#BDE9FF', 3) +
  rect(x + 56, y - 52, 28, 52, '#C98B56', 3) +
  [0, 1, 2, 3, 4]
    .map((i) => path(`M${x - 2 + i * 19.2} ${y - 80}h19.2v14a9.6 9.6 0 0 1 -19.2 0Z`, i % 2 ? WHITE : colour))
    .join('') +
  circle(x + 46, y - 104, 21, WHITE) +
  put(emoji(sign), x + 46, y - 104, { scale: 0.9, around: [16, 16] });

// --- the logos of the brands: 100 x 100 ---

const brand = (ground: string, sign: string, name: string, colour = WHITE) => {
  const rows = name.length > 14 ? name.split(/ (?=\S+$)/) : [name];
  return picture(
    100,
    100,
    rect(0, 0, 100, 100, ground),
    put(sign, 50, rows.length > 1 ? 37 : 42),
    // Narrow enough that the name is complete when the app shows the logo as a circle.
    lines(rows, 50, rows.length > 1 ? 72 : 82, { size: 13, height: 14, colour, width: 68 }),
  );
};
const sign = (name: string, scale = 1.6) => put(emoji(name), 0, 0, { scale, around: [16, 16] });
const outline = (name: string, colour: string) => put(icon(name, colour), 0, 0, { scale: 1.9, around: [12, 12] });

const communities = {
  'community-university': () =>
    picture(
      100,
      100,
      rect(0, 0, 100, 100, FOREST),
      put(tree(TEAL, '#12C980'), 50, 67, { scale: 0.54 }),
      path('M20 67H80L74 76H26Z', MUSTARD),
    ),
  'community-club': () => picture(100, 100, rect(0, 0, 100, 100, '#DDF3FF'), stand('sailboat', 50, 80, 2)),
};

const brands = {
  'brand-1': () => brand('#0B7A55', outline('recycle', TEAL), 'Green Community'),
  'brand-2': () => brand('#E4F6FF', sign('droplet', 1.4), 'Spring Corner', '#0E6E8C'),
  'brand-3': () => brand(FOREST, outline('train-front', TEAL), 'Tramex'),
  'brand-4': () => brand('#FFF1C4', put(carton(), 0, 25, { scale: 0.56 }), 'Carton Mill', '#8A5A1C'),
  'brand-5': () => brand('#2BB4E9', put(bottle(WHITE, '#DDF3FF'), 0, 27, { scale: 0.5 }), 'Bottle Return'),
  'brand-6': () => brand('#FFF8DF', sign('glass-of-milk'), 'Bean & Co', '#7A5230'),
  'brand-7': () => brand('#7A5230', sign('beverage-box'), 'Bean & Co', '#FFF8DF'),
  'brand-8': () => brand('#DFFEED', sign('takeout-box'), 'Leafware', '#0B7A55'),
  'brand-12': () =>
    brand(
      '#5A3B28',
      put(cup('#E9C79A'), 0, 22, { scale: 0.56 }) + put(leaf(TEAL, '#5A3B28'), 0, 12, { scale: 0.24 }),
      'Cafe Leaf',
      '#FFF1D6',
    ),
  'brand-13': () => brand('#12A06A', sign('green-salad'), 'Green Bowl'),
  'brand-14': () => brand('#FFE6E1', sign('honey-pot', 1.5), 'Naked Pantry', '#A63B22'),
  'brand-15': () => brand('#3B4C8C', sign('books', 1.5), 'Second Shelf'),
  'brand-16': () => brand('#FDE7F0', sign('lotus'), 'Lotus Kitchen', '#A3305F'),
  'brand-17': () => brand('#F3EBDD', sign('t-shirt', 1.5), 'Bamboo & Cotton', '#5E7A2E'),
  'brand-18': () => brand('#CFF5DE', sign('leafy-green'), 'Island Greens', '#0B7A55'),
  'brand-19': () => brand('#FF6B4A', sign('hamburger'), 'Harbour Vegan'),
  'brand-20': () => brand('#FFF3B8', sign('tangerine', 1.5), 'Fresh Press', '#B45A00'),
};

/** The picture of a scanned product, 192 x 192. */
const product = (ground: string, drawing: string, high: number) => () =>
  picture(192, 192, rect(0, 0, 192, 192, ground), put(drawing, 96, 176, { scale: 156 / high }));
const products = {
  'product-sparkling-water': product(kit.TEAL_5, bottle('#B6E34B', '#DDF6FF'), 112),
  'product-soya-milk': product(kit.MUSTARD_5, carton('#E9C79A'), 96),
  'product-cola': product(kit.SUNSET_5, can(), 96),
};

/** The codes of a coupon, and a receipt as a member submits it. */
const papers = {
  'coupon-code': () => picture(300, 300, rect(0, 0, 300, 300, WHITE), qrCode('LF7K2M93XQ', 300)),
  'coupon-barcode': () =>
    picture(
      360,
      180,
      rect(0, 0, 360, 180, WHITE),
      put(ean13('4891028164395', 40), 37.5, 20, { scale: 3 }),
      words('4 891028 164395', 180, 164, { size: 20, colour: '#000', weight: 'Medium' }),
    ),
  receipt: () =>
    picture(
      297,
      455,
      rect(0, 0, 297, 455, '#CDBFA8'),
      rect(48, 24, 201, 407, WHITE, 3),
      words('GREEN BOWL', 148, 66, { size: 20, colour: kit.PRIMARY_BLACK }),
      ...['Tofu rice bowl 58.0', 'Soya milk 12.0', 'Edamame 18.5'].map((row, i) =>
        words(row, 66, 116 + i * 30, { size: 14, colour: kit.PRIMARY_BLACK, weight: 'Medium', align: 'left' }),
      ),
      rect(66, 206, 165, 2, kit.GREY_FOR_LINE),
      words('HK$88.5', 231, 242, { size: 22, colour: kit.PRIMARY_BLACK, align: 'right' }),
      put(ean13('4891028164395', 34), 72, 330, { scale: 1.6 }),
    ),
};

/** The pictures of brands and stores, one for each green activity. */
const activities = {
  'activity-recycling': campaigns['campaign-recycling'],
  'activity-water-filling': campaigns['campaign-water'],
  'activity-green-dining': campaigns['campaign-green-dining'],
  'activity-green-shopping': campaigns['campaign-market'],
  'activity-plant-milk': () =>
    indoors(
      kit.MUSTARD_5,
      '#E9C79A',
      penguinAt(180, 216, { left: 'hip', right: 'wave', face: 'laughing' }, 0.72),
      stand('glass-of-milk', 276, 214, 2.7),
      stand('beverage-box', 84, 214, 2.5),
      stand('peanuts', 316, 216, 1.4),
    ),
};

// --- the home tab ---

/** The round picture of a shortcut. The app draws the ring around it. */
const shortcut = (ground: string, shape: string) =>
  picture(132, 132, circle(66, 66, 66, ground), cut(circle(66, 66, 66, '#000'), shape));
const centred = (name: string, scale = 2.3) => put(emoji(name), 66, 66, { scale, around: [16, 16] });

const shortcuts = {
  'shortcut-getting-started': () =>
    shortcut(kit.MUSTARD_5, put(bear({ left: 'wave', face: 'laughing' }), 10, 22, { scale: 0.56 })),
  'shortcut-how-to-earn-lf-points': () => shortcut(kit.TEAL_5, put(coin(), 66, 66, { scale: 0.78 })),
  'shortcut-take-photo-recycling': () => shortcut(kit.SKY_5, centred('camera')),
  'shortcut-scan-barcode-recycling': () =>
    shortcut(kit.SUNSET_5, put(bottle(SUNSET), 66, 116, { scale: 0.94 }) + put(barcode(40, 18), 46, 66)),
  'shortcut-link-your-octopus': () => shortcut(kit.MUSTARD_5, put(rideCard(), 66, 66, { scale: 0.9, turn: -10 })),
  'shortcut-guide-to-submit-action': () => shortcut(kit.TEAL_5, centred('receipt')),
  'shortcut-tramex-ride-progress': () => shortcut(kit.SKY_5, put(things.train(), 60, 92, { scale: 0.68 })),
  'shortcut-steps-progress': () => shortcut(kit.MUSTARD_5, centred('running-shoe')),
  'shortcut-my-coupon': () => shortcut(kit.SUNSET_5, put(things.coupon(), 66, 66, { scale: 0.86, turn: -8 })),
  'shortcut-recycling-tips': () => shortcut(kit.TEAL_5, put(bin(), 66, 118, { scale: 0.86 })),
  'shortcut-explore-go-green-map': () => shortcut(kit.SKY_5, centred('world-map')),
};

/** A contactless card for rides and payments. */
const rideCard = () =>
  rect(-50, -32, 100, 64, '#FF9A3D', 9) +
  path('M-50 6Q-10 -22 50 0V23Q50 32 41 32H-41Q-50 32 -50 23Z', '#FFB869') +
  put(icon('nfc', WHITE, 2.4), 16, -28, { scale: 1.1 }) +
  rect(-40, -20, 20, 15, '#FFE3B8', 3);

// --- pages with text, in both languages ---

type Pair = [english: string[], chinese: string[]];
const inBothLanguages = (name: string, draw: (language: 0 | 1) => Picture) => ({
  [`${name}-en`]: () => draw(0),
  [`${name}-zh`]: () => draw(1),
});

/** A short screen shows only the upper 560 points, and a button covers the last 90 of these. */
const step = (number: number, title: Pair, text: Pair, ground: string, scene: string) =>
  inBothLanguages(`getting-started-${number}`, (language) =>
    picture(
      375,
      690,
      rect(0, 0, 375, 690, ground),
      lines(title[language], 187.5, 66, { size: 27, height: 36, colour: FOREST, width: 320 }),
      lines(text[language], 187.5, 140, { size: 15.5, height: 25, colour: FOREST, weight: 'Medium', width: 325 }),
      put(scene, 22.5, -25, { scale: 0.88 }),
    ),
  );

const steps = {
  ...step(
    1,
    [
      ['Record what', 'you do for the planet'],
      ['記錄你的', '每個減碳行為'],
    ],
    [
      ['Take a photo, scan a barcode', 'or keep your receipt.'],
      ['影相、掃描條碼，', '或保留收據。'],
    ],
    kit.TEAL_5,
    circle(187.5, 400, 148, WHITE, { opacity: 0.6 }) +
      bearAt(130, 530, { right: 'up', face: 'laughing' }, 1) +
      put(things.phone(rect(-40, -84, 80, 168, '#BDE9FF') + put(bottle(), 0, 60, { scale: 1.1 })), 270, 390, {
        turn: 10,
        scale: 1.1,
      }) +
      put(can(), 254, 536, { scale: 0.9 }) +
      put(carton(), 308, 536, { scale: 0.9 }),
  ),
  ...step(
    2,
    [
      ['Earn VI Vovavu', 'and save carbon'],
      ['減碳賺分', '一舉兩得'],
    ],
    [
      ['Every piece, every step', 'and every ride counts.'],
      ['每件回收物、每一步、', '每程車都計算在內。'],
    ],
    kit.MUSTARD_5,
    circle(187.5, 400, 148, WHITE, { opacity: 0.7 }) +
      penguinAt(187.5, 540, { left: 'up', right: 'up', face: 'laughing' }, 1.05) +
      put(coin(), 76, 330, { scale: 0.8 }) +
      put(coin(), 300, 306, { scale: 0.62 }) +
      put(coin(), 318, 430, { scale: 0.44 }) +
      put(leaf(TEAL), 62, 470, { scale: 1, turn: -24 }) +
      put(cloud(kit.SKY), 148, 280, { scale: 0.7 }),
  ),
  ...step(
    3,
    [
      ['Enjoy rewards', 'from green partners'],
      ['盡享環保夥伴', '的獎賞'],
    ],
    [
      ['Redeem VI Vovavu for coupons', 'and use them in the store.'],
      ['以LF分換領優惠券，', '於店內使用。'],
    ],
    kit.SUNSET_5,
    circle(187.5, 400, 148, WHITE, { opacity: 0.7 }) +
      bearAt(112, 540, { right: 'hold', left: 'wave', face: 'laughing' }, 0.84) +
      penguinAt(264, 540, { right: 'wave', face: 'laughing' }, 0.8) +
      stand('wrapped-gift', 188, 548, 2.7) +
      put(things.coupon(), 112, 292, { turn: -12, scale: 1.1 }) +
      put(things.coupon('#12C980', put(emoji('hot-beverage'), 22, 0, { around: [16, 16], scale: 1.1 })), 270, 302, {
        turn: 10,
        scale: 1.1,
      }),
  ),
};

const advertisements = inBothLanguages('splash-ad', (language) =>
  picture(
    304,
    540,
    rect(0, 0, 304, 540, shade(['#BFE6FF', '#FFF8DF'])),
    hills(304, 540, 0.62),
    lines(
      [
        ['This weekend:', 'double VI Vovavu!'],
        ['今個週末', '雙倍LF分！'],
      ][language],
      152,
      84,
      { size: 32, height: 42, colour: FOREST, width: 270 },
    ),
    words(['for every bottle you recycle', '每個回收膠樽均可享有'][language], 152, 158, {
      size: 15,
      colour: FOREST,
      weight: 'Medium',
      width: 262,
    }),
    put(coin(), 98, 226, { scale: 0.92, turn: -8 }),
    put(coin(), 206, 226, { scale: 0.92, turn: 8 }),
    words('×2', 152, 300, { size: 34, colour: SUNSET }),
    bearAt(88, 486, { right: 'up', face: 'laughing' }, 0.76),
    penguinAt(222, 486, { left: 'up', face: 'laughing' }, 0.73),
    put(bottle(), 152, 492, { scale: 0.95 }),
  ),
);

export const pictures: Record<string, () => Picture> = {
  ...campaigns,
  ...coupons,
  ...brands,
  ...communities,
  ...products,
  ...papers,
  ...activities,
  'greeting-member': () => greeting(168),
  'greeting-guest': () => greeting(216),
  ...shortcuts,
  ...steps,
  ...advertisements,
  camera: cameraSource,
  ...remotePosters,
  ...Object.fromEntries(
    Object.entries(guideScenes).flatMap(([guide, scenes]) =>
      scenes.map((draw, index) => [`guide-${guide}-${index + 1}`, draw]),
    ),
  ),
};
