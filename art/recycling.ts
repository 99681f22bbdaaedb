import { FOREST, MUSTARD, SKY, SUNSET, TEAL } from '../app/kit/look/colours.ts';
import { circle, ellipse, icon, line, path, put, rect, emoji } from './svg.ts';
import { arrows, can, carton, glassBottle, leafShape, pump, takeawayBox } from './things.ts';
import { words } from './words.ts';

// Things that a collection point accepts or refuses. Each stands on 0, 0 and is at most 100 wide and 100 high.

export const clear = '#C9E9F4';
const clearEdge = '#93C8D9';
export const metal = '#C3CED3';
export const paper = '#FFFDF4';
export const brown = '#C98E5A';
export const darkBrown = '#A56F40';

/** An emoji, `size` wide, that stands on x, y. */
export const emojiItem = (name: string, size = 88, x = 0, y = 0) =>
  put(emoji(name), x - size / 2, y - size, { scale: size / 32 });
const shine = (d: string) => path(d, '#fff', { opacity: 0.5 });
const drop = (colour: string) => path('M0 -14C9 -3 11 1 11 6A11 11 0 0 1 -11 6C-11 1 -9 -3 0 -14Z', colour);
/** The triangle of arrows with the number of a type of plastic. */
export const resin = (number: string, x: number, y: number, scale = 0.5) =>
  put(arrows(FOREST), x, y, { scale }) + words(number, x, y + 13 * scale, { size: 30 * scale, colour: FOREST });

/** A drinks bottle with a sign on its label. */
const drinkBottle = (drink: string, cap: string, label: string, sign: string) =>
  put(
    rect(-9, -110, 18, 11, cap, 3) +
      path('M-8 -99H8V-90Q22 -78 22 -62V-8Q22 0 14 0H-14Q-22 0 -22 -8V-62Q-22 -78 -8 -90Z', drink) +
      rect(-22, -58, 44, 30, label) +
      shine('M-16 -66V-8H-11V-72Z') +
      put(sign, 0, -43),
    0,
    0,
    { scale: 0.88 },
  );

export const tub = (colour: string, width: number, height: number) =>
  path(
    `M${-width / 2} ${-height}H${width / 2}L${width / 2 - 6} -4Q${width / 2 - 7} 0 ${width / 2 - 12} 0H${12 - width / 2}Q${7 - width / 2} 0 ${6 - width / 2} -4Z`,
    colour,
  );

const dots = (from: [number, number], columns: number, rows: number, gap: number, r: number, colour: string) =>
  Array.from({ length: columns * rows }, (_, i) =>
    circle(from[0] + (i % columns) * gap, from[1] + Math.floor(i / columns) * gap, r, colour),
  ).join('');

const flame = (x: number, y: number) =>
  put(path('M0 -12Q9 -3 6 5A6 6 0 0 1 -6 5Q-8 -1 -3 -5Q-1 -2 0 -12Z', '#fff'), x, y);
const cross = (x: number, y: number, colour: string) => line(`M${x} ${y - 7}v14M${x - 7} ${y}h14`, colour, 5);
export const jar = (lid: string) => tub('#FFE6DC', 62, 34) + rect(-33, -42, 66, 12, lid, 5);
const bulb = (glass: string, base = metal) =>
  circle(0, -62, 30, glass) +
  path('M-16 -40H16L11 -24H-11Z', glass) +
  rect(-12, -26, 24, 20, base, 4) +
  line('M-12 -19H12M-12 -12H12', '#8F9DA3', 2);
export const bag = (colour: string) => path('M-32 -66H32L38 0H-38Z', colour);

/** The key is the number in the picture's file name. */
export const recyclingItems: Record<number, string> = {
  // Bottles
  1: drinkBottle(clear, '#2F9BE8', SKY, line('M-15 0Q-7.5 -9 0 0T15 0', '#fff', 4)),
  2: drinkBottle(
    '#5A2E22',
    SUNSET,
    SUNSET,
    circle(-7, 3, 4, '#fff') + circle(6, -4, 5, '#fff') + circle(8, 8, 2.5, '#fff'),
  ),
  3: drinkBottle('#E8A33B', FOREST, '#FFF1C9', put(path(leafShape, TEAL), 0, 11, { scale: 0.4 })),
  4:
    path('M-12 -84H12V-74Q28 -66 28 -50V-8Q28 0 20 0H-20Q-28 0 -28 -8V-50Q-28 -66 -12 -74Z', '#F4F8F9') +
    path('M14 -56H22V-26H14Z', '#CBD8DC') +
    rect(-14, -96, 28, 13, '#1FA56B', 4) +
    rect(-28, -44, 36, 26, '#CDEBFF') +
    put(drop('#fff'), -10, -31, { scale: 0.7 }),
  6: pump('#E4EDF0') + line('M-8 -70L8 -66L-8 -62L8 -58L-8 -54L8 -50', '#7C8F97', 4),
  7:
    path(
      'M-22 0V-46Q-34 -52 -34 -66Q-34 -74 -27 -74Q-21 -74 -20 -64V-90Q-20 -97 -14 -97T-8 -90V-62V-96Q-8 -100 -2 -100T4 -96V-62V-92Q4 -98 10 -98T16 -92V-60V-82Q16 -88 22 -88T28 -82V-46Q28 -36 22 -30V0Z',
      MUSTARD,
    ) + rect(-26, -12, 52, 12, '#E5A91B', 4),
  8:
    circle(0, -46, 42, '#D9A566') +
    circle(0, -46, 33, '#EBC08A') +
    circle(0, -46, 18, '#fff') +
    circle(0, -46, 12, '#E4DDD2') +
    path('M14 -7H46V4H18Q10 2 14 -7Z', '#D9A566'),
  9:
    rect(-13, -98, 26, 14, FOREST, 4) +
    ellipse(0, -42, 26, 42, '#8ED8E8') +
    rect(-16, -54, 32, 26, '#fff', 6) +
    circle(-4, -42, 6, '#8ED8E8') +
    circle(6, -39, 4, '#8ED8E8') +
    circle(32, -72, 9, '#EAF7FB') +
    circle(42, -58, 6, '#EAF7FB'),
  10: emojiItem('lotion-bottle', 92),

  // Takeaway
  11: takeawayBox('#2F3436'),
  12:
    rect(-46, -52, 92, 10, clearEdge, 4) +
    path('M-42 -42H42Q38 0 20 0H-20Q-38 0 -42 -42Z', clear) +
    shine('M-32 -38Q-30 -14 -16 -6H-10Q-24 -16 -26 -38Z'),
  14:
    path('M-40 -22Q-36 -58 0 -58T40 -22Z', clear, { opacity: 0.85 }) +
    rect(-48, -24, 96, 8, '#2F3436', 4) +
    path('M-44 -16H44L36 0H-36Z', '#4C5458'),
  15:
    put(tub(clear, 50, 34) + rect(-28, -42, 56, 9, clearEdge, 4), -20, 0) +
    put(tub(clear, 40, 30), 28, 0) +
    ellipse(28, -30, 18, 5, '#B5552F') +
    put(rect(-22, -4, 44, 8, clearEdge, 4), 26, -58, { turn: 16 }),
  16:
    path('M-28 -86H28L20 -4Q19 0 14 0H-14Q-19 0 -20 -4Z', clear) +
    rect(-31, -92, 62, 9, clearEdge, 4) +
    shine('M-20 -78L-15 -8H-9L-13 -78Z'),
  17:
    ellipse(0, -42, 46, 34, '#E4EAEC') +
    ellipse(0, -46, 40, 28, '#fff') +
    ellipse(0, -46, 28, 18, '#F0F4F5') +
    ellipse(8, -38, 7, 3.6, '#8B9AA0'),
  18: [-1, 1]
    .map((side) =>
      put(
        line('M0 0V-62L22 -84', '#fff', 12) +
          line('M0 0V-62L22 -84', SUNSET, 12, { 'stroke-dasharray': '7 12', 'stroke-linecap': 'butt' }),
        side * -20,
        -6,
        { turn: side * 18, flip: side < 0 },
      ),
    )
    .join(''),
  19:
    line('M-30 -4V-50M-38 -92V-66Q-38 -54 -30 -54T-22 -66V-92M-30 -92V-56', '#DCE5E8', 6) +
    line('M2 -4V-56', '#DCE5E8', 7) +
    ellipse(2, -74, 12, 19, '#DCE5E8') +
    line('M34 -4V-46', '#DCE5E8', 7) +
    path('M30 -94Q44 -88 44 -58V-44H30Z', '#DCE5E8'),
  20:
    path('M-44 -34L-38 -82Q-37 -88 -30 -88H30Q37 -88 38 -82L44 -34Z', '#F4F7F8') +
    path('M-46 -34H46L38 -4Q37 0 31 0H-31Q-37 0 -38 -4Z', '#E6ECEE') +
    dots([-28, -76], 7, 3, 9.5, 1.8, '#CBD5D8') +
    dots([-30, -24], 7, 2, 10, 1.8, '#C2CDD1'),
  21:
    path('M-46 -44H46L38 -4Q37 0 31 0H-31Q-37 0 -38 -4Z', '#4C5458') +
    ellipse(0, -44, 46, 12, '#2F3436') +
    ellipse(-14, -45, 18, 6, '#fff') +
    ellipse(16, -43, 18, 5, '#B5552F') +
    path('M30 -40Q36 -26 32 -14Q27 -26 26 -40Z', '#B5552F'),
  22:
    put(
      path('M-20 -74H20L14 0H-14Z', paper) + rect(-23, -80, 46, 8, '#E4DDD2', 4) + rect(-18, -48, 36, 20, TEAL),
      -26,
      0,
    ) + emojiItem('takeout-box', 58, 24),

  // Cartons and paper
  23: carton('#8FD3F5') + ellipse(-9, -34, 8, 6, '#2F3436') + ellipse(9, -20, 9, 7, '#2F3436'),
  24: emojiItem('beverage-box', 92),
  25:
    rect(-24, -74, 48, 74, MUSTARD, 4) +
    line('M8 -74V-90L20 -96', '#fff', 5) +
    circle(0, -34, 17, '#FFF6C9') +
    circle(0, -34, 12, '#F6D743') +
    line('M0 -46V-22M-10.4 -40L10.4 -28M10.4 -40L-10.4 -28', '#FFF6C9', 2),
  27:
    rect(-24, -88, 48, 88, '#EAF6E8', 4) +
    rect(-9, -98, 18, 11, '#1FA56B', 3) +
    rect(-24, -54, 48, 36, '#1FA56B') +
    put(path(leafShape, '#fff'), 0, -22, { scale: 0.5 }),
  29: emojiItem('newspaper', 92),
  30: emojiItem('books', 92),
  31: put(emojiItem('page-facing-up', 76), -10, -2, { turn: -10 }) + emojiItem('page-facing-up', 76, 10),
  32:
    rect(-42, -44, 84, 44, '#8ED8E8', 6) +
    rect(-42, -30, 84, 12, '#fff', 0, { opacity: 0.5 }) +
    path('M-20 -44Q-28 -74 -6 -90Q-2 -74 10 -88Q30 -70 20 -44Z', '#fff') +
    ellipse(0, -44, 24, 4, '#5AA9BA'),
  33: emojiItem('receipt', 92),
  34:
    put(rect(-8, -86, 22, 86, '#C08BE8', 6) + line('M3 -78V-8', '#E4C6FA', 5), 26, 0, { turn: 10 }) +
    rect(-40, -80, 54, 72, '#fff', 4) +
    [-28, -12]
      .flatMap((y) =>
        [-26, 0].map((x) =>
          put(
            path('M0 -9L2.8 -3L9 -2.5L4.3 2L5.7 8.5L0 5L-5.7 8.5L-4.3 2L-9 -2.5L-2.8 -3Z', MUSTARD),
            x,
            y - 32 + (y + 28),
          ),
        ),
      )
      .join(''),
  35:
    path('M-36 -84L-8 -90L20 -82L38 -60L32 -30L38 -6L4 0L-30 -4L-40 -34Z', paper) +
    line('M-20 -70L-4 -52L-22 -34M14 -66L6 -40L24 -20', '#E3D9C0', 3) +
    ellipse(-10, -22, 12, 8, '#C99A5B', { opacity: 0.7 }) +
    ellipse(16, -52, 9, 7, '#C99A5B', { opacity: 0.7 }),

  // Metal and glass
  36: can() + ellipse(0, -78, 16, 3.6, '#E9EFF1') + ellipse(3, -79, 6, 2, '#8F9DA3'),
  37:
    rect(-26, -58, 52, 58, metal, 4) +
    line('M-26 -44H26M-26 -32H26M-26 -20H26', '#9FAEB4', 3) +
    ellipse(0, -58, 26, 7, '#7C8F97') +
    put(ellipse(0, -20, 25, 21, '#DCE5E8') + ellipse(0, -20, 18, 14, metal), 4, -58, { turn: 14 }),
  38:
    rect(-38, -48, 76, 48, '#2B8FB8', 6) +
    ellipse(0, -48, 38, 9, '#DCE5E8') +
    ellipse(0, -51, 38, 9, metal) +
    circle(0, -22, 13, '#FFE6B0') +
    dots([-5, -26], 2, 2, 9, 1.8, '#A56F40'),
  39:
    rect(-34, -70, 30, 70, SUNSET, 6) +
    rect(-28, -82, 18, 13, metal, 4) +
    rect(-23, -90, 8, 9, '#fff', 2) +
    flame(-19, -36) +
    rect(6, -44, 36, 44, '#7C8F97', 4) +
    ellipse(24, -44, 18, 5, metal) +
    flame(24, -20),
  40: put(glassBottle(), -20, 0, { scale: 0.86 }) + put(glassBottle('#9A5B2A', '#fff'), 22, 0, { scale: 0.76 }),
  41: emojiItem('jar', 92),
  42:
    rect(20, -98, 10, 98, '#F2F7F8', 5) +
    rect(20, -98, 10, 8, metal, 2) +
    rect(20, -8, 10, 8, metal, 2) +
    put(bulb('#FFF0A8'), -14, 0, { scale: 0.95 }),
  43: put(emoji('window'), -4, -84, { scale: 1.6 }) + emojiItem('mirror', 66, -18),
  44: emojiItem('wine-glass', 74, -18) + emojiItem('teacup-without-handle', 50, 24),
  45:
    rect(-11, -92, 22, 14, '#F4F8F9', 4) +
    path('M-12 -78H12Q26 -70 26 -54V-8Q26 0 18 0H-18Q-26 0 -26 -8V-54Q-26 -70 -12 -78Z', '#9A5B2A') +
    rect(-26, -50, 52, 34, '#fff') +
    cross(0, -33, SUNSET),

  // Lamps and batteries
  46:
    line('M-14 -36Q-24 -50 -10 -56T10 -66T-8 -78T8 -92M14 -36Q26 -52 12 -60T-8 -72', '#E9EFF1', 11) +
    path('M-20 -38H20L14 -14H-14Z', '#fff') +
    rect(-10, -16, 20, 16, metal, 3),
  47:
    circle(-4, -46, 32, 'none', { stroke: '#E9EFF1', 'stroke-width': 13 }) +
    put(rect(-50, -7, 100, 14, '#fff', 7) + rect(-50, -7, 9, 14, metal, 3) + rect(41, -7, 9, 14, metal, 3), 0, -46, {
      turn: -32,
    }),
  48: emojiItem('light-bulb', 92),
  49:
    circle(0, -66, 27, '#fff') +
    path('M-27 -62H27L16 -24H-16Z', '#DCE5E8') +
    line('M-16 -58L-9 -28M0 -58V-28M16 -58L9 -28', '#A9B7BC', 3) +
    rect(-12, -25, 24, 20, metal, 4) +
    words('LED', 0, -66, { size: 15, colour: FOREST }),
  51:
    rect(10, -78, 36, 62, '#4C5458', 6) +
    dots([18, -26], 3, 1, 9, 2.4, TEAL) +
    rect(-34, -80, 36, 80, '#1FB573', 6) +
    rect(-24, -88, 16, 9, metal, 3) +
    put(icon('refresh-cw', '#fff', 2.6), -30, -56, { scale: 1.15 }),
  52:
    rect(-8, -56, 54, 56, '#4C5458', 5) +
    rect(0, -64, 11, 9, SUNSET, 2) +
    rect(27, -64, 11, 9, '#8F9DA3', 2) +
    words('+  –', 19, -26, { size: 20, colour: '#fff' }) +
    rect(-42, -74, 26, 74, MUSTARD, 5) +
    rect(-42, -74, 26, 22, '#2F3436', 5) +
    rect(-34, -81, 10, 8, metal, 2),

  // Other plastics
  53:
    path('M-16 -84H18V-74H30Q36 -74 36 -66V-8Q36 0 28 0H-28Q-36 0 -36 -8V-54Q-36 -68 -16 -74Z', '#4DA6F2') +
    path('M16 -62H25V-28H16Z', '#fff', { opacity: 0.8 }) +
    rect(-16, -97, 34, 14, SUNSET, 4) +
    rect(-30, -46, 42, 36, '#fff', 4) +
    emojiItem('t-shirt', 30, -9, -13),
  54:
    rect(-36, -92, 72, 92, '#9ADCEB', 5, { opacity: 0.75 }) +
    rect(-26, -82, 46, 72, '#fff', 2) +
    line('M-18 -70H12M-18 -60H12M-18 -50H2', '#CBD8DC', 3) +
    resin('3', 12, -24, 0.46),
  55:
    rect(-32, -82, 64, 82, clear, 5) +
    path('M-32 -82H32V-96H-32Z', '#B9E3EF') +
    circle(0, -89, 4, '#fff') +
    shine('M-24 -74V-8H-16V-74Z') +
    resin('3', 8, -34, 0.52),
  56:
    bag('#fff') +
    line('M-18 -62V-78Q-18 -96 -8 -96M-8 -96Q-2 -96 -2 -78V-62', '#DCE5E8', 6) +
    line('M2 -62V-78Q2 -96 10 -96T18 -78V-62', '#C6D3D8', 6) +
    put(path(leafShape, TEAL), 0, -14, { scale: 0.6 }),
  57:
    path('M-42 -84H22Q42 -84 42 -64V0H-42Z', '#CDEBFF') +
    path('M22 -84Q42 -84 42 -64Q24 -62 22 -84Z', '#8FCBEF') +
    dots([-32, -72], 4, 1, 15, 5, '#fff') +
    dots([-32, -57], 5, 4, 16, 5, '#fff'),
  58:
    [-62, -31, 0]
      .map(
        (y) =>
          rect(-34, y - 29, 68, 27, clear, 12) +
          shine(`M-24 ${y - 22}Q0 ${y - 28} 24 ${y - 22}Q0 ${y - 24} -24 ${y - 18}Z`),
      )
      .join('') + line('M-30 -31H30M-30 -62H30', clearEdge, 2.5),
  59:
    rect(-44, -72, 88, 72, '#8F9DA3', 4) +
    path('M-44 -72H44L36 -58H-36Z', '#7C8B91') +
    rect(-30, -46, 52, 32, '#fff', 2) +
    line('M-24 -37H10M-24 -29H14M-24 -21H0', '#8F9DA3', 3),
  60:
    emojiItem('pear', 74, 0, -8) +
    line('M-34 -18L-10 -70M-18 -6L14 -76M4 -2L30 -62M34 -18L10 -70M18 -6L-14 -76M-4 -2L-30 -62', '#fff', 4.5) +
    ellipse(0, -10, 36, 10, '#F0F4F5'),
  61: (
    [
      [-24, -8, '#2F9BE8'],
      [24, -8, SUNSET],
      [0, -46, '#1FA56B'],
    ] as const
  )
    .map(([x, y, colour]) =>
      put(
        rect(-20, -22, 40, 22, colour, 4) +
          line('M-12 -17V-5M-4 -17V-5M4 -17V-5M12 -17V-5', '#fff', 2, { opacity: 0.6 }) +
          ellipse(0, -22, 20, 6, '#fff', { opacity: 0.35 }),
        x,
        y,
      ),
    )
    .join(''),
  62:
    rect(-46, -64, 92, 13, '#2F9BE8', 5) +
    path('M-42 -51H42L36 -4Q35 0 29 0H-29Q-35 0 -36 -4Z', clear) +
    shine('M-32 -46L-28 -8H-21L-24 -46Z'),
  63:
    path('M-42 -80H-12V-30H40V0H-42Z', '#F4F7F8') +
    path('M-12 -80L-2 -70V-38H-12ZM40 -30L46 -24V-6L40 0Z', '#D4DDE0') +
    dots([-35, -72], 3, 8, 9, 1.8, '#C8D2D6') +
    dots([-2, -22], 5, 2, 9, 1.8, '#C8D2D6'),
  64: emojiItem('optical-disk', 92),
  65:
    path('M-42 -52L0 -92L42 -52Z', clearEdge) +
    dots([-16, -64], 5, 1, 8, 3.4, '#fff') +
    rect(-42, -54, 84, 54, clear, 4) +
    line('M-42 -52L0 -24L42 -52', clearEdge, 3),
  66:
    rect(-38, -94, 76, 94, clear, 4, { opacity: 0.85 }) +
    rect(-38, -94, 76, 9, clearEdge, 3) +
    put(emojiItem('t-shirt', 60), 0, -14) +
    shine('M-30 -80V-10H-24V-80Z'),
  67:
    rect(-20, -88, 40, 76, '#CDEBF5', 4) +
    ellipse(0, -88, 20, 6, '#E9F7FB') +
    ellipse(0, -88, 9, 3, '#C98E5A') +
    path('M20 -80H44V-4Q32 -10 20 -12Z', '#CDEBF5', { opacity: 0.6 }) +
    ellipse(0, -12, 20, 6, '#A9D5E2'),
  68: emojiItem('package', 92),

  // Beauty
  69:
    rect(-8, -98, 16, 20, '#E4EAEC', 4) +
    path('M-8 -80H8Q20 -74 20 -60V-8Q20 0 12 0H-12Q-20 0 -20 -8V-60Q-20 -74 -8 -80Z', '#D5F0EE') +
    put(drop(TEAL), 0, -32),
  70:
    tub('#FFE6DC', 62, 34) +
    ellipse(0, -34, 31, 7, '#fff') +
    put(rect(-30, -6, 60, 12, SUNSET, 5), 36, -28, { turn: -62, scale: 0.9 }),
  71:
    rect(-13, -84, 26, 28, '#2F3436', 4) +
    rect(-26, -56, 52, 56, '#F2C6A0', 6) +
    rect(-16, -38, 32, 20, '#fff', 3, { opacity: 0.8 }),
  72: emojiItem('lipstick', 92),
  73:
    put(rect(-9, -84, 18, 84, '#2F3436', 6) + rect(-9, -60, 18, 4, MUSTARD), -18, 0) +
    put(
      rect(-8, -34, 16, 34, '#2F3436', 6) +
        line('M0 -34V-52', '#8F9DA3', 3) +
        path('M-6 -52L-4 -88Q0 -94 4 -88L6 -52Z', '#4C5458') +
        line('M-9 -58H9M-9 -66H9M-8 -74H8M-7 -82H7', '#2F3436', 2),
      22,
      0,
    ),
  74:
    tub('#FFE6DC', 70, 42) +
    ellipse(0, -42, 35, 9, '#fff') +
    path('M-26 -44Q-14 -54 0 -46T26 -44Q20 -34 0 -36T-26 -44Z', '#F7C9B4') +
    path('M24 -42Q30 -30 26 -18Q20 -28 18 -40Z', '#F7C9B4'),
};
