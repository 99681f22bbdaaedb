import { Direction, type Node } from 'yoga-layout';
import { isText, isWords, layoutOf, wordsOf, type Part } from './layout.ts';

// The screen of a phone without a phone: takes what React Native's renderer draws, and lays it out as phones do.

type Props = Part['props'];
type Box = [x: number, y: number, width: number, height: number];
type Tell = (...numbers: number[]) => void;

const isPicture = /Image|WebView|Lottie|Svg/;
const isFlat = ([, , width, height]: Box) => width < 1 || height < 1;

type Button = {
  name: string;
  /** The code that a press runs: the same for all rows of a list. */
  does: string;
  press: () => void;
};

/** As the app gave them; a part has only what a phone asks for. */
const propsOf = ({ handle }: Part): Props => (handle as any)?.stateNode?.canonical?.currentProps ?? {};
const nameOf = (part: Part): string => propsOf(part).accessibilityLabel ?? wordsOf(part);

const whatItDoes = ({ handle }: Part): string => {
  let text = '';
  let component = handle as any;
  for (let outwards = 0; component && outwards < 25; outwards++) {
    text += component.memoizedProps?.onPress ?? '';
    component = component.return;
  }
  return text;
};

type Size = { width: number; height: number; /** What the system covers. */ edges: Record<string, number> };

export const openScreen = ({ width, height, edges }: Size) => {
  let drawn: Part[] = [];
  let boxes = new Map<number, Box>();
  let fire: (handle: unknown, event: string, value: object) => void;
  let isLayoutDue = false;
  let hasChanged = false;

  const boxOf = ({ tag }: Part): Box => boxes.get(tag) ?? [0, 0, 0, 0];

  /** Lays everything out, and tells the app the sizes that it asks for. */
  const layOut = () => {
    isLayoutDue = false;
    const root = layoutOf({ tag: 0, name: 'root', props: { width, height }, children: drawn }, { width, height });
    root.calculateLayout(width, height, Direction.LTR);
    const before = boxes;
    boxes = new Map();
    const changes: [Part, object][] = [];
    const read = (part: Part, node: Node, left: number, top: number) => {
      const { left: x, top: y, width, height } = node.getComputedLayout();
      const box: Box = [left + x, top + y, width, height];
      boxes.set(part.tag, box);
      const isNew = String(before.get(part.tag)) !== String(box);
      if (part.props.onLayout && isNew) changes.push([part, { x, y, width, height }]);
      if (node.getChildCount()) part.children.forEach((inner, at) => read(inner, node.getChild(at), box[0], box[1]));
    };
    drawn.forEach((part, at) => read(part, root.getChild(at), 0, 0));
    root.freeRecursive();
    for (const [part, layout] of changes) fire(part.handle, 'topLayout', { layout });
  };

  const measures = {
    getBoundingClientRect: boxOf,
    measureInWindow: (part: Part, tell: Tell) => tell(...boxOf(part)),
    measure: (part: Part, tell: Tell) => {
      const [x, y, width, height] = boxOf(part);
      tell(0, 0, width, height, x, y);
    },
    measureLayout: (part: Part, outer: Part, _fail: unknown, tell: Tell) => {
      const [x, y, width, height] = boxOf(part);
      const [left, top] = boxOf(outer);
      tell(x - left, y - top, width, height);
    },
  };

  const copy = (part: Part, props: Props | undefined, children: Part[]): Part => ({
    ...part,
    props: { ...part.props, ...props },
    children: [...children],
  });

  let now = 0;
  /** A finger's, as a phone tells of it. */
  const tap = (part: Part) => {
    const [x, y, width, height] = boxOf(part);
    now += 1000;
    const touch = { identifier: 0, target: part.tag, pageX: x + width / 2, pageY: y + height / 2, timestamp: now };
    const touched = (touches: object[]) => ({ ...touch, touches, changedTouches: [touch] });
    fire(part.handle, 'topTouchStart', touched([touch]));
    fire(part.handle, 'topTouchEnd', touched([]));
  };

  /** What is wrong with a part, in a word. */
  const faultOf = (part: Part, isInText: boolean): string | undefined => {
    if (isWords(part) && !isInText) return `"${part.props.text}" stands outside of a text`;
    // `pointerEvents` counts for a `View` alone there.
    if (part.props.pointerEvents === 'none' && (isText(part) || isPicture.test(part.name)))
      return `on Android ${part.name} lets no touch through`;
    const box = boxOf(part);
    if (!isFlat(box) || part.props.display === 'contents') return;
    const isButton = part.props.accessibilityRole === 'button' && part.children.length > 0;
    const holdsMore = part.children.some((inner) => inner.props.position !== 'absolute' && !isFlat(boxOf(inner)));
    if (!isButton && !holdsMore) return;
    const [, , width, height] = box.map(Math.round);
    return `a part cannot be seen, for it is ${width} wide and ${height} high: ${part.name} "${wordsOf(part).slice(0, 60)}"`;
  };

  return {
    width,
    height,
    edges,
    measures,
    /** What React Native's renderer asks of a phone. */
    renderer: {
      ...measures,
      createNode: (tag: number, name: string, _root: number, props: Props | null, handle: unknown): Part => {
        return { tag, name, props: props ?? {}, handle, children: [] };
      },
      cloneNode: (part: Part) => copy(part, undefined, part.children),
      cloneNodeWithNewProps: (part: Part, props: Props) => copy(part, props, part.children),
      cloneNodeWithNewChildren: (part: Part) => copy(part, undefined, []),
      cloneNodeWithNewChildrenAndProps: (part: Part, props: Props) => copy(part, props, []),
      createChildSet: () => [],
      appendChild: (part: Part, inner: Part) => part.children.push(inner),
      appendChildToSet: (set: Part[], part: Part) => set.push(part),
      completeRoot: (_root: number, set: Part[]) => {
        drawn = set;
        hasChanged = true;
        if (!isLayoutDue) setTimeout(layOut);
        isLayoutDue = true;
      },
      registerEventHandler: (handler: typeof fire) => (fire = handler),
      unstable_getCurrentEventPriority: () => 32,
      unstable_DefaultEventPriority: 32,
    },
    /** All that can be pressed among what is newer than that. */
    buttons: (newerThan: number) => {
      const found: Button[] = [];
      const find = (part: Part) => {
        if (part.props.display === 'none' || part.props.pointerEvents === 'none') return;
        if (part.tag > newerThan && propsOf(part).onClick) {
          found.push({ name: nameOf(part), does: whatItDoes(part), press: () => tap(part) });
        }
        part.children.forEach(find);
      };
      drawn.forEach(find);
      return found;
    },
    /** Whether anything was drawn since this was asked last. */
    hasChanged: () => {
      const answer = hasChanged;
      hasChanged = false;
      return answer;
    },
    /** What is wrong with what is drawn, and the number of the newest part that shows something. */
    look: () => {
      const faults: string[] = [];
      let newest = 0;
      const see = (part: Part, isInText: boolean) => {
        if (part.props.display === 'none' || part.props.opacity === 0) return;
        const fault = faultOf(part, isInText);
        if (fault) return faults.push(fault);
        if (isWords(part) || isPicture.test(part.name)) newest = Math.max(newest, part.tag);
        part.children.forEach((inner) => see(inner, isInText || isText(part)));
      };
      drawn.forEach((part) => see(part, false));
      return { faults, newest };
    },
  };
};
export type Screen = ReturnType<typeof openScreen>;
