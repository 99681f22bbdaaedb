import * as kit from '../../app/kit/look/colours.ts';
import { stand } from '../scenes.ts';
import { circle, ellipse, line, lineIcon, path, picture, put, rect } from '../svg.ts';
import { arrows, bottle, can, carton, glassBottle, pump } from '../things.ts';
import { words } from '../words.ts';

// What stores collect and sell, except for the six materials that earn a reward, and the icons of a store's page.

const { FOREST, SUNSET, WHITE } = kit;

/** The picture of a material or a product, with a shadow on the ground. */
const item = (...shapes: string[]) => picture(78, 60, ellipse(39, 55, 32, 4, FOREST, { opacity: 0.08 }), ...shapes);

/** The triangle of arrows with the number of a type of plastic. */
const plastic = (number: string, colour: string) =>
  item(put(arrows(colour), 39, 32, { scale: 0.62 }), words(number, 39, 39, { size: 15, colour: FOREST }));

const bag = (x: number, y: number) =>
  path(
    `M${x - 17} ${y}Q${x - 22} ${y - 30} ${x - 12} ${y - 36}H${x + 12}Q${x + 22} ${y - 30} ${x + 17} ${y}Z`,
    '#BDE9FF',
  ) +
  line(`M${x - 10} ${y - 35}q10 8 20 0M${x - 8} ${y - 36}q-2 -9 4 -11M${x + 8} ${y - 36}q2 -9 -4 -11`, '#6AB3FF', 2.4) +
  line(`M${x - 8} ${y - 24}v16M${x + 6} ${y - 22}v14`, WHITE, 2.4, { opacity: 0.7 });

const tealIcon = (name: string) => lineIcon(name, 24, kit.TEAL);

export const pictures = {
  allCommon: () =>
    item(
      put(bottle(), 17, 57, { scale: 0.46 }),
      put(can(), 35, 57, { scale: 0.42 }),
      put(carton(), 52, 57, { scale: 0.44 }),
      put(glassBottle(), 67, 57, { scale: 0.44 }),
    ),
  Newspaper: () => item(stand('books', 27, 56, 1.3), stand('newspaper', 54, 56, 1.4)),
  Lamps: () =>
    item(
      put(
        rect(-4, -46, 8, 46, WHITE, 4) + rect(-4, -46, 8, 7, '#A9B7BD', 2) + rect(-4, -7, 8, 7, '#A9B7BD', 2),
        24,
        54,
        {
          turn: -12,
        },
      ),
      stand('light-bulb', 50, 56, 1.5),
    ),
  Batteries: () => item(stand('battery', 28, 56, 1.4), stand('battery', 52, 56, 1.1)),
  BeautyContainers: () => item(stand('lotion-bottle', 28, 56, 1.5), stand('lipstick', 54, 56, 1.2)),

  PlasticType1: () => plastic('1', '#1E9BE9'),
  PlasticType2: () => plastic('2', '#12A06A'),
  PlasticType3: () => plastic('3', SUNSET),
  PlasticType4: () => plastic('4', '#C79A1A'),
  PlasticType5: () => plastic('5', kit.DARK_CYAN),
  PlasticType6: () => plastic('6', '#A3305F'),
  PlasticType7: () => plastic('7', kit.DESCRIPTION_GREY),
  'PlasticType1-7': () =>
    picture(
      86,
      48,
      ellipse(43, 44, 36, 3.5, FOREST, { opacity: 0.08 }),
      put(arrows('#1E9BE9'), 21, 25, { scale: 0.46 }),
      words('1', 21, 30, { size: 11, colour: FOREST }),
      line('M39 25h8', FOREST, 3),
      put(arrows(kit.DESCRIPTION_GREY), 65, 25, { scale: 0.46 }),
      words('7', 65, 30, { size: 11, colour: FOREST }),
    ),
  Plastic: () => item(put(pump(), 27, 57, { scale: 0.5 }), put(bottle(), 51, 57, { scale: 0.49 })),
  Metals: () => item(put(can(), 28, 57, { scale: 0.58 }), stand('canned-food', 54, 56, 1.1)),
  Paper: () => item(stand('page-facing-up', 27, 56, 1.4), stand('package', 53, 56, 1.2)),
  Glass: () => item(put(glassBottle(), 27, 57, { scale: 0.48 }), stand('wine-glass', 52, 56, 1.4)),
  RegulatedElectricals: () => item(stand('television', 28, 56, 1.4), stand('laptop', 56, 56, 1.1)),
  SmallElectricals: () => item(stand('radio', 28, 56, 1.4), stand('electric-plug', 57, 56, 1)),
  Clothes: () => item(stand('t-shirt', 27, 56, 1.4), stand('jeans', 54, 56, 1.3)),
  LogisticsPackagingPlastic: () => item(bag(39, 56)),
  LogisticsPackagingCartonBox: () => item(stand('package', 39, 57, 1.7)),
  FoodWaste: () => item(stand('banana', 28, 56, 1.3), stand('red-apple', 53, 56, 1.1)),

  FoodBeverage: () => item(stand('leafy-green', 27, 56, 1.3), stand('beverage-box', 53, 56, 1.3)),
  GroceriesHousehold: () => item(stand('basket', 29, 56, 1.4), stand('soap', 56, 56, 1)),
  SutainableClothing: () => item(stand('dress', 27, 56, 1.4), stand('coat', 53, 56, 1.3)),
  Nakedpurchase: () => item(stand('soap', 25, 56, 1.1), stand('lotion-bottle', 52, 56, 1.5)),

  // A store's page
  TakePhoto: () => tealIcon('camera'),
  CaptureReceipt: () => tealIcon('receipt-text'),
  address_copy: () => lineIcon('copy', 16, kit.DARK_CYAN),
  address_copied_success: () =>
    picture(24, 24, circle(12, 12, 9, kit.TEAL), line('M8.2 12.2l2.7 2.7L15.9 9.6', FOREST, 2)),
  phone: () => lineIcon('phone', 24, FOREST),
  email: () => lineIcon('mail', 24, FOREST),
  earning: () => lineIcon('gift', 24, FOREST),
  caution: () => lineIcon('info', 24, FOREST),
  suggest: () => lineIcon('square-pen', 24, FOREST),
  question_mark: () => lineIcon('circle-help', 20, kit.DESCRIPTION_GREY),

  // A partner's page
  visit: () => lineIcon('globe', 20, FOREST),
};
