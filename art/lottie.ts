import svgpath from 'svgpath';

// Builds Lottie documents, and converts the drawings of svg.ts into Lottie shapes. Gradients and clip paths cannot be
// converted, so no animation uses them.

type Numbers = number | number[];
/** A constant value, or keyframes with easing between them. */
export type Motion = Numbers | { [frame: number]: Numbers };
export type Moves = { at?: Motion; scale?: Motion; turn?: Motion; opacity?: Motion; around?: number[] };
type Shape = Record<string, unknown>;

const listOf = (value: Numbers) => (Array.isArray(value) ? value : [value]);

const motion = (value: Motion) => {
  if (typeof value === 'number' || Array.isArray(value)) return { a: 0, k: value };
  const frames = Object.entries(value).map(([frame, numbers]) => ({ t: Number(frame), s: listOf(numbers) }));
  if (frames.length === 1) return { a: 0, k: Object.values(value)[0] };
  const ease = { i: { x: [0.5], y: [1] }, o: { x: [0.4], y: [0] } };
  return { a: 1, k: frames.map((frame, i) => (i < frames.length - 1 ? { ...frame, ...ease } : frame)) };
};

const place = ({ at = [0, 0], scale = [100, 100], turn = 0, opacity = 100, around = [0, 0] }: Moves) => ({
  p: motion(at),
  a: motion(around),
  s: motion(scale),
  r: motion(turn),
  o: motion(opacity),
});

/** Shapes that move together inside a layer. */
export const group = (shapes: Shape[], moves: Moves = {}): Shape => ({
  ty: 'gr',
  it: [...shapes, { ty: 'tr', ...place(moves) }],
});

/** A layer. The first shape is on top. */
export const layer = (nm: string, shapes: Shape[], moves: Moves = {}): Shape => ({
  nm,
  ty: 4,
  ks: place(moves),
  shapes,
});

type Size = { width: number; height: number; frames: number; rate?: number; version?: string };

/** A whole animation. The first layer is on top. */
export const animation = (nm: string, size: Size, layers: Shape[]) => ({
  v: size.version ?? '5.7.0',
  fr: size.rate ?? 60,
  ip: 0,
  op: size.frames,
  w: size.width,
  h: size.height,
  nm,
  ddd: 0,
  assets: [],
  layers: layers.map((made, i) => ({ ind: i + 1, ip: 0, op: Math.max(size.frames, 300), st: 0, ddd: 0, ...made })),
});

const colourOf = (text: string) => {
  const hex = text.length === 4 ? text.replace(/[0-9a-f]/gi, '$&$&') : text;
  const rgba = text.startsWith('#')
    ? [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16))
    : (text.match(/[\d.]+/g) ?? []).map(Number);
  return {
    k: [...rgba.slice(0, 3).map((part) => Math.round((part / 255) * 1000) / 1000), 1],
    opacity: (rgba[3] ?? 1) * 100,
  };
};

const round = (value: number) => Math.round(value * 100) / 100;

/** Converts an SVG path into Lottie paths. */
const outlines = (d: string, transform: string): Shape[] => {
  const found: { c: boolean; v: number[][]; i: number[][]; o: number[][] }[] = [];
  const read = svgpath(d).abs().unshort().unarc().transform(transform);
  read.iterate((segment, _, x, y) => {
    const [command, ...n] = segment as [string, ...number[]];
    const shape = found.at(-1)!;
    const to = (end: number[], leave = [x, y], arrive = end) => {
      shape.o[shape.o.length - 1] = [round(leave[0] - x), round(leave[1] - y)];
      shape.v.push(end.map(round));
      shape.i.push([round(arrive[0] - end[0]), round(arrive[1] - end[1])]);
      shape.o.push([0, 0]);
    };
    if (command === 'M') found.push({ c: false, v: [n.map(round)], i: [[0, 0]], o: [[0, 0]] });
    if (command === 'L') to(n);
    if (command === 'H') to([n[0], y]);
    if (command === 'V') to([x, n[0]]);
    if (command === 'C') to(n.slice(4), n.slice(0, 2), n.slice(2, 4));
    if (command === 'Q') {
      const [a, b, ...end] = n;
      to(
        end,
        [x + (2 / 3) * (a - x), y + (2 / 3) * (b - y)],
        [end[0] + (2 / 3) * (a - end[0]), end[1] + (2 / 3) * (b - end[1])],
      );
    }
    if (command === 'Z') shape.c = true;
  });
  return found.map((k) => ({ ty: 'sh', ks: { a: 0, k } }));
};

const pathOf = (tag: string, at: Record<string, string>) => {
  const n = (name: string) => Number(at[name] ?? 0);
  if (tag === 'path') return at.d;
  if (tag === 'rect') {
    const [x, y, w, h, r] = ['x', 'y', 'width', 'height', 'rx'].map(n);
    const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
    return `M${x + r} ${y}h${w - 2 * r}${corner(r, r)}v${h - 2 * r}${corner(-r, r)}h${2 * r - w}${corner(-r, -r)}v${2 * r - h}${corner(r, -r)}Z`;
  }
  const [rx, ry] = tag === 'circle' ? [n('r'), n('r')] : [n('rx'), n('ry')];
  return `M${n('cx') - rx} ${n('cy')}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;
};

/** Converts a drawing into Lottie shapes. The order is reversed, because in Lottie the first shape is on top. */
export const shapesOf = (drawing: string): Shape[] => {
  const shapes: Shape[] = [];
  const around: { transform: string; scale: number; opacity: number }[] = [{ transform: '', scale: 1, opacity: 1 }];
  for (const [, end, tag, text] of drawing.matchAll(/<(\/?)(\w+)([^>]*)>/g)) {
    const at = Object.fromEntries([...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]));
    if (tag === 'g') {
      if (end) around.pop();
      else {
        const outer = around.at(-1)!;
        around.push({
          transform: `${outer.transform} ${at.transform ?? ''}`.trim(),
          scale: outer.scale * Math.abs(Number(/scale\(([-\d.]+)/.exec(at.transform ?? '')?.[1] ?? 1)),
          opacity: outer.opacity * Number(at.opacity ?? 1),
        });
      }
      continue;
    }
    if (!['path', 'rect', 'circle', 'ellipse'].includes(tag)) throw new Error(`An animation cannot hold <${tag}>.`);
    const { transform, scale, opacity } = around.at(-1)!;
    const paint = (colour: string, more: Shape) => {
      const { k, opacity: own } = colourOf(colour);
      return { c: { a: 0, k }, o: { a: 0, k: round(own * opacity * Number(at.opacity ?? 1)) }, ...more };
    };
    const stroke = { ty: 'st', w: { a: 0, k: round(Number(at['stroke-width']) * scale) }, lc: 2, lj: 2 };
    shapes.unshift(
      group([
        ...outlines(pathOf(tag, at), `${transform} ${at.transform ?? ''}`),
        ...(at.stroke ? [paint(at.stroke, stroke)] : []),
        ...(at.fill && at.fill !== 'none' ? [paint(at.fill, { ty: 'fl', r: 1 })] : []),
      ]),
    );
  }
  return shapes;
};

/** Animates a line between two frames as if it were being drawn. */
export const trace = (from: number, to: number): Shape => ({
  ty: 'tm',
  s: motion(0),
  e: motion({ [from]: 0, [to]: 100 }),
  o: motion(0),
  m: 1,
});
