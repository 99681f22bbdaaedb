import { FOREST, MUSTARD, MUSTARD_2, TEAL, WHITE } from '../../app/kit/look/colours.ts';
import { animation, layer, shapesOf } from '../lottie.ts';
import { penguin } from '../mascots.ts';
import { circle, line, path, rect } from '../svg.ts';
import { train } from '../things.ts';

const card =
  rect(-50, -32, 100, 64, MUSTARD, 9) +
  path('M-50 6Q-16 -16 16 2T50 -6V23A9 9 0 0 1 41 32H-41A9 9 0 0 1 -50 23Z', MUSTARD_2) +
  rect(-39, -23, 20, 15, WHITE, 3);

export const animations = {
  /** The card moves down, a tick appears and the train departs. */
  octopusLinked: () =>
    animation('Octopus linked', { width: 307, height: 175, frames: 120 }, [
      layer('Tick', shapesOf(circle(0, 0, 20, TEAL) + line('M-8 1L-2 7L9 -6', FOREST, 4.5)), {
        at: [196, 52],
        scale: { 0: [0, 0], 30: [0, 0], 42: [120, 120], 50: [100, 100], 108: [100, 100], 119: [0, 0] },
      }),
      layer('Card', shapesOf(card), {
        at: { 0: [153, 40], 22: [153, 72], 34: [153, 68], 108: [153, 68], 119: [153, 40] },
        turn: { 0: -12, 22: -4, 108: -4, 119: -12 },
      }),
      layer('Penguin', shapesOf(penguin({ left: 'up', right: 'up', face: 'laughing' })), {
        around: [100, 236],
        at: { 0: [254, 164], 40: [254, 164], 54: [254, 148], 68: [254, 164], 82: [254, 148], 96: [254, 164] },
        scale: [48, 48],
      }),
      layer('Train', shapesOf(train()), {
        at: { 0: [88, 164], 36: [88, 164], 60: [110, 164], 100: [110, 164], 119: [88, 164] },
        scale: [84, 84],
      }),
    ]),
};
