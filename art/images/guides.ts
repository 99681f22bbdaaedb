import { FOREST, MUSTARD, SUNSET, TEAL, TEAL_5, WHITE } from '../../app/kit/look/colours.ts';
import { penguin } from '../mascots.ts';
import { bearAt, landscape, penguinAt, shadow } from '../scenes.ts';
import { circle, ellipse, icon, line, lineIcon, path, picture, put, rect } from '../svg.ts';
import { bin, bottle, can, carton, phone, sparkle } from '../things.ts';

/** A till receipt, 60 x 90, that stands on 0, 0. */
export const receipt = () =>
  path('M-30 -90L-24 -84L-18 -90L-12 -84L-6 -90L0 -84L6 -90L12 -84L18 -90L24 -84L30 -90V0H-30Z', WHITE) +
  line('M-20 -68H8M-20 -54H14M-20 -40H4', '#B9C7C2', 4) +
  line('M-20 -20H20', FOREST, 5);

const header = (...scene: string[]) =>
  picture(375, 280, rect(0, 0, 375, 280, MUSTARD), circle(187, 220, 150, '#FFE58A'), ...scene);

export const pictures = {
  // The list of guides
  guideHeader: () =>
    picture(
      170,
      240,
      ellipse(106, 130, 80, 60, '#0A5A3D'),
      // Leaves room for the close button in the corner.
      put(penguin({ right: 'hold', left: 'hold', face: 'laughing' }), 40, 14, { scale: 0.5 }),
      put(
        rect(-24, -16, 48, 32, TEAL_5, 4) + line('M0 -16V16M-16 -6H-6M-16 3H-6M6 -6H16M6 3H16', FOREST, 2.4),
        90,
        91,
        { scale: 0.9 },
      ),
      put(sparkle(), 42, 28),
    ),
  btnClose4: () => lineIcon('x', 24, WHITE),
  'scanner/scan_barcode_green': () => lineIcon('scan-barcode', 27, FOREST),
  'scanner/take_photo_green': () => lineIcon('camera', 27, FOREST),
  'scanner/capture_receipt_green': () => lineIcon('receipt-text', 27, FOREST),

  // The pages of the guides
  guide_recycling_top_background: () =>
    header(
      shadow(236, 226, 90),
      put(bin(), 236, 226, { scale: 0.82 }),
      bearAt(128, 228, { right: 'up', face: 'laughing' }, 0.56),
      put(bottle(), 194, 140, { scale: 0.36, turn: 20 }),
      put(can(), 298, 226, { scale: 0.56 }),
      put(carton(), 326, 228, { scale: 0.5 }),
    ),
  guide_receipt_top_background_V2: () =>
    header(
      penguinAt(122, 228, { right: 'point', face: 'happy' }, 0.56),
      put(phone(rect(-40, -84, 80, 168, '#E9FBF1') + put(receipt(), 0, 44, { scale: 0.84 })), 232, 166, {
        scale: 0.64,
        turn: 6,
      }),
      put(sparkle(WHITE), 290, 118, { scale: 1.5 }),
    ),
  scrollToTop: () =>
    picture(
      60,
      60,
      circle(30, 31, 22, '#02432C', { opacity: 0.12 }),
      circle(30, 29, 22, WHITE),
      put(icon('arrow-up', FOREST, 2.2), 18, 17),
    ),
  guideQuestion: () =>
    picture(
      29,
      29,
      circle(14.5, 14.5, 14.5, TEAL),
      put(icon('circle-question-mark', FOREST, 2), 4.5, 4.5, { scale: 0.83 }),
    ),

  // The recycling tips
  StepBackground: () =>
    picture(
      296,
      258,
      rect(3, 5, 290, 250, '#02432C', 20, { opacity: 0.07 }),
      rect(3, 2, 290, 250, WHITE, 20),
      rect(3, 2, 290, 250, 'none', 20, { stroke: '#E4EFEA' }),
    ),
};

/** A picture of the guides' instructions, which come from the mock server. 343 x 190. */
const scene = (ground: string, ...shapes: string[]) =>
  picture(343, 190, landscape(343, 190, 0.62, [ground, WHITE]), ...shapes);
/** A phone whose camera shows the drawing. */
const phoneCamera = (drawing: string, colour = SUNSET) =>
  put(
    phone(
      rect(-40, -84, 80, 168, '#E9FBF1') +
        drawing +
        line('M-28 -44V-56H-16M28 -44V-56H16M-28 44V56H-16M28 44V56H16', colour, 5),
    ),
    214,
    96,
    { scale: 0.88 },
  );

const atTheBin = () =>
  scene(
    '#DFFEED',
    shadow(230, 172, 90),
    put(bin(), 230, 172, { scale: 0.9 }),
    bearAt(112, 174, { right: 'hold', face: 'happy' }, 0.54),
    put(bottle(), 166, 130, { scale: 0.42 }),
  );
const photoOfItems = () =>
  scene(
    '#FFF8DF',
    penguinAt(100, 174, { right: 'point', face: 'laughing' }, 0.52),
    phoneCamera(put(bottle(), -14, 30, { scale: 0.5 }) + put(can(), 14, 30, { scale: 0.5 })),
  );
const barcode = () =>
  scene(
    '#E6F2FF',
    penguinAt(100, 174, { right: 'point', face: 'happy' }, 0.52),
    phoneCamera(
      [-22, -15, -10, -3, 3, 8, 16, 21].map((x, i) => rect(x, -26, i % 3 ? 3 : 5, 50, FOREST)).join(''),
      TEAL,
    ),
  );
const atTheTill = () =>
  scene(
    '#DFFEED',
    bearAt(112, 174, { right: 'hold', face: 'laughing' }, 0.54),
    put(receipt(), 216, 150, { turn: 8, scale: 1.1 }),
    put(sparkle(), 270, 50, { scale: 1.4 }),
  );
const photoOfReceipt = () =>
  scene(
    '#FFF8DF',
    penguinAt(100, 174, { right: 'point', face: 'laughing' }, 0.52),
    phoneCamera(put(receipt(), 0, 38, { scale: 0.8 })),
  );

export const guideScenes = {
  'photo-taking': [atTheBin, photoOfItems],
  barcode: [barcode, photoOfItems],
  'green-dining': [atTheTill, photoOfReceipt],
  'green-shopping': [atTheTill, photoOfReceipt],
  'plant-milk': [atTheTill, photoOfReceipt],
};
