import { FOREST, MUSTARD, SUNSET, TEAL } from '../app/kit/look/colours.ts';
import { circle, cut, line, path, put, rect } from './svg.ts';
import { words } from './words.ts';

// Drawings that several pictures share. If a thing "stands on 0, 0", the middle of its lower edge is at that point.

/** A leaf, 58 high, that stands on 0, 0. */
export const leafShape = 'M0 0C-27 -9 -25 -40 0 -58C25 -40 27 -9 0 0Z';
export const leaf = (colour: string, vein = 'rgba(255,255,255,0.55)') =>
  path(leafShape, colour) + line('M0 -7V-40M0 -18L-9 -27M0 -18L9 -27', vein, 2.4);

/** The programme's logo: three leaves, centred on 0, 0. */
export const mark = () =>
  put(leaf(MUSTARD), -3, 20, { turn: -52 }) +
  put(leaf(SUNSET), 3, 20, { turn: 52 }) +
  put(leaf(TEAL), 0, 22, { scale: 1.12 });

/** A strip of light across a disc of radius `r`. `from` and `to` are its upper and lower edge. */
const band = (r: number, from: number, to: number) => {
  const [a, b] = [from, to].map((height) => Math.round(Math.sqrt(r * r - height * height) * 10) / 10);
  return `M${-a} ${from}H${a}A${r} ${r} 0 0 1 ${b} ${to}H${-b}A${r} ${r} 0 0 1 ${-a} ${from}Z`;
};

/** The coin that stands for points, centred on 0, 0, with a radius of 50. */
export const coin = (isGrey = false) => {
  const [edge, face, shine, sign] = isGrey
    ? ['#A9AFAD', '#C9CECC', '#DADEDC', '#F4F6F5']
    : ['#F2AE1C', MUSTARD, '#FFE58A', FOREST];
  return (
    circle(0, 0, 50, edge) +
    circle(0, 0, 41, face) +
    path(band(41, -30, -17) + band(41, -10, -5), shine, { transform: 'rotate(-45)' }) +
    put(
      path(leafShape, sign) + line('M0 9V-38M0 -16L-10 -26M0 -16L10 -26', face, 3.4) + line('M0 9V0', sign, 5),
      -15,
      18,
      { turn: 38 },
    )
  );
};

/** A coupon, 100 x 64, centred on 0, 0. */
export const coupon = (colour = SUNSET, sign = words('%', 20, 12, { size: 34, colour: '#fff' })) =>
  path(
    'M-42 -32H42Q50 -32 50 -24V-9A9 9 0 0 0 50 9V24Q50 32 42 32H-42Q-50 32 -50 24V9A9 9 0 0 0 -50 -9V-24Q-50 -32 -42 -32Z',
    colour,
  ) +
  line('M-14 -22V22', 'rgba(255,255,255,0.7)', 3, { 'stroke-dasharray': '0.1 8' }) +
  sign;

/** A cloud, about 90 wide, that stands on 0, 0. */
export const cloud = (colour = '#fff') =>
  path('M-32 0A15 15 0 0 1 -30 -30A22 22 0 0 1 10 -38A17 17 0 0 1 36 -22A11.5 11.5 0 0 1 34 0Z', colour);

export const sun = (r: number) => circle(0, 0, r * 1.36, MUSTARD, { opacity: 0.28 }) + circle(0, 0, r, MUSTARD);

/** A round tree that stands on 0, 0, 100 high. */
export const tree = (colour = '#1FB573', dark = '#17935D') =>
  rect(-4, -34, 8, 34, '#8A5A3C', 3) +
  circle(0, -66, 32, colour) +
  circle(-18, -48, 21, colour) +
  circle(18, -48, 21, colour) +
  line('M-12 -44Q-2 -36 8 -44M6 -62Q14 -56 22 -62', dark, 4);

/** A fir that stands on 0, 0, 100 high. */
export const fir = (colour = '#0B7A55') =>
  rect(-4, -16, 8, 16, '#8A5A3C', 2) +
  path('M-4 -97Q0 -103 4 -97L22 -66Q25 -60 18 -60H-18Q-25 -60 -22 -66Z', colour) +
  path('M-4 -78L4 -78L29 -42Q32 -36 25 -36H-25Q-32 -36 -29 -42Z', colour) +
  path('M-4 -56L4 -56L34 -20Q37 -13 30 -13H-30Q-37 -13 -34 -20Z', colour);

/** A row of houses, up to 132 high with their aerials. It stands on the line from 0, 0 to `width`, 0. */
export const skyline = (width: number, colour: string, light: string) => {
  const heights = [58, 92, 44, 118, 70, 84, 50, 104, 64, 88, 40, 76];
  const houses: string[] = [];
  for (let x = 0, i = 0; x < width; i++) {
    const height = heights[i % heights.length];
    const wide = 22 + ((i * 7) % 13);
    const left = x;
    houses.push(rect(x, -height, wide, height, colour, 3));
    for (let y = 10; y < height - 12; y += 12) {
      houses.push(...[5, wide - 10].map((at) => rect(left + at, y - height, 5, 6, light, 1)));
    }
    if (i % 4 === 3) houses.push(line(`M${x + wide / 2} ${-height}v-14`, colour, 2.5));
    x += wide + 3;
  }
  return houses.join('');
};

// --- things to recycle, refill or buy: each stands on 0, 0 ---

/** A plastic drinks bottle, 110 high. */
export const bottle = (label = TEAL, water = '#BDE9FF') =>
  rect(-9, -110, 18, 11, '#1E9BE9', 3) +
  path(
    'M-8 -99H8V-92Q8 -86 15 -80Q22 -74 22 -64V-8Q22 0 14 0H-14Q-22 0 -22 -8V-64Q-22 -74 -15 -80Q-8 -86 -8 -92Z',
    water,
  ) +
  rect(-22, -56, 44, 26, label, 0) +
  path('M-15 -72Q-17 -66 -17 -60V-8Q-17 -4 -13 -4V-68Z', '#fff', { opacity: 0.55 }) +
  put(path(leafShape, '#fff'), 0, -33, { scale: 0.32 });

/** A can, 78 high. */
export const can = (colour = SUNSET) =>
  path('M-20 -72L-16 -78H16L20 -72V-6L16 0H-16L-20 -6Z', '#D5DEE2') +
  rect(-22, -70, 44, 62, colour, 4) +
  rect(-16, -70, 7, 62, '#fff', 0, { opacity: 0.3 }) +
  circle(4, -38, 12, '#fff', { opacity: 0.92 }) +
  put(path(leafShape, colour), 4, -30, { scale: 0.28 });

/** A drink carton, 92 high. */
export const carton = (colour = MUSTARD) =>
  path('M-22 -68L-14 -86H14L22 -68V-4Q22 0 18 0H-18Q-22 0 -22 -4Z', '#FFFDF4') +
  rect(-14, -92, 28, 9, colour, 2) +
  rect(-22, -50, 44, 50, colour, 4) +
  path('M-22 -68L-14 -86H14L22 -68Z', '#EADFC0') +
  put(path(leafShape, '#fff'), 0, -10, { scale: 0.5 });

/** A pump bottle of soap or shampoo, 92 high. */
export const pump = (colour = '#FFB9A8') =>
  path('M-4 -92H12Q20 -92 22 -86L14 -84H-4Z', SUNSET) +
  rect(-4, -90, 8, 18, SUNSET) +
  rect(-9, -76, 18, 9, SUNSET, 3) +
  path('M-10 -68H10Q24 -64 24 -48V-9Q24 0 15 0H-15Q-24 0 -24 -9V-48Q-24 -64 -10 -68Z', colour) +
  path('M-17 -50Q-17 -60 -9 -62V-8H-17Z', '#fff', { opacity: 0.4 }) +
  path('M0 -48C-8 -36 -11 -31 -11 -25A11 11 0 0 0 11 -25C11 -31 8 -36 0 -48Z', '#fff');

/** A bottle of dark glass, 112 high. */
export const glassBottle = (colour = '#1FA56B', label = MUSTARD) =>
  rect(-8, -112, 16, 10, '#E9EEF0', 3) +
  path(
    'M-7 -102H7V-82Q7 -74 15 -68Q21 -63 21 -54V-8Q21 0 13 0H-13Q-21 0 -21 -8V-54Q-21 -63 -15 -68Q-7 -74 -7 -82Z',
    colour,
  ) +
  rect(-21, -46, 42, 26, label) +
  path('M-15 -58V-6H-10V-62Z', '#fff', { opacity: 0.35 }) +
  circle(0, -33, 7, '#fff');

/** A takeaway box of clear plastic with its lid, 92 wide and 50 high. */
export const takeawayBox = (colour = FOREST) =>
  path('M-42 -34H42L36 -5Q35 0 30 0H-30Q-35 0 -36 -5Z', colour) +
  path('M-42 -34H42L40 -24H-40Z', '#000', { opacity: 0.16 }) +
  path('M-38 -40Q-36 -50 -28 -50H28Q36 -50 38 -40Z', '#DDF1F4') +
  rect(-46, -42, 92, 9, '#BFE0E6', 4) +
  put(path(leafShape, '#fff'), 0, -6, { scale: 0.34 });

/** A reusable cup, 76 high. */
export const cup = (colour = TEAL) =>
  path('M-24 -66H24L18 -4Q17.5 0 13 0H-13Q-17.5 0 -18 -4Z', colour) +
  rect(-27, -76, 54, 12, FOREST, 5) +
  rect(-21.5, -44, 43, 16, '#fff', 2, { opacity: 0.85 });

/** A recycling bin with a lid and the three arrows, 114 high. */
export const bin = (colour = '#15B371', dark = '#0C8A57') =>
  path('M-40 -92H40L33 -6Q32 0 26 0H-26Q-32 0 -33 -6Z', colour) +
  path('M18 -92H40L33 -6Q32 0 26 0H12Z', dark, { opacity: 0.35 }) +
  rect(-46, -106, 92, 16, dark, 7) +
  rect(-14, -114, 28, 10, dark, 4) +
  put(arrows('#fff'), 0, -46, { scale: 0.52 });

/** The recycling sign of three arrows, about 80 wide, centred on 0, 0. */
export const arrows = (colour: string) =>
  [0, 120, 240]
    .map((turn) =>
      put(
        line('M-19 -25L-9 -39Q0 -50 9 -39L18 -25', colour, 11, { 'stroke-linecap': 'butt' }) +
          path('M8 -16L31 -28L27 -5Z', colour),
        0,
        4,
        { turn },
      ),
    )
    .join('');

/** A phone that shows `screen`, 92 x 180, centred on 0, 0. */
export const phone = (screen: string, colour = FOREST) =>
  rect(-46, -90, 92, 180, colour, 15) +
  cut(rect(-40, -84, 80, 168, '#000', 10), rect(-40, -84, 80, 168, '#fff') + screen) +
  rect(-12, -80, 24, 5, colour, 2.5);

/** A small star with four points, centred on 0, 0. */
export const sparkle = (colour = MUSTARD) =>
  path('M0 -10Q1.5 -1.5 10 0Q1.5 1.5 0 10Q-1.5 1.5 -10 0Q-1.5 -1.5 0 -10Z', colour);

/** Confetti in a box. The pieces are in the same places each time. */
export const confetti = (width: number, height: number, count: number) => {
  const colours = [TEAL, MUSTARD, SUNSET, '#6AB3FF', '#fff'];
  return Array.from({ length: count }, (_, i) => {
    const x = ((i * 0.618034) % 1) * width;
    const y = ((i * 0.381966 + 0.13 * (i % 5)) % 1) * height;
    const colour = colours[i % colours.length];
    return put(i % 3 ? rect(-3, -1.8, 7, 3.6, colour, 1) : circle(0, 0, 2.4, colour), x, y, { turn: (i * 47) % 180 });
  }).join('');
};

/** A market stall with a striped awning, 176 wide and 150 high, that stands on 0, 0. `goods` lie on its table. */
export const stall = (colour = SUNSET, goods = '') =>
  rect(-74, -122, 6, 122, '#B27A4E') +
  rect(68, -122, 6, 122, '#B27A4E') +
  goods +
  rect(-80, -52, 160, 52, '#D79A63', 4) +
  rect(-80, -52, 160, 9, '#B27A4E', 3) +
  Array.from({ length: 8 }, (_, i) => {
    const x = -88 + i * 22;
    return path(`M${x + 4} -150H${x + 20}L${x + 22} -116A11 11 0 0 1 ${x} -116Z`, i % 2 ? '#fff' : colour);
  }).join('');

/** A train in the colours of the programme, 190 wide and 70 high, that stands on 0, 0. */
export const train = () =>
  path('M-95 -70H46Q84 -68 95 -22Q96 -8 84 -8H-95Z', '#F4F8F9') +
  path('M-95 -26H94.5Q96 -8 84 -8H-95Z', TEAL) +
  path('M48 -60Q74 -58 84 -32H48Z', '#2B6E8C') +
  [-84, -50, -16, 18].map((x) => rect(x, -60, 26, 24, '#8FE3F2', 4)).join('') +
  rect(-95, -30, 188, 4, FOREST) +
  [-66, -36, 30, 60].map((x) => circle(x, -6, 6, '#3C4A4F')).join('');

/** A water dispenser, 130 high, that stands on 0, 0. */
export const fountain = () =>
  rect(-32, -130, 64, 130, '#F4F8F9', 9) +
  rect(-32, -130, 64, 34, '#2BB4E9', 9) +
  rect(-32, -106, 64, 12, '#2BB4E9') +
  path('M0 -126Q11 -113 0 -106Q-11 -113 0 -126Z', '#fff') +
  rect(-22, -84, 44, 50, '#D6E9F0', 5) +
  rect(-6, -84, 12, 9, '#7C8F97', 2) +
  rect(-22, -22, 44, 7, '#D6E9F0', 3.5);
