// The ring's measures, in the units of its drawing. Angles are in degrees, clockwise from the top.

export const size = 240;
export const centre = size / 2;
export const outerRadius = 115;
export const innerRadius = 88;
export const band = outerRadius - innerRadius;
const middleRadius = (outerRadius + innerRadius) / 2;

export const pointAt = (angle: number, radius?: number): { x: number; y: number } => {
  'worklet';
  // Not the parameter's default: on a phone's interface thread it would not find this file's names.
  const away = radius ?? middleRadius;
  const turn = (angle * Math.PI) / 180;
  return { x: centre + away * Math.sin(turn), y: centre - away * Math.cos(turn) };
};

/** Along the middle of the band. A whole circle is drawn as almost one: its ends would meet and draw nothing. */
export const arc = (from: number, to: number): string => {
  'worklet';
  if (to <= from) return 'M0 0';
  const [start, end] = [pointAt(to * 0.9999), pointAt(from)];
  const isLarge = to - from > 180 ? 1 : 0;
  return `M${start.x} ${start.y}A${middleRadius} ${middleRadius} 0 ${isLarge} 0 ${end.x} ${end.y}`;
};

/** Where the first of two targets lies on the ring; all around where there is only one. */
export const firstStage = (minNum = 0, maxNum = 0): number =>
  minNum && maxNum && minNum < maxNum ? (minNum / maxNum) * 360 : 360;
