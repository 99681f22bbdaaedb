// The geometry of the progress ring, in the units of its SVG view box. Angles are in degrees, clockwise from the top.

export const size = 240;
export const centre = size / 2;
export const outerRadius = 115;
export const innerRadius = 88;
export const ringThickness = outerRadius - innerRadius;
const middleRadius = (outerRadius + innerRadius) / 2;

export const pointAt = (angle: number, radius?: number): { x: number; y: number } => {
  'worklet';
  // No default parameter: in a worklet it could not read this module's constants.
  const distance = radius ?? middleRadius;
  const radians = (angle * Math.PI) / 180;
  return { x: centre + distance * Math.sin(radians), y: centre - distance * Math.cos(radians) };
};

/**
 * The SVG path of an arc along the middle of the band. It stops just short of `to`, because SVG draws nothing for a
 * full circle.
 */
export const arc = (from: number, to: number): string => {
  'worklet';
  if (to <= from) return 'M0 0';
  const [start, end] = [pointAt(to * 0.9999), pointAt(from)];
  const isLarge = to - from > 180 ? 1 : 0;
  return `M${start.x} ${start.y}A${middleRadius} ${middleRadius} 0 ${isLarge} 0 ${end.x} ${end.y}`;
};

/** The angle of the first of two targets, or 360 if there is only one. */
export const firstStage = (minNum = 0, maxNum = 0): number =>
  minNum && maxNum && minNum < maxNum ? (minNum / maxNum) * 360 : 360;
