import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin, penguinHand } from '../mascots.ts';
import { shadow, stand } from '../scenes.ts';
import { circle, cut, ellipse, icon, line, lineIcon, path, picture, put, rect, shade, emoji } from '../svg.ts';
import { arrows, bin, bottle, can, carton, cloud, coin, leaf, phone, sparkle, train, tree } from '../things.ts';

const { FOREST, MUSTARD, SUNSET, TEAL, WHITE } = kit;

const recycling = put(arrows('#12A06A'), 16, 17, { scale: 0.36 });
const small = (drawing: string, size = 16) => picture(size, size, put(drawing, 0, 0, { scale: size / 32 }));

/** The black lines of a barcode, 22 wide. The upper left corner is at 0, 0. */
export const bars = (height: number) =>
  [1.6, 0.9, 2.2, 0.9, 1.6, 0.9, 2.2, 0.9].map((width, i) => rect(i * 3, 0, width, height, kit.PRIMARY_BLACK)).join('');

/** The four corners of a viewfinder, `size` wide, centred on 0, 0. */
const corners = (size: number, colour: string, width = 3.2) => {
  const [far, arm] = [size / 2, size / 5];
  return [0, 90, 180, 270]
    .map((turn) => put(line(`M${-far} ${-far + arm}V${-far}H${-far + arm}`, colour, width), 0, 0, { turn }))
    .join('');
};

export const scannedBottle = (x: number, y: number, scale: number) =>
  put(bottle(WHITE), x, y, { scale }) +
  put(bars(14), x - 11.5, y - 35, { scale: scale / 0.66 }) +
  put(corners(60, SUNSET), x, y - 34, { scale: scale / 0.66 }) +
  line(`M${x - 32} ${y - 30}H${x + 32}`, SUNSET, 2.2);

// --- the quick guides, which explain what to do step by step ---

const guide = (sky: string, ground: string, ...scene: string[]) =>
  picture(
    343,
    240,
    rect(0, 0, 343, 240, sky),
    put(cloud(), 58, 62, { scale: 0.6 }),
    put(cloud(), 290, 48, { scale: 0.5 }),
    path('M0 196Q90 176 180 190T343 182V240H0Z', ground),
    ...scene,
  );

/** A phone that shows the recycling bin in front of its camera. */
const recycledOnPhone = (x: number, y: number) =>
  put(
    phone(
      rect(-40, -84, 80, 168, shade(['#DDE9E4', '#EAF1EA'])) +
        rect(-40, 20, 80, 64, '#CDBFA8') +
        put(bin(), 6, 40, { scale: 0.66 }) +
        put(bottle(), -20, 46, { scale: 0.4 }) +
        put(can(), 18, 48, { scale: 0.36 }) +
        circle(0, 68, 9, WHITE, { opacity: 0.5 }) +
        circle(0, 68, 6.5, WHITE),
    ),
    x,
    y,
  );

const row = (y: number, drawing: string, count: number) =>
  rect(-34, y, 68, 30, WHITE, 6) +
  put(drawing, -20, y + 26, { scale: 0.21 }) +
  rect(0, y + 9, 28, 12, kit.TEAL_5, 6) +
  Array.from({ length: count }, (_, i) => circle(14 + (i - (count - 1) / 2) * 6, y + 15, 2, FOREST)).join('');

const finished = () =>
  guide(
    kit.MUSTARD_5,
    kit.MUSTARD_3,
    shadow(120, 214, 110),
    shadow(226, 214, 110),
    put(bear({ left: 'wave', face: 'laughing' }), 50, 60, { scale: 0.66 }),
    put(penguin({ right: 'up', face: 'laughing' }), 160, 66, { scale: 0.63 }),
    put(coin(), 172, 52, { scale: 0.56 }),
    put(coin(), 52, 106, { scale: 0.3 }),
    put(coin(), 300, 110, { scale: 0.34 }),
    put(sparkle(SUNSET), 232, 40, { scale: 1.2 }),
    put(sparkle(TEAL), 112, 36, { scale: 1.1 }),
  );

// --- prompts ---

const paper = (x: number, y: number, scale: number) => put(emoji('receipt'), x, y, { scale });

const prompt = (ground: string, ...drawing: string[]) => picture(140, 120, ellipse(70, 66, 66, 50, ground), ...drawing);

const card = (colour: string, ...drawing: string[]) => picture(64, 44, rect(6, 4, 52, 36, colour, 5), ...drawing);

export const pictures = {
  // The green activities, shown over the camera's picture
  activity_recycling: () => small(recycling),
  activity_greenDining: () => small(emoji('green-salad')),
  activity_plantMilk: () => small(emoji('glass-of-milk')),
  activity_greenShopping: () => small(emoji('shopping-bags')),

  // The menu in which the member chooses what to record
  recycling: () => small(recycling, 24),
  rides: () => small(emoji('metro'), 24),
  qrCode: () => lineIcon('qr-code', 24, FOREST),
  question: () => lineIcon('circle-help', 18, FOREST),
  questionGrey: () => lineIcon('circle-help', 18, kit.DESCRIPTION_GREY),
  takePhoto: () =>
    picture(120, 84, put(bottle(), 27, 80, { scale: 0.62 }), put(emoji('camera'), 42, 17, { scale: 2.1 })),
  scanBarcode: () => picture(120, 84, scannedBottle(60, 80, 0.66)),
  octopusBackground: () =>
    picture(
      343,
      84,
      rect(0, 0, 343, 84, kit.SKY_5),
      path('M0 84V60Q90 36 190 56T343 44V84Z', '#CFE4FB'),
      put(train(), 262, 82, { scale: 0.62 }),
      put(emoji('credit-card'), 146, 30, { scale: 1.35, turn: -8 }),
    ),
  // Photo and barcode in a building that gives extra points
  takePhotoExtra: () =>
    picture(
      120,
      84,
      put(bin(), 44, 82, { scale: 0.6 }),
      put(emoji('camera'), 60, 34, { scale: 1.5 }),
      put(coin(), 92, 20, { scale: 0.26 }),
    ),
  scanBarcodeExtra: () => picture(120, 84, scannedBottle(54, 80, 0.66), put(coin(), 102, 20, { scale: 0.26 })),

  // The quick guides
  takePhotoQuickGuide_step1: () =>
    guide(
      kit.TEAL_5,
      '#BFF3D5',
      shadow(78, 216, 90),
      put(bin(), 78, 218, { scale: 1.1 }),
      recycledOnPhone(190, 124),
      shadow(290, 216, 80),
      put(penguin({ left: 'point' }), 238, 92, { scale: 0.53 }),
    ),
  takePhotoQuickGuide_step2: () =>
    guide(
      kit.SKY_5,
      '#CFE4FB',
      put(
        phone(
          rect(-40, -84, 80, 168, kit.BACKGROUND_GREY) +
            row(-70, bottle(), 3) +
            row(-34, can(), 2) +
            row(2, carton(), 1) +
            rect(-30, 52, 60, 16, FOREST, 8),
        ),
        171.5,
        124,
      ),
      put(bottle(), 62, 218, { scale: 0.9 }),
      put(bottle(MUSTARD), 98, 222, { scale: 0.8 }),
      put(can(), 256, 220, { scale: 0.86 }),
      put(carton(), 300, 218, { scale: 0.9 }),
    ),
  barcodeQuickGuide_step1: () =>
    guide(
      kit.SUNSET_5,
      '#FFD9CF',
      put(bottle(WHITE), 96, 222, { scale: 1.5 }),
      put(bars(24), 76, 146, { scale: 1.6 }),
      put(
        phone(
          rect(-40, -84, 80, 168, '#F3EFEA') +
            put(bottle(WHITE), 0, 62, { scale: 1.1 }) +
            put(bars(20), -14, 6, { scale: 1.15 }) +
            put(corners(68, SUNSET), 0, 18) +
            line('M-38 18H38', SUNSET, 2.6),
        ),
        214,
        124,
      ),
      put(sparkle(), 290, 70, { scale: 1.2 }),
    ),
  barcodeQuickGuide_step2: () =>
    guide(
      kit.MUSTARD_5,
      kit.MUSTARD_3,
      put(
        phone(
          rect(-40, -84, 80, 168, WHITE) +
            circle(0, -42, 26, kit.TEAL_5) +
            put(bottle(), 0, -20, { scale: 0.42 }) +
            rect(-28, -6, 56, 6, kit.GREY_FOR_LINE, 3) +
            rect(-20, 5, 40, 6, kit.GREY_FOR_LINE, 3) +
            rect(-30, 24, 60, 20, kit.TEAL_5, 10) +
            line('M-22 34h7M15 34h7M18.5 30.5v7', FOREST, 2.4) +
            [-6, 0, 6].map((x) => circle(x, 34, 2, FOREST)).join('') +
            rect(-30, 54, 60, 16, FOREST, 8),
        ),
        171.5,
        124,
      ),
      shadow(70, 216, 90),
      put(bear({ right: 'up', face: 'laughing' }), 16, 84, { scale: 0.56 }),
      put(bottle(), 268, 218, { scale: 0.86 }),
      put(bottle(), 300, 222, { scale: 0.8 }),
    ),
  barcodeQuickGuide_step3: () =>
    guide(
      kit.TEAL_5,
      '#BFF3D5',
      put(tree(), 34, 206, { scale: 0.8 }),
      shadow(112, 214, 90),
      put(bear({ left: 'wave' }), 66, 96, { scale: 0.5 }),
      recycledOnPhone(210, 124),
      put(bin(), 300, 218, { scale: 0.9 }),
    ),
  quickGuide_finalStep: finished,

  // The tip to scan a barcode: the penguin looks over the card's edge
  tipPenguin: () => picture(84, 62, put(penguin({ bust: true, left: 'none', right: 'none' }), 2, 4, { scale: 0.4 })),
  tipHand: () => picture(20, 14, penguinHand()),

  // Receipts
  cash: () =>
    card(
      '#8FE3B8',
      rect(10, 8, 44, 28, '#C9F8DD', 3),
      circle(32, 22, 9, '#12A06A'),
      put(leaf(WHITE), 32, 29, { scale: 0.22 }),
    ),
  creditCard: () =>
    card('#6AB3FF', rect(6, 11, 52, 7, FOREST), rect(11, 28, 16, 4, WHITE, 2), rect(44, 26, 9, 7, MUSTARD, 2)),
  octopusCard: () =>
    card(
      MUSTARD,
      cut(
        rect(6, 4, 52, 36, '#000', 5),
        path('M6 40V26Q20 16 32 24T58 16V40Z', SUNSET) + path('M6 40V33Q24 24 38 32T58 28V40Z', '#6AB3FF'),
      ),
      put(icon('nfc', FOREST, 2.4), 40, 7, { scale: 0.55 }),
    ),
  receiptLimit: () =>
    prompt(
      kit.SKY_5,
      shadow(52, 112, 70),
      put(bear({ face: 'sleeping' }), 10, 22, { scale: 0.38 }),
      paper(76, 40, 1.5),
      stand('alarm-clock', 112, 112, 1.05),
    ),
  receiptInvalid: () =>
    prompt(
      kit.MUSTARD_5,
      shadow(92, 112, 70),
      put(penguin({ face: 'surprised', left: 'point' }), 56, 22, { scale: 0.375 }),
      paper(12, 34, 1.8),
      circle(52, 88, 12, SUNSET),
      line('M47.5 83.5l9 9M56.5 83.5l-9 9', WHITE, 3),
    ),
  linkOctopus: () =>
    picture(
      220,
      130,
      ellipse(110, 76, 104, 50, kit.SKY_5),
      put(cloud(), 44, 36, { scale: 0.4 }),
      put(train(), 126, 118, { scale: 0.8 }),
      put(emoji('credit-card'), 20, 30, { scale: 2, turn: -8 }),
      put(sparkle(), 196, 28, { scale: 0.9 }),
    ),

  // Toasts, which have a dark grey background
  tick: () => lineIcon('circle-check', 24, TEAL),
};
