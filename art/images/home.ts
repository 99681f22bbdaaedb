import { briselBottle } from '../brisel.ts';
import * as kit from '../../app/kit/look/colours.ts';
import { home as english } from '../../app/localisation/texts/en/home.ts';
import { home as chinese } from '../../app/localisation/texts/zh-hk/home.ts';
import { bear, penguin } from '../mascots.ts';
import { shadow, stand } from '../scenes.ts';
import { circle, cut, icon, lineIcon, path, picture, put, rect, shade } from '../svg.ts';
import { bin, bottle, can, carton, cloud, skyline, sparkle, train } from '../things.ts';
import { words } from '../words.ts';

const { DESCRIPTION_GREY, FOREST, TEAL, WHITE } = kit;

/** Text and buttons cover the lower part, so only the mascots' heads can be seen above it. */
export const greeting = (height: number) =>
  picture(
    375,
    height,
    rect(0, 0, 375, height, shade(['#CFEBFF', '#F3FFF8'])),
    put(skyline(375, '#BFE3F2', '#DDF3FB'), 0, 74, { scale: 1 }),
    put(cloud(), 196, 30, { scale: 0.4 }),
    put(cloud(), 300, 52, { scale: 0.5 }),
    put(bear({ bust: true, face: 'laughing' }), 16, 6, { scale: 0.3 }),
    put(penguin({ bust: true }), 78, 8, { scale: 0.29 }),
    path(`M0 46C60 38 110 40 170 48S310 62 375 46V${height}H0Z`, '#D4FBE5'),
    path(
      `M0 ${height - 70}C90 ${height - 96} 180 ${height - 84} 240 ${height - 72}S340 ${height - 66} 375 ${height - 82}V${height}H0Z`,
      '#A6F3CB',
    ),
  );

/** The app adds the text at the upper left. */
const myMission = (ground: string, hill: string) =>
  picture(
    178,
    86,
    rect(0, 0, 178, 86, ground),
    path('M0 86V66Q44 46 92 62T178 52V86Z', hill),
    put(penguin({ left: 'hip', face: 'laughing' }), 84, 34, { scale: 0.24 }),
    put(bear({ right: 'up', face: 'laughing' }), 118, 26, { scale: 0.27 }),
    put(sparkle(), 72, 50, { scale: 0.8 }),
    put(sparkle(WHITE), 166, 26, { scale: 0.8 }),
  );

/** A banner with text on the left and a picture on the right. */
const banner = (colours: [ground: string, hill: string], title: string, line: string, ...shapes: string[]) =>
  picture(
    343,
    80,
    rect(0, 0, 343, 80, colours[0]),
    path('M0 80V50Q80 24 170 44T343 30V80Z', colours[1]),
    ...shapes,
    words(title, 16, 36, { size: 16, colour: FOREST, align: 'left', width: 206 }),
    words(line, 16, 56, { size: 12, colour: FOREST, align: 'left', weight: 'Medium', width: 206 }),
  );

type Texts = typeof english;

const sponsor = (texts: Texts) =>
  banner(
    ['#BDEBF6', '#9FE0F0'],
    texts.brisel_banner,
    texts.brisel_banner_line,
    put(briselBottle(), 246, 78, { scale: 0.5, turn: -10 }),
    put(bear({ right: 'up', face: 'laughing' }), 252, 8, { scale: 0.37 }),
    put(sparkle(), 232, 18),
  );

const firstTry = (texts: Texts) =>
  banner(
    [kit.TEAL_4, '#9FF5C6'],
    texts.first_try_banner,
    texts.first_try_banner_line,
    put(bin(), 260, 78, { scale: 0.48 }),
    put(penguin({ left: 'up', face: 'laughing' }), 276, 10, { scale: 0.36 }),
    put(bottle(), 238, 34, { scale: 0.26, turn: -24 }),
    put(can(), 228, 76, { scale: 0.3 }),
    put(carton(), 284, 26, { scale: 0.2, turn: 18 }),
  );

const tile = (...shapes: string[]) => picture(166, 108, ...shapes);

export const pictures = {
  scrollDown: () => lineIcon('arrow-down', 22, FOREST, 2.2),

  // The header
  greetingMember: () => greeting(168),
  greetingGuest: () => greeting(216),
  myMissionSky: () => myMission(kit.SKY_5, '#C3E0FF'),
  myMissionYellow: () => myMission(kit.MUSTARD_5, kit.MUSTARD_3),
  myMissionGreen: () => myMission(kit.TEAL_5, kit.TEAL_4),

  // The shortcuts
  'whatToDoNext/pin': () =>
    picture(
      24,
      24,
      circle(12, 12, 12, WHITE),
      circle(12, 12, 10, FOREST),
      put(icon('pin', TEAL, 2.4), 5.5, 5.5, { scale: 0.54 }),
    ),
  'whatToDoNext/handle': () => lineIcon('equal', 20, DESCRIPTION_GREY),
  'whatToDoNext/outlinedCompleted': () => lineIcon('circle-check', 24, TEAL),

  // Banners
  brisel_banner_en: () => sponsor(english),
  brisel_banner_zh: () => sponsor(chinese),
  first_try_recycling_banner_en: () => firstTry(english),
  first_try_recycling_banner_zh: () => firstTry(chinese),

  // My progress
  rides: () =>
    tile(
      path('M0 78Q50 60 100 72T166 64V108H0Z', '#CFE4FB'),
      rect(0, 96, 166, 4, '#A9CBEF'),
      put(train(), 92, 98, { scale: 0.72 }),
    ),
  steps: () =>
    tile(
      path('M0 78Q50 56 100 72T166 62V108H0Z', '#FFEBAE'),
      cut(
        rect(0, 0, 166, 108, '#000'),
        shadow(122, 104, 40) +
          put(penguin({ left: 'hip', right: 'up', face: 'laughing' }), 92, 34, { scale: 0.31 }) +
          stand('running-shoe', 62, 104, 1.1),
      ),
    ),
};
