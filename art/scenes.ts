import { FOREST, SUNSET, WHITE } from '../app/kit/look/colours.ts';
import { bear, penguin, type Pose } from './mascots.ts';
import { ellipse, path, put, rect, shade, emoji } from './svg.ts';
import { cloud, skyline, sun } from './things.ts';

// Backgrounds for the pictures, and functions that place things on them.

/** Hills along the lower edge, the farthest first. `top` is where they begin, as a fraction of the height. */
export const hills = (width: number, height: number, top = 0.55, colours = ['#BFFCDB', '#7DEBB2', '#2FC98C']) =>
  colours
    .map((colour, i) => {
      const y = height * (top + ((1 - top) * i) / (colours.length + 0.6));
      const rise = (height * (1 - top)) / 4;
      const [a, b] = i % 2 ? [rise, -rise] : [-rise, rise];
      return path(
        `M0 ${y}C${width * 0.2} ${y + a} ${width * 0.35} ${y + a} ${width * 0.52} ${y}` +
          `S${width * 0.82} ${y + b} ${width} ${y}V${height}H0Z`,
        colour,
      );
    })
    .join('');

/** A sky with a low sun, clouds and hills. */
export const landscape = (width: number, height: number, top = 0.55, sky = ['#DFF1FF', '#F3FFF8']) =>
  rect(0, 0, width, height, shade(sky)) +
  put(sun(Math.min(width, height) * 0.1), width * 0.8, height * top * 0.55) +
  put(cloud(), width * 0.2, height * top * 0.45, { scale: width / 520 }) +
  put(cloud(), width * 0.56, height * top * 0.26, { scale: width / 760 }) +
  hills(width, height, top);

/** The shadow on the ground under a thing that stands on x, y. */
export const shadow = (x: number, y: number, width: number) =>
  ellipse(x, y, width / 2, width / 14, FOREST, { opacity: 0.12 });

/** An emoji that stands on x, y. */
export const stand = (name: string, x: number, y: number, scale: number, turn = 0) =>
  put(emoji(name), x, y, { scale, turn, around: [16, 30] });

export const bearAt = (x: number, y: number, pose: Pose = {}, scale = 0.66) =>
  shadow(x, y - 2, 150 * scale) + put(bear(pose), x, y, { scale, around: [100, 236] });
export const penguinAt = (x: number, y: number, pose: Pose = {}, scale = 0.63) =>
  shadow(x, y - 2, 150 * scale) + put(penguin(pose), x, y, { scale, around: [100, 236] });

/** The harbour, with towers in front of green hills and a ferry on the water. */
export const harbour = (width: number, height: number) =>
  rect(0, 0, width, height, shade(['#CFEBFF', '#FFF8DF'])) +
  put(sun(24), width * 0.78, height * 0.24) +
  put(cloud(), width * 0.2, height * 0.24, { scale: 0.7 }) +
  put(cloud(), width * 0.5, height * 0.15, { scale: 0.45 }) +
  path(
    `M0 ${height * 0.5}Q${width * 0.16} ${height * 0.26} ${width * 0.34} ${height * 0.42}T${width * 0.7} ${height * 0.36}T${width} ${height * 0.46}V${height}H0Z`,
    '#8FE3B8',
  ) +
  put(skyline(width, '#3FA7B5', '#CDEFF3'), 2, height * 0.72) +
  rect(0, height * 0.72, width, height * 0.28, '#7CCBF5') +
  path(
    `M0 ${height * 0.86}Q${width * 0.25} ${height * 0.82} ${width * 0.5} ${height * 0.86}T${width} ${height * 0.86}V${height}H0Z`,
    '#55B5EA',
  ) +
  put(ferry(), width * 0.42, height * 0.88, { scale: width / 360 });

const ferry = () =>
  path('M-62 -16H62L50 4H-50Z', '#12A06A') +
  rect(-50, -30, 100, 14, WHITE, 2) +
  rect(-38, -44, 76, 14, '#12A06A', 3) +
  [-40, -24, -8, 8, 24].map((x) => rect(x, -27, 11, 7, '#BDE9FF', 1.5)).join('') +
  rect(-8, -58, 14, 15, SUNSET, 2);
