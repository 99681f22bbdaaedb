import { MUSTARD } from '../app/kit/look/colours.ts';
import { cut, ellipse, picture, put, rect, shade, emoji } from './svg.ts';
import { bin, bottle, can, carton, tree } from './things.ts';

const standing = (drawing: string, x: number, y: number, scale: number, width: number) =>
  ellipse(x, y + 2, width, width / 6, '#3E3222', { opacity: 0.2 }) + put(drawing, x, y, { scale });

const windowPane = rect(24, 96, 120, 190, '#BFD9E6', 8);

/** What the camera of the web version shows: a recycling bin at home, and things to recycle. */
export const cameraSource = () =>
  picture(
    375,
    812,
    rect(0, 0, 375, 490, shade(['#DDE9E4', '#EAF1EA'])),
    rect(0, 460, 375, 352, shade(['#CDBFA8', '#BBAA90'])),
    windowPane,
    cut(windowPane, put(tree('#9CD3B0', '#8CC9A2'), 92, 300, { scale: 1.25 })),
    rect(24, 186, 120, 6, '#F5F8F6'),
    rect(81, 96, 6, 190, '#F5F8F6'),
    rect(16, 284, 136, 10, '#F5F8F6', 3),
    rect(240, 150, 150, 12, '#C9A77D', 3),
    put(emoji('potted-plant'), 262, 92, { scale: 1.9 }),
    put(emoji('books'), 318, 100, { scale: 1.6 }),
    rect(0, 450, 375, 14, '#F5F8F6'),
    standing(bin(), 206, 518, 2.35, 132),
    standing(bottle(), 80, 586, 1.5, 34),
    standing(bottle(MUSTARD), 150, 598, 1.32, 34),
    standing(can(), 222, 598, 1.3, 32),
    standing(carton(), 292, 590, 1.34, 32),
  );
