import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { circle, cut, ellipse, icon, line, lineIcon, path, picture, put, rect, emoji } from '../svg.ts';
import { landscape, shadow } from '../scenes.ts';
import { cloud, coin, confetti, coupon, leaf, mark, phone, sparkle, tree } from '../things.ts';

const { FOREST, MUSTARD, SUNSET, WHITE } = kit;

/** A small sign on a coloured disc. */
const badge = (size: number, edge: string, fill: string, sign: string) =>
  picture(size, size, circle(size / 2, size / 2, size / 2, edge), circle(size / 2, size / 2, size / 2 - 3, fill), sign);

/** The background of the pictures on empty pages. */
const ground = (colour = kit.TEAL_5) =>
  circle(70, 66, 62, colour) + put(cloud(), 28, 42, { scale: 0.34 }) + put(cloud(), 116, 30, { scale: 0.26 });

const placeholder = (width: number, height: number) =>
  picture(
    width,
    height,
    rect(0, 0, width, height, kit.TEAL_5),
    put(leaf(kit.TEAL_4, kit.TEAL_5), width / 2 - 4, height / 2 + 26, { turn: -48 }),
    put(leaf(kit.TEAL_4, kit.TEAL_5), width / 2 + 4, height / 2 + 26, { turn: 48 }),
    put(leaf('#9CF5C6', kit.TEAL_5), width / 2, height / 2 + 28, { scale: 1.12 }),
  );

export const pictures = {
  // Headers and fields
  arrow_back: () => lineIcon('arrow-left', 24, FOREST),
  button_close: () => lineIcon('x', 24, FOREST),
  myCardBtn: () => lineIcon('wallet', 24, FOREST),
  inbox: () => lineIcon('mail', 24, FOREST),
  inboxUnread: () => picture(24, 24, icon('mail', FOREST), circle(20.5, 4.5, 5, WHITE), circle(20.5, 4.5, 3.5, SUNSET)),
  arrow_up: () => lineIcon('chevron-up', 18, FOREST),
  arrow_down: () => lineIcon('chevron-down', 18, FOREST),
  brandSearchIcon: () => lineIcon('search', 20, kit.DESCRIPTION_GREY),
  brandSearchClearIcon: () =>
    picture(20, 20, circle(10, 10, 8, kit.LIGHT_GREY_BF), line('M7.2 7.2l5.6 5.6M12.8 7.2l-5.6 5.6', WHITE, 1.7)),
  /** Shown above a picture, on a dark background. */
  btnClose: () => picture(40, 40, circle(20, 20, 15, WHITE), line('M15 15l10 10M25 15l-10 10', FOREST, 2.2)),
  /** A hand that shows a coupon to the staff. */
  show: () =>
    picture(
      64,
      64,
      circle(32, 32, 30, kit.MUSTARD_5),
      put(phone(rect(-40, -84, 80, 168, kit.TEAL_5) + put(coupon(), 0, -10, { scale: 0.62 })), 32, 30, {
        scale: 0.27,
        turn: 8,
      }),
      put(emoji('open-hands'), 16, 34, { scale: 1 }),
    ),
  locationOn: () => lineIcon('map-pin', 16, kit.DESCRIPTION_GREY),
  question_mark: () => lineIcon('circle-help', 21, kit.DESCRIPTION_GREY),
  selectedIcon: () => lineIcon('check', 18, kit.PRIMARY_GREEN, 3),

  // Toasts, which have a dark grey background
  noInternet: () => lineIcon('wifi-off', 24, WHITE),
  icnWarning: () => lineIcon('triangle-alert', 24, MUSTARD),

  // Points, carbon savings and coupons
  carbonCouponPointIcon: () => picture(70, 70, put(coin(), 35, 35, { scale: 0.7 })),
  carbonCouponPointWithBorder: () => badge(46, WHITE, kit.MUSTARD_5, put(coin(), 23, 23, { scale: 0.33 })),
  carbonSavingIcon: () => picture(46, 46, put(carbon(), 23.9, 23, { scale: 0.4 })),
  carbonSavingWithBorder: () => badge(46, WHITE, kit.TEAL_5, put(carbon(), 23, 23, { scale: 0.34 })),
  cardCouponItem: () => picture(46, 46, put(coupon(), 23, 23, { scale: 0.44 })),
  cardCouponWithBorder: () => badge(46, WHITE, kit.SUNSET_5, put(coupon(), 23, 23, { scale: 0.29 })),
  customRewardPopupHeader: () =>
    picture(
      327,
      136,
      cut(
        path('M0 136V15Q0 0 15 0H312Q327 0 327 15V136Z', '#000'),
        rect(0, 0, 327, 136, kit.MUSTARD_3) +
          Array.from({ length: 12 }, (_, i) =>
            put(path('M0 0L-26 -260H26Z', kit.MUSTARD_5), 163.5, 150, { turn: i * 30 }),
          ).join('') +
          circle(163.5, 150, 78, kit.MUSTARD_2) +
          confetti(327, 96, 34) +
          path('M0 112C54 92 108 92 163.5 106S273 122 327 100V136H0Z', MUSTARD),
      ),
    ),

  // Empty pages
  emptyNoDataIcon: () =>
    picture(
      140,
      140,
      ground(),
      shadow(70, 128, 104),
      put(penguin({ left: 'up', right: 'up', bust: true }), 32, 22, { scale: 0.38 }),
      path('M26 82H114L108 124Q107 129 102 129H38Q33 129 32 124Z', '#F2B26B'),
      path('M26 82H114L112 96H28Z', '#DE9A52'),
      path('M26 82L14 96L20 100L32 86ZM114 82L126 96L120 100L108 86Z', '#F7C68B'),
      put(leaf(WHITE, '#F2B26B'), 70, 122, { scale: 0.38 }),
    ),
  emptyNoReward: () =>
    picture(
      296,
      164,
      cut(rect(0, 0, 296, 164, '#000', 24), landscape(296, 164, 0.5, ['#DFF1FF', '#FFF8DF'])),
      put(tree(), 36, 130, { scale: 0.62 }),
      put(tree('#12A06A', '#0C8054'), 262, 126, { scale: 0.5 }),
      shadow(114, 153, 66),
      shadow(188, 153, 66),
      put(bear({ left: 'wave', face: 'laughing' }), 68, 42, { scale: 0.46 }),
      put(penguin({ right: 'wave' }), 144, 46, { scale: 0.44 }),
    ),
  emptyNoNetworkIcon: () =>
    picture(
      140,
      140,
      ground(kit.SKY_5),
      shadow(70, 130, 90),
      put(penguin({ face: 'sad', left: 'hold', right: 'hold' }), 27, 27, { scale: 0.43 }),
      line('M6 112Q22 124 34 108T58 105', kit.FOREST, 3.4),
      rect(56, 98, 18, 13, MUSTARD, 4),
      line('M77 101.5h6M77 107.5h6', kit.GREY_IS_BROWN_TWO, 2.6),
      put(icon('wifi-off', kit.SKY, 2.4), 96, 8, { scale: 1.2 }),
    ),
  errorIcon: () =>
    picture(
      144,
      144,
      circle(72, 68, 62, kit.MUSTARD_5),
      put(cloud(), 30, 42, { scale: 0.34 }),
      shadow(72, 134, 100),
      put(bear({ face: 'surprised', right: 'cheek' }), 12, 28, { scale: 0.44 }),
      put(emoji('construction'), 84, 88, { scale: 1.45 }),
    ),

  // Placeholders for pictures that are loading
  defaultImageHomeVertical: () => placeholder(300, 300),
  splashAdPlaceholder: () => placeholder(304, 540),

  // The app shell
  notificationIcon: () => picture(20, 20, rect(0, 0, 20, 20, WHITE, 5), put(mark(), 10, 11.2, { scale: 0.155 })),
  splashAdClose: () => picture(36, 36, circle(18, 18, 13, WHITE), line('M13.5 13.5l9 9M22.5 13.5l-9 9', FOREST, 2.2)),
  stayInformed: () =>
    picture(
      240,
      150,
      ellipse(120, 84, 112, 62, kit.TEAL_5),
      shadow(88, 140, 80),
      put(bear({ right: 'up', face: 'laughing' }), 40, 34, { scale: 0.45 }),
      put(emoji('bell'), 132, 30, { scale: 2.5, turn: 8 }),
      circle(206, 40, 13, SUNSET),
      line('M206 34v7', WHITE, 3.2),
      circle(206, 46.4, 1.9, WHITE),
      put(sparkle(), 136, 28),
      put(sparkle(), 222, 82, { scale: 0.7 }),
    ),
};

/** The sign for saved carbon: a cloud with a leaf, 100 wide, centred on 0, 0. */
const carbon = () =>
  put(cloud('#6AB3FF'), -2, 32, { scale: 1.2 }) + put(leaf(kit.TEAL), -14, 44, { turn: 32, scale: 1.0 });
