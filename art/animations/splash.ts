import { FOREST, MUSTARD, SUNSET, TEAL, YELLOW_LIGHT } from '../../app/kit/look/colours.ts';
import { animation, group, layer, shapesOf } from '../lottie.ts';
import { bear, penguin } from '../mascots.ts';
import { path, put, rect, type Point } from '../svg.ts';
import { leaf, tree } from '../things.ts';
import { widthOf, words } from '../words.ts';

/** A leaf of the logo. It starts at the same place as in the phone's splash picture, closes and opens again. */
const openingLeaf = (name: string, colour: string, turn: number, size: number) =>
  layer(`${name} Leaf`, shapesOf(leaf(colour)), {
    at: { 0: [187.5, 356], 18: [187.5, 356], 58: [187.5, 292] },
    scale: {
      0: [size, size],
      16: [size * 0.8, size * 0.8],
      42: [size * 1.35, size * 1.35],
      62: [size * 1.25, size * 1.25],
    },
    turn: { 0: turn, 16: 0, 42: turn * 1.25, 62: turn, 120: turn, 170: turn * 0.9, 230: turn },
  });

/** The letters of the name appear one after the other. */
const name = 'leafora';
const wordmark = () =>
  layer(
    'Wordmark',
    [...name].map((letter, i) => {
      const x = widthOf(name.slice(0, i), 46) - widthOf(name, 46) / 2;
      const from = 46 + i * 4;
      return group(shapesOf(words(letter, 0, 0, { size: 46, colour: FOREST, align: 'left' })), {
        at: { [from]: [x, 26], [from + 20]: [x, 0] },
        opacity: { [from]: 0, [from + 12]: 100 },
      });
    }),
    { at: [187.5, 356] },
  );

/** A mascot that comes up from behind the hill and then sways. */
const rising = (title: string, drawing: string, [x, y]: Point, from: number, lean: number) =>
  layer(title, shapesOf(drawing), {
    around: [100, 236],
    at: { [from]: [x, 860], [from + 34]: [x, y - 14], [from + 50]: [x, y] },
    scale: [70, 70],
    turn: { [from + 50]: 0, [from + 75]: lean, [from + 100]: -lean, [from + 125]: lean, [from + 150]: 0 },
  });

const hill = (title: string, d: string, colour: string, from: number, more = '') =>
  layer(title, shapesOf(path(d, colour) + more), { at: { [from]: [0, 210], [from + 44]: [0, 0] } });

const nearHill = 'M0 618C70 590 130 592 190 606S310 626 375 600V900H0Z';
const farHill = 'M0 566C60 540 120 528 190 552S320 590 375 556V900H0Z';
const [nearGreen, farGreen] = ['#2FC98C', '#BFFCDB'];

/** The hills with the two mascots, who wave. */
const friends = () => [
  hill('Near hill', nearHill, nearGreen, 34),
  rising('Bear', bear({ left: 'wave', face: 'laughing' }), [122, 604], 50, 3),
  rising('Penguin', penguin({ right: 'wave' }), [250, 616], 60, -3),
  hill(
    'Far hill',
    farHill,
    farGreen,
    26,
    put(tree(), 52, 566, { scale: 0.62 }) + put(tree('#12A06A', '#0C8054'), 326, 584, { scale: 0.52 }),
  ),
];

/** The hills without the mascots, because the maintenance screen has a text in their place. */
const hillsAlone = () => [
  hill(
    'Near hill',
    nearHill,
    nearGreen,
    34,
    put(tree('#12A06A', '#0C8054'), 92, 650, { scale: 0.62 }) +
      put(tree('#0C8054', '#07663F'), 296, 660, { scale: 0.5 }),
  ),
  hill('Far hill', farHill, farGreen, 26),
];

const splash = (frames: number, ground: ReturnType<typeof friends>) =>
  animation('Splash Screen', { width: 375, height: 667, frames, version: '4.8.0' }, [
    openingLeaf('Teal', TEAL, 0, 112),
    openingLeaf('Mustard', MUSTARD, -52, 100),
    openingLeaf('Sunset', SUNSET, 52, 100),
    wordmark(),
    ...ground,
    // Larger than the picture, because a screen with another aspect ratio also shows the area around it.
    layer('Background', shapesOf(rect(-200, -200, 775, 1067, YELLOW_LIGHT))),
  ]);

export const animations = {
  splash: () => splash(240, friends()),
  maintenance: () => splash(200, hillsAlone()),
};
