import { MUSTARD, SKY, SUNSET, TEAL, WHITE } from '../../app/kit/look/colours.ts';
import { animation, group, layer, shapesOf } from '../lottie.ts';
import { bear, penguin } from '../mascots.ts';
import { circle, line, put, rect, emoji } from '../svg.ts';
import { coin, leaf, sparkle } from '../things.ts';

const colours = [TEAL, SUNSET, SKY, WHITE, '#12C980'];

/** Confetti that bursts out of one point and sinks. The further it flies (`reach`), the larger its pieces are. */
const burst = (x: number, y: number, reach: number, start: number, count = 18) =>
  layer(
    `Confetti ${x}`,
    Array.from({ length: count }, (_, i) => {
      const angle = (Math.PI * (i + 0.5)) / count;
      const far = reach * (0.65 + ((i * 37) % 40) / 100);
      const [dx, dy] = [Math.cos(angle) * far, -Math.sin(angle) * far];
      const end = start + 62 + (i % 5) * 4;
      const bit = i % 3 ? rect(-4, -2.2, 8, 4.4, colours[i % 5], 1) : circle(0, 0, 2.8, colours[i % 5]);
      return group(shapesOf(put(bit, 0, 0, { scale: Math.max(1, reach / 130) })), {
        at: { [start]: [x, y], [start + 30]: [x + dx, y + dy], [end]: [x + dx * 1.12, y + dy + reach * 0.5] },
        turn: { [start]: 0, [end]: i % 2 ? 300 : -260 },
        opacity: { [start]: 0, [start + 4]: 100, [end - 16]: 100, [end]: 0 },
      });
    }),
  );

/** A mascot that jumps twice, from the frame `start` on. */
const jumping = (name: string, drawing: string, x: number, y: number, size: number, start: number, lean: number) => {
  const [low, high] = [
    [x, y],
    [x, y - size * 0.36],
  ];
  const [calm, flat, tall] = [
    [size, size],
    [size * 1.06, size * 0.92],
    [size * 0.97, size * 1.05],
  ];
  return layer(name, shapesOf(drawing), {
    around: [100, 236],
    at: { [start]: low, [start + 16]: high, [start + 32]: low, [start + 48]: high, [start + 64]: low },
    scale: {
      [start - 8]: calm,
      [start]: flat,
      [start + 12]: tall,
      [start + 32]: flat,
      [start + 44]: tall,
      [start + 64]: flat,
      [start + 74]: calm,
    },
    turn: { [start]: 0, [start + 16]: lean, [start + 32]: 0, [start + 48]: -lean, [start + 64]: 0 },
  });
};

const twinkle = (x: number, y: number, size: number, start: number, colour = WHITE) =>
  layer(`Sparkle ${x}`, shapesOf(sparkle(colour)), {
    at: [x, y],
    scale: { [start]: [0, 0], [start + 14]: [size, size], [start + 30]: [0, 0] },
    turn: { [start]: 0, [start + 30]: 60 },
  });

const cheer = { left: 'up', right: 'up', face: 'laughing' } as const;

export const animations = {
  reward: () =>
    animation('Reward', { width: 307, height: 175, frames: 120 }, [
      layer('Coin', shapesOf(coin()), {
        at: { 0: [153.5, 150], 22: [153.5, 46], 40: [153.5, 56], 70: [153.5, 50], 100: [153.5, 56], 119: [153.5, 150] },
        scale: { 0: [20, 20], 22: [56, 56], 34: [50, 50], 100: [50, 50], 119: [20, 20] },
        opacity: { 0: 0, 8: 100, 108: 100, 119: 0 },
      }),
      twinkle(112, 34, 110, 30),
      twinkle(198, 40, 90, 44),
      twinkle(186, 78, 70, 70),
      jumping('Bear', bear(cheer), 82, 164, 50, 8, -5),
      jumping('Penguin', penguin(cheer), 226, 164, 48, 18, 5),
      burst(153, 96, 112, 14, 22),
    ]),

  congratulation: () =>
    animation('Congratulation', { width: 1228, height: 700, frames: 150, rate: 29.97, version: '5.11.0' }, [
      layer('Trophy', shapesOf(emoji('trophy')), {
        around: [16, 30],
        at: [614, 640],
        scale: {
          0: [1050, 1050],
          12: [1150, 960],
          26: [980, 1150],
          40: [1050, 1050],
          75: [1050, 1050],
          87: [1150, 960],
          101: [980, 1150],
          115: [1050, 1050],
        },
      }),
      twinkle(470, 150, 420, 8),
      twinkle(760, 190, 360, 30),
      twinkle(614, 110, 480, 56),
      twinkle(500, 260, 300, 90),
      jumping('Bear', bear(cheer), 320, 650, 200, 8, -5),
      jumping('Penguin', penguin(cheer), 912, 650, 192, 18, 5),
      burst(614, 330, 440, 6, 26),
      burst(360, 420, 380, 40),
      burst(870, 420, 380, 62),
    ]),

  /** The title of the card begins 190 points below the upper edge, so everything is drawn above that. */
  levelUp: () =>
    animation('Level up', { width: 357, height: 245, frames: 150 }, [
      layer('Arrow', shapesOf(line('M0 24V-22M-20 -3L0 -24L20 -3', WHITE, 11)), {
        at: {
          10: [178.5, 88],
          24: [178.5, 74],
          40: [178.5, 88],
          75: [178.5, 88],
          92: [178.5, 76],
          110: [178.5, 88],
        },
      }),
      layer('Medal', shapesOf(circle(0, 0, 62, MUSTARD) + circle(0, 0, 56, WHITE) + circle(0, 0, 47, '#12C980')), {
        at: [178.5, 88],
        scale: { 0: [100, 100], 10: [90, 90], 24: [112, 112], 38: [100, 100] },
      }),
      ...[-1, 1].map((side) =>
        layer(
          `Leaves ${side}`,
          [24, 64, 104].flatMap((turn) =>
            shapesOf(put(leaf(turn === 64 ? MUSTARD : TEAL), 0, 0, { turn: side * turn, scale: 0.8 })),
          ),
          {
            at: [178.5 + side * 44, 112],
            scale: { 10: [100, 100], 26: [116, 116], 42: [100, 100] },
            turn: { 42: 0, 76: side * 7, 110: 0 },
          },
        ),
      ),
      jumping('Bear', bear(cheer), 54, 186, 50, 16, -5),
      jumping('Penguin', penguin(cheer), 303, 186, 48, 28, 5),
      twinkle(104, 26, 130, 34, MUSTARD),
      twinkle(256, 22, 150, 56, MUSTARD),
      twinkle(90, 70, 90, 80, MUSTARD),
      burst(178, 90, 130, 16, 24),
    ]),

  /** The upper half is above the card. The card's title begins 239 points below the upper edge. */
  thanks: () =>
    animation('Thanks', { width: 307, height: 307, frames: 120 }, [
      twinkle(153, 92, 120, 20, MUSTARD),
      twinkle(60, 118, 90, 46, MUSTARD),
      twinkle(248, 112, 100, 70, MUSTARD),
      jumping('Bear', bear(cheer), 104, 226, 54, 8, -5),
      jumping('Penguin', penguin(cheer), 204, 226, 52, 18, 5),
      burst(153, 150, 120, 14, 24),
    ]),
};
