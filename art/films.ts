import { WHITE } from '../app/kit/look/colours.ts';
import { briselBottle } from './brisel.ts';
import { bearAt, penguinAt, shadow } from './scenes.ts';
import { circle, picture, put, rect, shade, type Picture } from './svg.ts';
import { bin } from './things.ts';

const wave = (moment: number, times: number) => Math.sin(moment * Math.PI * 2 * times);

/** The films that the mock server serves. `draw` receives the time, from 0 at the start to 1 at the end. */
export const films: Record<string, { seconds: number; draw: (moment: number) => Picture }> = {
  'brisel/video': {
    seconds: 6,
    draw: (moment) => {
      const flight = (moment * 3) % 1;
      return picture(
        640,
        360,
        rect(0, 0, 640, 360, shade(['#59CBE8', '#DFF6FC'])),
        ...[0, 1, 2, 3, 4].map((i) =>
          circle(60 + i * 130, 360 - ((moment * 400 + i * 90) % 400), 10 + i * 3, WHITE, { opacity: 0.4 }),
        ),
        shadow(470, 318, 170),
        put(bin(), 470, 320, { scale: 1.6 }),
        put(bearAt(0, 0, { right: 'up', face: 'laughing' }, 0.9), 130, 320 + wave(moment, 6) * 5),
        put(penguinAt(0, 0, { left: 'up', face: 'laughing' }, 0.6), 300, 322 - Math.abs(wave(moment, 3)) * 16),
        put(briselBottle(), 200 + flight * 270, 170 - Math.sin(flight * Math.PI) * 110, {
          turn: flight * 360,
          scale: 0.8,
        }),
      );
    },
  },
};
