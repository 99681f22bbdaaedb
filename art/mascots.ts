import { DARK_CYAN, MUSTARD, SUNSET } from '../app/kit/look/colours.ts';
import { circle, ellipse, line, path, put } from './svg.ts';

// The two mascots of the app. Each is drawn in a box of 200 x 240, with its feet at the lower edge. The arms and the
// face make its pose.

type Face = 'happy' | 'laughing' | 'sad' | 'surprised' | 'sleeping';
type Arm = 'down' | 'wave' | 'up' | 'hold' | 'hip' | 'point' | 'cheek' | 'none';
export type Pose = {
  face?: Face;
  left?: Arm;
  right?: Arm;
  scarf?: string;
  /** Leaves out the feet, the scarf and the bear's body, for a mascot that looks over an edge. */
  bust?: boolean;
};

const ink = '#1B2B2A';
const blush = '#FFB1A0';

/** Whether an arm is in front of the body. */
const isInFront = (pose: Arm) => pose === 'hold' || pose === 'hip' || pose === 'cheek';

/** Two eyes, each at the distance `apart` from the middle of the face. */
const eyes = (face: Face, x: number, y: number, apart: number, size: number) =>
  [-1, 1]
    .map((side) => {
      const at = x + side * apart;
      if (face === 'laughing')
        return line(`M${at - size} ${y + 2}q${size} ${-size * 1.7} ${size * 2} 0`, ink, size * 0.62);
      if (face === 'sleeping') return line(`M${at - size} ${y}q${size} ${size * 1.4} ${size * 2} 0`, ink, size * 0.62);
      const height = face === 'surprised' ? size * 1.45 : size * 1.25;
      return (
        ellipse(at, y, size, height, ink) +
        circle(at + size * 0.3, y - height * 0.42, size * 0.36, '#fff') +
        circle(at - size * 0.3, y + height * 0.4, size * 0.18, '#fff', { opacity: 0.7 })
      );
    })
    .join('') +
  (face === 'sad'
    ? [-1, 1]
        .map((side) =>
          line(
            `M${x + side * (apart + size)} ${y - size * 2.2}l${-side * size * 1.7} ${-size * 0.8}`,
            ink,
            size * 0.45,
          ),
        )
        .join('')
    : '');

// --- the polar bear ---

const fur = '#FFFFFF';
const furShade = '#E6F0F4';
/** A soft outline, because white fur cannot be seen on a white page. */
const furEdge = '#B7D0DB';
const paw = '#FBC7B8';

/** The left arm, as a thick line from the shoulder to the paw. */
const bearArms: Record<Exclude<Arm, 'none'>, string> = {
  down: 'M56 152Q38 168 40 188',
  wave: 'M58 152Q28 144 20 106',
  up: 'M60 150Q28 132 30 92',
  hold: 'M54 154Q42 188 80 186',
  hip: 'M54 154Q22 172 58 194',
  point: 'M56 156Q30 158 8 142',
  cheek: 'M50 160Q30 150 42 122',
};

const edged = (d: string, fill: string) => path(d, furEdge, { stroke: furEdge, 'stroke-width': 5 }) + path(d, fill);

export const bear = ({ face = 'happy', left = 'down', right = 'down', scarf = '#12C980', bust = false }: Pose = {}) => {
  const head = 'M100 16C142 16 168 43 172 78C176 114 147 134 100 134C53 134 24 114 28 78C32 43 58 16 100 16Z';
  const body = 'M100 110C142 110 160 150 160 184C160 218 138 232 100 232C62 232 40 218 40 184C40 150 58 110 100 110Z';
  const arm = (pose: Arm, flip: boolean, depth: 'behind' | 'front' | 'top') => {
    if (pose === 'none' || depth !== (pose === 'cheek' ? 'top' : isInFront(pose) ? 'front' : 'behind')) return '';
    const shoulder = depth === 'front' ? circle(70, 151, 20, fur) : '';
    const drawn = line(bearArms[pose], furEdge, 32) + line(bearArms[pose], fur, 27) + shoulder;
    return flip ? put(drawn, 200, 0, { flip: true }) : drawn;
  };
  const arms = (depth: 'behind' | 'front' | 'top') => arm(left, false, depth) + arm(right, true, depth);
  const ear = (x: number, side: number) =>
    circle(x, 34, 21, furEdge) + circle(x, 34, 18.5, fur) + circle(x + side * 2, 36, 10.5, paw);
  const foot = (x: number) =>
    ellipse(x, 221, 26, 18, furEdge) + ellipse(x, 221, 23.5, 15.5, fur) + ellipse(x, 224, 12, 8, paw);
  const mouth = {
    happy: line('M88 108q6 7 12 0q6 7 12 0', ink, 3.2),
    laughing:
      path('M86 107Q100 112 114 107Q113 126 100 126Q87 126 86 107Z', '#8E2F2B') + ellipse(100, 121, 7, 4, '#FF8E7C'),
    sad: line('M91 114q9 -8 18 0', ink, 3.2),
    surprised: ellipse(100, 114, 5, 6.5, '#8E2F2B'),
    sleeping: line('M94 110q6 4 12 0', ink, 3.2),
  }[face];
  const trunk = () =>
    edged(body, fur) + ellipse(100, 189, 42, 41, furShade) + path('M50 120H150V146Q100 180 50 146Z', furShade);
  return [
    arms('behind'),
    ear(48, 1),
    ear(152, -1),
    bust ? '' : trunk() + arms('front') + foot(64) + foot(136),
    edged(head, fur),
    path('M171.5 84C172 115 145 134 100 134C55 134 28 115 28.5 84Q40 127 100 127Q160 127 171.5 84Z', furShade),
    circle(49, 101, 10.5, blush, { opacity: 0.6 }),
    circle(151, 101, 10.5, blush, { opacity: 0.6 }),
    eyes(face, 100, 80, 33, 6.4),
    path('M100 103C94 103 87 96 87 91.5C87 87 92 85.5 100 85.5C108 85.5 113 87 113 91.5C113 96 106 103 100 103Z', ink),
    ellipse(97, 89.5, 5, 1.8, '#fff', { opacity: 0.45 }),
    mouth,
    bust ? '' : bearScarf(scarf),
    arms('top'),
  ].join('');
};

const bearScarf = (colour: string) =>
  path('M120 140l16 38q-10 8 -22 5l-10 -38Z', colour) +
  path('M104 145L136 140L141 152Q122 160 108 158Z', '#000', { opacity: 0.1 }) +
  path('M44 122Q100 154 156 122Q164 130 159 139Q100 172 41 139Q36 130 44 122Z', colour) +
  path('M41 139Q100 172 159 139Q162 134 160.5 129Q100 162 39.5 129Q38 134 41 139Z', '#000', { opacity: 0.08 });

// --- the penguin ---

const coat = DARK_CYAN;
const coatShade = '#05566A';

const penguinArms: Record<Exclude<Arm, 'none'>, string> = {
  down: 'M44 122Q20 156 24 186Q29 195 40 186Q58 166 62 134Z',
  wave: 'M48 140Q16 122 8 88Q10 78 20 82Q50 98 62 126Z',
  up: 'M48 140Q20 110 26 72Q32 64 40 72Q58 98 62 130Z',
  hold: 'M40 148Q34 176 60 188Q84 196 89 184Q88 175 75 171Q65 165 64 150Q60 138 50 138Q42 139 40 148Z',
  hip: 'M40 138Q12 160 28 182Q44 196 60 188Q62 179 50 173Q48 165 60 152Q64 142 56 137Q48 133 40 138Z',
  point: 'M46 150Q18 152 -4 132Q-6 122 6 120Q36 124 60 128Z',
  cheek: 'M36 142Q24 116 44 96Q55 90 59 100Q54 120 62 140Q60 154 48 154Q40 152 36 142Z',
};

export const penguin = ({
  face = 'happy',
  left = 'down',
  right = 'down',
  scarf = MUSTARD,
  bust = false,
}: Pose = {}) => {
  const body =
    'M100 14C148 14 164 52 164 92C164 112 172 140 172 168C172 208 142 228 100 228C58 228 28 208 28 168C28 140 36 112 36 92C36 52 52 14 100 14Z';
  const mask = 'M100 58C92 44 50 40 50 82C50 108 72 122 100 122C128 122 150 108 150 82C150 40 108 44 100 58Z';
  const arm = (pose: Arm, flip: boolean) => {
    if (pose === 'none') return '';
    const drawn = path(penguinArms[pose], isInFront(pose) ? coatShade : coat);
    return flip ? put(drawn, 200, 0, { flip: true }) : drawn;
  };
  const arms = (isMeant: (pose: Arm) => boolean) =>
    (isMeant(left) ? arm(left, false) : '') + (isMeant(right) ? arm(right, true) : '');
  const foot = (x: number) =>
    path(
      `M${x - 24} 236Q${x - 26} 216 ${x} 214Q${x + 26} 216 ${x + 24} 236Q${x + 16} 240 ${x + 8} 236Q${x} 240 ${x - 8} 236Q${x - 16} 240 ${x - 24} 236Z`,
      '#FF9A3D',
    );
  const beak = {
    happy:
      path('M84 92Q100 84 116 92Q112 104 100 104Q88 104 84 92Z', '#FF9A3D') +
      path('M84 92Q100 98 116 92Q112 104 100 104Q88 104 84 92Z', '#F07F1F'),
    laughing:
      path('M86 96Q100 100 114 96Q112 114 100 114Q88 114 86 96Z', '#C8452D') +
      path('M82 93Q100 82 118 93Q110 101 100 101Q90 101 82 93Z', '#FF9A3D'),
    sad: path('M84 100Q88 88 100 88Q112 88 116 100Q100 95 84 100Z', '#FF9A3D'),
    surprised:
      ellipse(100, 102, 8, 8, '#C8452D') + path('M86 94Q100 82 114 94Q108 100 100 100Q92 100 86 94Z', '#FF9A3D'),
    sleeping: path('M84 92Q100 84 116 92Q112 102 100 102Q88 102 84 92Z', '#FF9A3D'),
  }[face];
  return [
    bust ? '' : foot(72) + foot(128),
    arms((pose) => !isInFront(pose) && pose !== 'down'),
    path('M96 18Q88 2 98 -2Q98 6 104 8Q110 2 116 6Q108 10 108 20Z', coat),
    path(body, coat),
    path(
      'M100 114C136 114 156 146 156 176C156 208 134 226 100 226C66 226 44 208 44 176C44 146 64 114 100 114Z',
      '#fff',
    ),
    path('M60 215Q100 200 140 215Q124 226 100 226Q76 226 60 215Z', '#E3EDF1'),
    path(mask, '#fff'),
    circle(64, 96, 9, blush, { opacity: 0.65 }),
    circle(136, 96, 9, blush, { opacity: 0.65 }),
    eyes(face, 100, 78, 24, 6),
    beak,
    arms((pose) => pose === 'down'),
    bust ? '' : penguinScarf(scarf),
    arms(isInFront),
  ].join('');
};

/** The penguin's hand on the edge of something, 16 x 14. Its upper left corner is at 0, 0. */
export const penguinHand = () => path('M0 0H16V6A8 8 0 0 1 0 6Z', coat) + line('M5.5 8v3M10.5 8v3', coatShade, 1.6);

const penguinScarf = (colour: string) =>
  path('M68 134l-13 38q10 8 22 5l10 -36Z', colour) +
  path('M68 134L87 141L82 154Q70 155 63 150Z', '#000', { opacity: 0.1 }) +
  path('M36 114Q100 146 164 114Q171 121 169 131Q100 166 31 131Q29 121 36 114Z', colour) +
  path('M31 131Q100 166 169 131Q170 127 169 122Q100 156 31 122Q30 127 31 131Z', '#000', { opacity: 0.08 });

export const heart = (colour = SUNSET) => path('M0 9C-14 -1 -9 -12 0 -6C9 -12 14 -1 0 9Z', colour);
