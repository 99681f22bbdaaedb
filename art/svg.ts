import { createHash } from 'node:crypto';
import { createRequire } from 'node:module';

/** `body` is SVG code. Shapes are strings, and a drawing joins them. */
export type Picture = { width: number; height: number; body: string };
export type Point = [x: number, y: number];

export const picture = (width: number, height: number, ...shapes: string[]): Picture => ({
  width,
  height,
  body: shapes.join(''),
});

/** Other SVG attributes of a shape. */
type More = Record<string, string | number>;
const attributes = (more: More) =>
  Object.entries(more)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

export const path = (d: string, fill: string, more: More = {}) => `<path d="${d}" fill="${fill}"${attributes(more)}/>`;

export const circle = (x: number, y: number, r: number, fill: string, more: More = {}) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"${attributes(more)}/>`;

export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more: More = {}) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"${attributes(more)}/>`;

export const rect = (x: number, y: number, width: number, height: number, fill: string, r = 0, more: More = {}) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"${attributes(more)}/>`;

/** A line with round ends. */
export const line = (d: string, colour: string, width: number, more: More = {}) =>
  path(d, 'none', {
    stroke: colour,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...more,
  });

type Place = { scale?: number; turn?: number; flip?: boolean; around?: Point };

/** Places a drawing with its point `around` at x, y. It is scaled and turned (in degrees, clockwise) at that point. */
export const put = (drawing: string, x: number, y: number, place: Place = {}) => {
  const { scale = 1, turn = 0, flip = false, around = [0, 0] } = place;
  const steps = [`translate(${x} ${y})`];
  if (turn) steps.push(`rotate(${turn})`);
  if (scale !== 1 || flip) steps.push(`scale(${flip ? -scale : scale} ${scale})`);
  if (around[0] || around[1]) steps.push(`translate(${-around[0]} ${-around[1]})`);
  return `<g transform="${steps.join(' ')}">${drawing}</g>`;
};

// A hash of the content gives each shape its own id, which is the same in every run.
const idOf = (content: string) => `i${createHash('md5').update(content).digest('hex').slice(0, 10)}`;

/** Shows a drawing only inside `shape`. */
export const cut = (shape: string, drawing: string) => {
  const id = idOf(shape);
  return `<clipPath id="${id}">${shape}</clipPath><g clip-path="url(#${id})">${drawing}</g>`;
};

/** A gradient fill, from the top of a shape to its bottom. */
export const shade = (colours: string[]) => {
  const stops = colours.map((colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`);
  const id = idOf(stops.join(''));
  shades.set(id, `<linearGradient id="${id}" x2="0" y2="1">${stops.join('')}</linearGradient>`);
  return `url(#${id})`;
};
const shades = new Map<string, string>();

const load = createRequire(import.meta.url);

/** An emoji in a box of 32 x 32. */
export const emoji = (name: string) => load(`@iconify-icons/fluent-emoji-flat/${name}`).default.body as string;

/** A line icon in a box of 24 x 24. */
export const icon = (name: string, colour: string, width = 2) =>
  (load(`@iconify-icons/lucide/${name}`).default.body as string)
    .replaceAll('currentColor', colour)
    .replace(/stroke-width="[^"]*"/g, `stroke-width="${width}"`);

/** A line icon as a picture of `size` points. */
export const lineIcon = (name: string, size: number, colour: string, width = 2) =>
  picture(size, size, put(icon(name, colour, width), 0, 0, { scale: size / 24 }));

/** The picture as an SVG document, enlarged by `scale`. */
export const documentOf = ({ width, height, body }: Picture, scale: number) => {
  const used = [...shades].filter(([id]) => body.includes(id)).map(([, shape]) => shape);
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" ` +
    `width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">` +
    `<defs>${used.join('')}</defs>${body}</svg>`
  );
};
