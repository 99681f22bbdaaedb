import * as kit from '../../app/kit/look/colours.ts';
import * as thing from '../recycling.ts';
import { recyclingItems as item } from '../recycling.ts';
import { circle, ellipse, icon, line, path, picture, put, rect, type Picture } from '../svg.ts';
import { bin, sparkle, sun } from '../things.ts';
import { lines, widthOf } from '../words.ts';

// The recycling tips: all things that can or cannot be recycled, and the steps for each material with their captions.

const { FOREST, MUSTARD, SKY, SUNSET, TEAL, WHITE } = kit;
const grounds = [kit.TEAL_5, kit.MUSTARD_5, kit.SKY_5];

const items = Object.entries(item).map(([number, drawing]): [string, () => Picture] => [
  `instruction${number}`,
  () =>
    picture(
      64,
      64,
      circle(32, 32, 32, grounds[Number(number) % grounds.length]),
      put(drawing, 32, 54, { scale: 0.44 }),
    ),
]);

// --- the steps: a scene of 244 x 150 with its caption below ---

const at = (drawing: string, x: number, y = 138, scale = 0.9, turn = 0) => put(drawing, x, y, { scale, turn });
const water = (x: number, y: number, high = 40) =>
  line(`M${x} ${y}V${y + high}`, SKY, 9) + line(`M${x - 2} ${y}V${y + high}`, '#CDEBFF', 3);
const tap = (x: number) =>
  path(`M${x - 52} 18H${x - 6}Q${x + 10} 18 ${x + 10} 34V40H${x - 8}V36H${x - 52}Z`, '#9FB2BA') +
  rect(x - 34, 8, 26, 8, '#7C8F97', 4) +
  rect(x - 25, 12, 8, 10, '#7C8F97');
/** A container upside down, with its contents falling out. */
const emptied = (drawing: string, high: number) =>
  tap(98) +
  water(99, 42, 30) +
  put(drawing, 162, 46, { turn: 158, scale: 0.86 }) +
  [0, 1, 2].map((i) => circle(188 + i * 7, 46 + high * 0.86 + i * 9, 4 - i * 0.7, SKY)).join('');
const rinsed = (drawing: string, scale = 0.9) =>
  tap(122) + water(123, 42, 34) + at(drawing, 122, 142, scale) + foam(88, 132) + foam(158, 136);
const crushed = (drawing: string) => `<g transform="scale(1.2 0.5)">${drawing}</g>`;
const foam = (x: number, y: number) =>
  circle(x, y, 8, WHITE) + circle(x + 9, y + 3, 6, WHITE) + circle(x - 7, y + 4, 5, WHITE);
const tick = (x: number, y: number) =>
  circle(x, y, 12, TEAL) + line(`M${x - 5} ${y}L${x - 1} ${y + 4}L${x + 6} ${y - 4}`, FOREST, 3);
const cross = (x: number, y: number) =>
  circle(x, y, 12, SUNSET) + line(`M${x - 4} ${y - 4}l8 8M${x + 4} ${y - 4}l-8 8`, WHITE, 3);
const arrow = (d: string, colour = FOREST) => line(d, colour, 4);
const box = (x: number, label: string, colour = '#2BA0D8') =>
  rect(x - 44, 76, 88, 66, colour, 6) + rect(x - 28, 82, 56, 8, '#14323F', 4) + put(label, x, 132, { scale: 0.42 });
const hand = (x: number, y: number) =>
  path(
    `M${x} ${y}Q${x + 14} ${y - 14} ${x + 34} ${y - 10}L${x + 62} ${y - 16}V${y + 16}L${x + 30} ${y + 14}Q${x + 6} ${y + 14} ${x} ${y}Z`,
    '#F3BE98',
  );

/** The caption on one line if it fits, or else on two lines of similar length. */
const wrapped = (caption: string): string[] => {
  if (widthOf(caption, 15) <= 220) return [caption];
  const breaks = [...caption.matchAll(/[ ，、]/g)].map(({ index }) => index + 1);
  const middle = breaks.reduce((best, next) =>
    Math.abs(next - caption.length / 2) < Math.abs(best - caption.length / 2) ? next : best,
  );
  return [caption.slice(0, middle).trim(), caption.slice(middle)];
};

const step = (number: number | undefined, caption: string, scene: string) => {
  const texts = wrapped(caption);
  const style = { size: 15, colour: FOREST, width: 224, height: 19, weight: 'SemiBold' as const };
  return picture(
    244,
    205,
    rect(0, 0, 244, 205, WHITE, 14),
    path('M14 0H230Q244 0 244 14V150H0V14Q0 0 14 0Z', kit.TEAL_5),
    ellipse(122, 142, 96, 7, '#BDEBD3'),
    scene,
    number ? circle(22, 22, 13, FOREST) + lines([String(number)], 22, 27.5, { ...style, colour: TEAL }) : '',
    lines(texts, 122, texts.length > 1 ? 174 : 183, style),
  );
};

type Step = [english: string, chinese: string, scene: () => string];

const steps: Record<string, Step[]> = {
  'RecyclingStep1-BeveragePlasticBottles': [
    ['Empty and rinse', '倒清飲品並沖洗', () => emptied(item[1], 96)],
    [
      'Keep cap and label on, do not crush',
      '保留樽蓋及招紙，切勿壓扁',
      () => at(item[1], 84) + tick(112, 60) + at(crushed(item[1]), 164) + cross(192, 84),
    ],
  ],
  'RecyclingStep2-PersonalCareProductPlasticBottles': [
    ['Use it up and rinse', '用盡後沖洗乾淨', () => rinsed(item[9], 0.7)],
    [
      'Take off the pump, recycle the bottle',
      '拆除泵頭，回收膠樽',
      () =>
        rect(52, 78, 46, 62, '#FFB9A8', 12) +
        at(path('M-4 -22H14Q22 -22 24 -16L16 -14H-4ZM-4 -20H4V0H-4ZM-10 -2H10V8H-10Z', SUNSET), 74, 44, 1.2, -14) +
        arrow('M104 100Q126 80 146 92M137 84L147 93L136 100') +
        at(bin(), 186, 140, 0.8),
    ],
  ],
  'RecyclingStep3-BeverageCartons': [
    [
      'Take off the straw and cap',
      '除去飲管及膠蓋',
      () => at(item[25], 92, 140, 1) + line('M150 136L176 76L192 72', SUNSET, 7) + rect(180, 122, 28, 14, '#1FA56B', 5),
    ],
    // Hides the green cap, which is the first green in the drawing, so that the carton looks open.
    ['Rinse the inside', '把盒內沖洗乾淨', () => rinsed(item[27].replace('#1FA56B', '#D5E3D2'), 0.74)],
    [
      'Let it dry, then press it flat',
      '晾乾後壓平',
      () =>
        put(sun(15), 52, 42) +
        rect(92, 70, 60, 66, MUSTARD, 3) +
        line('M102 78L142 128M142 78L102 128', '#E5A91B', 3) +
        arrow('M56 104H82M74 97L83 104L74 111M188 104H162M170 97L161 104L170 111'),
    ],
  ],
  'RecyclingStep4-NewspaperBooksAndMagazines': [
    [
      'Remove plastic covers, tape and clips',
      '除去膠面、膠紙及萬字夾',
      () =>
        rect(62, 48, 66, 90, SUNSET, 4) +
        rect(72, 60, 46, 30, WHITE, 3) +
        path('M128 48Q150 52 146 90Q140 122 128 138Z', thing.clear) +
        at(item[8], 180, 96, 0.44) +
        put(icon('paperclip', '#7C8F97', 2.4), 166, 106, { scale: 1.3 }),
    ],
    [
      'Keep it clean and dry',
      '保持清潔乾爽',
      () =>
        [0, 1, 2, 3, 4].map((i) => rect(56, 124 - i * 14, 96, 12, i % 2 ? '#F0E8D2' : thing.paper, 3)).join('') +
        line('M104 68V136M56 102H152', thing.brown, 4) +
        path('M190 52C204 70 208 78 208 86A18 18 0 0 1 172 86C172 78 176 70 190 52Z', SKY) +
        line('M170 106L212 58', SUNSET, 6),
    ],
  ],
  'RecyclingStep5-AluminiumCans': [
    ['Empty and rinse', '倒清並沖洗乾淨', () => emptied(item[36], 76)],
    [
      'Remove lids and parts that are not metal',
      '除去膠蓋等非金屬部分',
      () =>
        at(item[38], 112, 140, 1.2) +
        put(ellipse(0, 0, 44, 11, TEAL) + ellipse(0, -4, 44, 11, '#8FF7C0'), 132, 52, { turn: -16 }) +
        arrow('M176 84V56M168 64L176 55L184 64'),
    ],
  ],
  'RecyclingStep6-GlassBottles': [
    [
      'Take off the cap',
      '除去樽蓋',
      () => at(item[40], 108, 140, 1) + rect(168, 126, 26, 12, MUSTARD, 4) + rect(200, 116, 14, 22, thing.brown, 4),
    ],
    ['Empty and rinse', '倒清並沖洗乾淨', () => emptied(put(item[40], 20, 0), 92)],
  ],
  'RecyclingStep7-FluorescentLampsAndTubes': [
    [
      'Wrap it so that it cannot break',
      '妥善包好，以免破裂',
      () =>
        at(item[46], 76, 92, 0.7) +
        rect(46, 90, 60, 48, thing.brown, 3) +
        put(
          rect(-46, -9, 92, 18, WHITE, 9) +
            rect(-30, -12, 60, 24, '#E3DCC6', 4) +
            line('M-22 -5H18M-22 3H10', '#9A927C', 2.4),
          170,
          96,
          { turn: -28 },
        ),
    ],
    [
      'Place it gently in the lamp box',
      '輕放入燈管回收箱',
      () =>
        rect(48, 86, 150, 52, '#2BA0D8', 6) +
        at(item[46], 122, 132, 0.42) +
        put(rect(-52, -7, 104, 14, WHITE, 7) + rect(-34, -9, 68, 18, '#E3DCC6', 4), 112, 70, { turn: -6 }) +
        hand(146, 58),
    ],
  ],
  'RecyclingStep8-RechargeableBatteries': [
    [
      'Take the battery out of the device',
      '從電器取出充電池',
      () =>
        thing.emojiItem('camera', 96, 96, 138) +
        at(rect(-14, -46, 28, 46, '#1FB573', 5) + rect(-7, -52, 14, 7, thing.metal, 2), 176, 134, 1) +
        arrow('M138 112H156M149 105L157 112L149 119'),
    ],
    [
      'Tape over the metal contacts',
      '用膠紙封好金屬接點',
      () =>
        rect(88, 60, 62, 78, '#1FB573', 9) +
        rect(104, 50, 30, 12, thing.metal, 3) +
        put(rect(-40, -8, 80, 16, '#F4D9A6', 3), 119, 56, { turn: -8 }) +
        at(item[8], 196, 136, 0.5),
    ],
    [
      'Drop it in a battery collection box',
      '放入充電池回收箱',
      () =>
        box(122, item[51], '#1FA56B') +
        at(rect(-12, -36, 24, 36, '#1FB573', 5) + rect(-16, -40, 32, 9, '#F4D9A6', 2), 122, 58) +
        arrow('M166 34V62M158 54L166 63L174 54'),
    ],
  ],
  'RecyclingStep9-TakeawayBoxesDisposableCutlery': [
    [
      'Remove food and wash off the grease',
      '清除食物殘渣，洗去油漬',
      () => rinsed(item[11], 1) + thing.emojiItem('sponge', 34, 196, 138),
    ],
    [
      'Let it dry, then stack',
      '晾乾後疊好',
      () =>
        [0, 1, 2, 3]
          .map((i) =>
            at(
              path('M-44 -18H44L38 0H-38Z', i % 2 ? '#4C5458' : '#2F3436') + rect(-47, -22, 94, 6, '#7C8F97', 3),
              122,
              138 - i * 20,
              1,
            ),
          )
          .join('') +
        [
          [62, 60],
          [184, 48],
          [196, 92],
        ]
          .map(([x, y]) => put(sparkle(), x, y, { scale: 1.2 }))
          .join(''),
    ],
  ],
  'RecyclingStep10-PolyfoamsOtherPlastics': [
    [
      'Wash, dry, remove tape and labels',
      '洗淨晾乾，撕去膠紙及標籤',
      () =>
        at(item[62], 82, 138, 0.8) +
        at(item[63], 172, 138, 0.8) +
        path('M70 108H96V126H70Z', WHITE) +
        path('M96 108Q108 98 104 116Q102 124 96 126Z', '#DCE5E8'),
    ],
    [
      'Check the number, then recycle',
      '查看塑膠編號，再作回收',
      () =>
        at(item[62], 96, 138, 1.1) +
        circle(132, 78, 38, WHITE) +
        thing.resin('5', 132, 80, 0.66) +
        circle(132, 78, 38, 'none', { stroke: FOREST, 'stroke-width': 6 }) +
        line('M160 106L186 132', FOREST, 10),
    ],
  ],
  'RecyclingStep11-REESmallAppliances': [
    [
      'Book a free home collection',
      '預約免費上門回收',
      () =>
        thing.emojiItem('delivery-truck', 104, 78, 146) +
        rect(158, 44, 46, 84, '#E9EFF1', 5) +
        line('M158 74H204', '#A9B7BC', 3) +
        line('M166 54V66M166 82V100', '#7C8F97', 4) +
        line('M148 30V134H206', SUNSET, 5) +
        circle(160, 138, 7, '#2F3436'),
    ],
  ],
  'RecyclingStep12-UsedClothes': [
    [
      'Wash, dry and empty the pockets',
      '洗淨晾乾，清空衣袋',
      () =>
        line('M20 40Q122 54 224 40', '#7C8F97', 3) +
        thing.emojiItem('t-shirt', 84, 84, 124) +
        thing.emojiItem('jeans', 60, 158, 108) +
        thing.emojiItem('key', 26, 200, 138) +
        thing.emojiItem('coin', 24, 176, 138),
    ],
    [
      'Pack in a bag and tie it',
      '裝入袋中並紮好',
      () =>
        path('M50 138Q38 96 72 78Q62 62 76 62H92Q106 62 96 78Q130 96 118 138Z', MUSTARD) +
        line('M72 78H96', SUNSET, 5) +
        rect(144, 40, 66, 98, '#1FA56B', 6) +
        rect(154, 54, 46, 12, '#0C5A3C', 4) +
        thing.emojiItem('t-shirt', 38, 177, 122),
    ],
  ],
  'RecyclingStep14-SmallelectricalAppliances': [
    [
      'Wipe it clean, take out any batteries',
      '抹淨機身，取出電池',
      () =>
        thing.emojiItem('radio', 92, 92, 146) +
        path('M126 60Q150 48 160 70Q170 96 144 94Q124 92 126 60Z', '#8FD3F5') +
        [168, 192]
          .map((x) =>
            at(
              rect(-9, -40, 18, 40, MUSTARD, 4) +
                rect(-9, -40, 18, 13, '#2F3436', 4) +
                rect(-4, -44, 8, 5, thing.metal, 1),
              x,
              138,
              1,
            ),
          )
          .join(''),
    ],
  ],
  'RecyclingStep15-Beauty': [
    [
      'Use it up',
      '用盡產品',
      () =>
        at(item[70], 88, 138, 1.1) +
        at(
          path('M-16 -74H16L12 -14H-12Z', '#F7C9B4') +
            rect(-13, -14, 26, 14, SUNSET, 4) +
            line('M-10 -64L4 -30', WHITE, 3),
          176,
          138,
          1,
        ),
    ],
    [
      'Wash and dry the container',
      '洗淨並晾乾容器',
      () =>
        rinsed(thing.tub('#FFE6DC', 70, 42), 1) +
        path('M184 80H216V138H184Z', '#8FD3F5') +
        line('M184 126H216M184 92H216', WHITE, 4),
    ],
    [
      'Drop it in the beauty container box',
      '放入美容產品容器回收箱',
      () =>
        box(122, item[71], '#D96C8E') +
        at(item[69], 92, 66, 0.5) +
        at(thing.jar(SUNSET), 124, 62, 0.55) +
        at(item[72], 156, 66, 0.5),
    ],
  ],
  'RecyclingStep16-FoodWaste': [
    [
      'Drain it and remove all packaging',
      '瀝乾水分，除去包裝',
      () =>
        at(path('M-40 -62H40L32 0H-32Z', '#1FA56B') + rect(-44, -70, 88, 10, '#0C8A57', 5), 98, 140, 1) +
        path('M62 36H134Q130 62 98 62T62 36Z', '#DCE5E8') +
        line('M134 38H164', '#9FB2BA', 6) +
        thing.emojiItem('banana', 34, 84, 46) +
        thing.emojiItem('leafy-green', 32, 112, 44) +
        at(thing.bag(WHITE), 192, 138, 0.6) +
        cross(212, 92),
    ],
  ],
  'RecyclingStep17-CarbonBox': [
    [
      'Remove tape and labels, press it flat',
      '撕去膠紙及標籤，壓平紙箱',
      () =>
        thing.emojiItem('package', 84, 68, 142) +
        line('M64 66Q84 34 104 48', '#F4D9A6', 9) +
        arrow('M116 104H140M132 96L141 104L132 112') +
        put(
          [0, 1, 2].map((i) => rect(-34, -i * 11, 68, 9, i % 2 ? thing.darkBrown : thing.brown, 2)).join(''),
          190,
          124,
        ),
    ],
  ],
  'RecyclingStep18-Plastic': [
    [
      'Remove labels and tape, let the air out',
      '撕去標籤及膠紙，放走空氣',
      () =>
        at(item[59], 76, 138, 0.86) +
        put(rect(-20, -12, 40, 24, WHITE, 3), 116, 62, { turn: 18 }) +
        at(item[58], 182, 138, 0.7) +
        arrow('M214 66Q226 56 222 42M214 48L222 41L229 50', '#5AA9BA'),
    ],
  ],
};

export const pictures: Record<string, () => Picture> = Object.fromEntries([
  ...items,
  ...Object.entries(steps).flatMap(([folder, all]) =>
    all.flatMap(([english, chinese, scene], index) => {
      const number = all.length > 1 ? index + 1 : undefined;
      const name = `${folder}/step${index + 1}`;
      return [
        [`${name}_en`, () => step(number, english, scene())],
        [`${name}_tc`, () => step(number, chinese, scene())],
      ] as const;
    }),
  ),
]);
