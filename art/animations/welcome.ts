import { MUSTARD, SKY, SKY_5, SUNSET, TEAL_5, WHITE } from '../../app/kit/look/colours.ts';
import { animation, layer, shapesOf } from '../lottie.ts';
import { bear } from '../mascots.ts';
import { circle, ellipse, line, path, put, rect } from '../svg.ts';
import { cloud, sparkle, tree } from '../things.ts';

const frames = 300;

/** A balloon on a string that begins at 0, 0. It sways from side to side. */
const balloon = (name: string, colour: string, turn: number, length: number) => {
  const body =
    line(`M0 0Q${turn / 3} ${-length / 2} 0 ${-length}`, '#9DB5AC', 1.8) +
    path(`M-5 ${-length + 5}L0 ${-length - 3}L5 ${-length + 5}Z`, colour) +
    ellipse(0, -length - 31, 25, 30, colour) +
    ellipse(-9, -length - 41, 5, 9, WHITE, { opacity: 0.45 });
  return layer(name, shapesOf(body), {
    at: { 0: [152, 222], 150: [152, 208], [frames]: [152, 222] },
    turn: { 0: turn, 75: turn + 4, 225: turn - 4, [frames]: turn },
  });
};

const drifting = (x: number, y: number, size: number, distance: number) =>
  layer(`Cloud ${x}`, shapesOf(cloud(SKY_5)), {
    at: { 0: [x, y], 150: [x + distance, y], [frames]: [x, y] },
    scale: [size, size],
  });

const twinkle = (x: number, y: number, start: number) =>
  layer(`Sparkle ${x}`, shapesOf(sparkle(MUSTARD)), {
    at: [x, y],
    scale: { [start]: [0, 0], [start + 25]: [150, 150], [start + 60]: [0, 0] },
  });

export const animations = {
  /** Text and buttons cover the lower half. A long screen shows only the middle of the width. */
  welcome: () =>
    animation('Welcome', { width: 431, height: 767, frames, version: '5.9.6' }, [
      twinkle(320, 128, 20),
      twinkle(98, 196, 120),
      twinkle(300, 70, 200),
      layer('Bear', shapesOf(bear({ left: 'up', right: 'wave', face: 'laughing' })), {
        around: [100, 236],
        at: { 0: [215, 346], 150: [215, 332], [frames]: [215, 346] },
        scale: [88, 88],
        turn: { 0: 0, 75: 2, 225: -2, [frames]: 0 },
      }),
      balloon('Mustard balloon', MUSTARD, 4, 92),
      balloon('Sunset balloon', SUNSET, -24, 70),
      balloon('Sky balloon', SKY, 30, 104),
      layer('Shadow', shapesOf(ellipse(0, 0, 62, 8, '#0B7A55', { opacity: 0.14 })), {
        at: [215, 350],
        scale: { 0: [100, 100], 150: [82, 82], [frames]: [100, 100] },
      }),
      drifting(120, 128, 70, 26),
      drifting(328, 212, 84, -22),
      layer(
        'Ground',
        shapesOf(
          put(tree('#8FE3B8', '#6FD3A0'), 106, 344, { scale: 0.6 }) +
            put(tree('#A6EBC8', '#86DDB1'), 330, 346, { scale: 0.46 }) +
            ellipse(215, 356, 150, 17, '#C9F8DD'),
        ),
      ),
      layer('Disc', shapesOf(circle(215, 216, 138, TEAL_5, { opacity: 0.7 }))),
      layer('Background', shapesOf(rect(0, 0, 431, 767, WHITE))),
    ]),
};
