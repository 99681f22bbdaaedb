import { FOREST, MUSTARD, SUNSET, TEAL } from '../../app/kit/look/colours.ts';
import { bear, heart, penguin } from '../mascots.ts';
import { cut, line, path, picture, put, rect } from '../svg.ts';
import { landscape, shadow } from '../scenes.ts';
import { confetti, tree } from '../things.ts';
import { words } from '../words.ts';

/** Both mascots wave under a banner that says thank you. */
const goodbye = (text: string, size: number) =>
  picture(
    240,
    174,
    cut(
      rect(0, 0, 240, 174, '#000', 18),
      landscape(240, 174, 0.56, ['#DFF1FF', '#FFF8DF']) + put(confetti(240, 70, 16), 0, 4),
    ),
    put(tree(), 22, 136, { scale: 0.5 }),
    put(tree('#12A06A', '#0C8054'), 220, 132, { scale: 0.42 }),
    line('M20 16Q120 40 220 16', FOREST, 1.6),
    path('M36 16Q120 38 204 16L201 46Q120 68 39 46Z', TEAL),
    path('M36 16L20 12L24 40L39 46ZM204 16L220 12L216 40L201 46Z', '#1FC878'),
    words(text, 120, 49, { size, colour: FOREST }),
    shadow(86, 165, 64),
    shadow(156, 165, 64),
    put(bear({ left: 'wave', face: 'laughing' }), 44, 68, { scale: 0.41 }),
    put(penguin({ right: 'wave', face: 'happy' }), 116, 72, { scale: 0.39 }),
    put(heart(SUNSET), 120, 82, { scale: 0.8 }),
    put(heart(MUSTARD), 132, 72, { scale: 0.4 }),
  );

export const pictures = {
  'goodbye-en': () => goodbye('Thank you!', 21),
  'goodbye-zh': () => goodbye('多謝你！', 22),
};
