import * as Yoga from 'yoga-layout';

// Computes the layout with Yoga, as phones do. Its result sometimes differs from a browser's CSS.

/** A native view or text, as React Native's renderer has created it. */
export type Part = {
  tag: number;
  name: string;
  props: Record<string, any>;
  /** React Native's own reference to this part. */
  handle?: unknown;
  children: Part[];
};

export const isText = ({ name }: Part) => /^RCT(Selectable)?Text$/.test(name);
export const isRawText = ({ name }: Part) => name === 'RCTRawText';
export const textOf = (part: Part): string =>
  isRawText(part) ? String(part.props.text) : part.children.map(textOf).join('');

const config = Yoga.default.Config.create();
config.setErrata(Yoga.Errata.All);
config.setPointScaleFactor(3);

const capital = (text: string) => text[0].toUpperCase() + text.slice(1);
/** Finds the Yoga constant of a style value: "space-between" is `SpaceBetween`. */
const choice = (choices: object, text: string): number =>
  (choices as Record<string, number>)[text.split('-').map(capital).join('')] ?? 0;

const choices: Record<string, object> = {
  flexDirection: Yoga.FlexDirection,
  justifyContent: Yoga.Justify,
  display: Yoga.Display,
  alignItems: Yoga.Align,
  alignSelf: Yoga.Align,
  alignContent: Yoga.Align,
  overflow: Yoga.Overflow,
  boxSizing: Yoga.BoxSizing,
  flexWrap: { Wrap: 1, WrapReverse: 2 },
};
const size = /^((min|max)?(width|height)|flex(Grow|Shrink|Basis)?|aspectRatio)$/i;
const gap = /^(row|column)?gap$/i;
const edge = /^(margin|padding|border|inset)?(left|right|top|bottom|start|end|horizontal|vertical)?(width)?$/i;
const isLength = (value: unknown) => typeof value === 'number' || /^(auto|-?[\d.]+%)$/.test(String(value));

const setStyle = (node: any, name: string, value: any) => {
  if (value == null) return;
  if (name === 'position') return node.setPositionType(choice(Yoga.PositionType, value));
  if (name in choices) return node[`set${capital(name)}`](choice(choices[name], value));
  // An animation sets this size, so its value is unknown here. Let the part take all the space.
  if (size.test(name)) return node[`set${capital(name)}`](isLength(value) ? value : '100%');
  if (!isLength(value)) return;
  if (gap.test(name)) return node.setGap(choice(Yoga.Gutter, gap.exec(name)![1] ?? 'all'), value);
  const [isEdge, kind = 'position', side = 'all', width] = edge.exec(name) ?? [];
  if (!isEdge || (kind === 'border') !== Boolean(width)) return;
  node[`set${capital(kind.replace('inset', 'position'))}`](choice(Yoga.Edge, side.toLowerCase()), value);
};

/** Estimates the size that the text would have on a phone. */
const textSize = ({ props, children }: Part, availableWidth: number) => {
  const widest = Math.max(1, availableWidth || Infinity);
  const letterSize = props.fontSize ?? Math.max(14, ...children.map((part) => part.props.fontSize ?? 0));
  const widths = children
    .map(textOf)
    .join('')
    .split('\n')
    .map((line) => [...line].reduce((sum, letter) => sum + letterSize * (letter > '\u2e80' ? 1 : 0.55), 0));
  const lines = widths.reduce((sum, width) => sum + Math.max(1, Math.ceil(width / widest)), 0);
  return {
    width: Math.min(widest, Math.max(...widths)),
    height: Math.min(lines, props.numberOfLines || Infinity) * (props.lineHeight ?? letterSize * 1.36),
  };
};

/** Creates the Yoga node of a part and of everything in it. */
export const layoutOf = (part: Part, screen: { width: number; height: number }): Yoga.Node => {
  const node = Yoga.default.Node.create(config);
  const style = part.name.endsWith('ModalHostView') ? { ...part.props, ...screen } : part.props;
  for (const [name, value] of Object.entries(style)) setStyle(node, name, value);
  if (isText(part)) node.setMeasureFunc((width) => textSize(part, width));
  else if (part.name.includes('TextInput')) {
    node.setMeasureFunc((width) => ({ width: width || 0, height: (part.props.fontSize ?? 14) * 1.36 }));
  } else part.children.forEach((inner, index) => node.insertChild(layoutOf(inner, screen), index));
  return node;
};
