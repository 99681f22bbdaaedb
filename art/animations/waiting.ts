import { FOREST, MUSTARD, PRIMARY_GREEN, SUNSET, TEAL } from '../../app/kit/look/colours.ts';
import { animation, group, layer, shapesOf, trace } from '../lottie.ts';
import { bear, penguin } from '../mascots.ts';
import { circle, ellipse, line, path, put } from '../svg.ts';
import { leafShape } from '../things.ts';

/** A dot that jumps twice, from the frame `start` on. Its green is visible on both white and dark buttons. */
const dot = (x: number, start: number) =>
  layer(`Dot ${x}`, shapesOf(circle(0, 0, 15, PRIMARY_GREEN)), {
    at: {
      [start]: [x, 85],
      [start + 15]: [x, 65],
      [start + 30]: [x, 85],
      [start + 45]: [x, 65],
      [start + 60]: [x, 85],
    },
  });

/** A mascot that hops once, from the frame `start` on, and its shadow. */
const hopping = (name: string, drawing: string, x: number, start: number) => [
  layer(name, shapesOf(drawing), {
    around: [100, 236],
    at: { [start]: [x, 350], [start + 8]: [x, 350], [start + 22]: [x, 306], [start + 36]: [x, 350] },
    scale: {
      [start]: [58, 58],
      [start + 8]: [62, 53],
      [start + 20]: [56, 61],
      [start + 36]: [62, 53],
      [start + 45]: [58, 58],
    },
  }),
  layer(`${name}'s shadow`, shapesOf(ellipse(0, 0, 46, 6, FOREST)), {
    at: [x, 350],
    opacity: 10,
    scale: { [start + 8]: [100, 100], [start + 22]: [62, 62], [start + 36]: [100, 100] },
  }),
];

export const animations = {
  loadingDots: () =>
    animation('Dots', { width: 150, height: 150, frames: 90, version: '5.1.3' }, [
      dot(30, 20),
      dot(75, 24),
      dot(120, 28),
    ]),

  /** The three leaves of the logo, which turn like a pinwheel. */
  loading: () =>
    animation('Pinwheel', { width: 32, height: 32, frames: 84 }, [
      layer(
        'Leaves',
        [TEAL, MUSTARD, SUNSET].flatMap((colour, i) =>
          shapesOf(put(path(leafShape, colour), 0, 0, { turn: i * 120, scale: 0.27 })),
        ),
        { at: [16, 17], turn: { 0: 0, 84: 360 }, scale: { 0: [100, 100], 42: [86, 86], 84: [100, 100] } },
      ),
    ]),

  /** The mascots hop one after the other. */
  loadingPage: () =>
    animation('Loading', { width: 375, height: 667, frames: 90 }, [
      ...hopping('Bear', bear({ face: 'laughing' }), 122, 0),
      ...hopping('Penguin', penguin(), 252, 45),
      ...[TEAL, MUSTARD, SUNSET].map((colour, i) =>
        layer(`Leaf ${i}`, shapesOf(put(path(leafShape, colour), 0, 13, { scale: 0.45 })), {
          at: [157 + i * 30, 402],
          scale: { [i * 20]: [60, 60], [i * 20 + 20]: [110, 110], [i * 20 + 45]: [60, 60] },
          opacity: { [i * 20]: 45, [i * 20 + 20]: 100, [i * 20 + 45]: 45 },
        }),
      ),
    ]),

  /** A disc grows, and a tick is drawn on it. For a white background. */
  tickAnimation: () =>
    animation('Tick', { width: 150, height: 150, frames: 54 }, [
      layer('Tick', [group([...shapesOf(line('M50 78l17 17l34 -38', FOREST, 11)), trace(12, 32)])]),
      layer('Disc', shapesOf(circle(0, 0, 52, TEAL)), {
        at: [75, 75],
        scale: { 0: [0, 0], 16: [112, 112], 26: [100, 100] },
      }),
    ]),
};
