import * as kit from '../../app/kit/look/colours.ts';
import { bear, penguin } from '../mascots.ts';
import { circle, picture, put, rect, type Picture } from '../svg.ts';
import { bin, coin, leaf, sparkle } from '../things.ts';
import { lines, words } from '../words.ts';

const { FOREST, MUSTARD_5, SUNSET, TEAL, TEAL_5, WHITE } = kit;

type Pair = [english: string, chinese: string];
const inBothLanguages = (name: string, draw: (language: 0 | 1) => Picture) => ({
  [`${name}_en`]: () => draw(0),
  [`${name}_tc`]: () => draw(1),
});

const button = (name: string, text: Pair, ground: string, thing: string) =>
  inBothLanguages(name, (language) =>
    picture(
      145,
      145,
      rect(0, 0, 145, 145, WHITE, 16),
      circle(72.5, 58, 42, ground),
      thing,
      words(text[language], 72.5, 128, { size: 15, colour: FOREST, width: 129 }),
    ),
  );

export const pictures: Record<string, () => Picture> = {
  mascotBear: () => picture(73, 93, put(bear({ left: 'wave', face: 'laughing' }), 0, 4, { scale: 0.365 })),
  mascotPenguin: () => picture(89, 96, put(penguin({ right: 'wave', face: 'laughing' }), 6, 3, { scale: 0.385 })),

  // The tutorial, which shows a new member how to earn points
  ...inBothLanguages('tutorialToast', (language) =>
    picture(
      343,
      165,
      rect(0, 0, 343, 165, WHITE, 20),
      put(bear({ left: 'wave', face: 'laughing' }), 14, 42, { scale: 0.46 }),
      put(sparkle(), 116, 44, { scale: 0.9 }),
      put(leaf(TEAL), 26, 44, { scale: 0.3, turn: -30 }),
      lines(
        [
          ['Where would', 'you like to begin?'],
          ['你想由哪裡', '開始？'],
        ][language],
        222,
        78,
        { size: 20, height: 28, colour: FOREST, width: 205 },
      ),
      put(sparkle(SUNSET), 318, 136, { scale: 0.8 }),
    ),
  ),
  ...button('tutorailEarnPointBtn', ['Earn VI Vovavu', '賺取LF分'], MUSTARD_5, put(coin(), 72.5, 58, { scale: 0.58 })),
  ...button('tutorailRecyclingBtn', ['Recycling', '回收'], TEAL_5, put(bin(), 72.5, 92, { scale: 0.58 })),
};
