import { Direction, type Node } from 'yoga-layout';
import { isText, isRawText, layoutOf, textOf, type Part } from './layout.ts';

// The screen of the simulated phone. It takes the views that React Native's renderer creates, and lays them out as a
// phone does.

type Props = Part['props'];
type Box = [x: number, y: number, width: number, height: number];
type MeasureCallback = (...numbers: number[]) => void;

const isPicture = /Image|WebView|Lottie|Svg/;
const isFlat = ([, , width, height]: Box) => width < 1 || height < 1;

type Button = {
  name: string;
  /**
   * The source code of the press handlers. It is the same for all rows of a list, so the test presses only one of them.
   */
  handlers: string;
  press: () => void;
};

/** The props that the app has set. `part.props` has only those that a native view receives. */
const propsOf = ({ handle }: Part): Props => (handle as any)?.stateNode?.canonical?.currentProps ?? {};
const nameOf = (part: Part): string => {
  const { accessibilityLabel, placeholder } = propsOf(part);
  return accessibilityLabel ?? placeholder ?? textOf(part);
};

const pressHandlersOf = ({ handle }: Part): string => {
  let text = '';
  let component = handle as any;
  for (let depth = 0; component && depth < 25; depth++) {
    text += component.memoizedProps?.onPress ?? '';
    component = component.return;
  }
  return text;
};

type Size = { width: number; height: number; /** Safe area insets. */ edges: Record<string, number> };

export const openScreen = ({ width, height, edges }: Size) => {
  let rootViews: Part[] = [];
  let boxes = new Map<number, Box>();
  let fire: (handle: unknown, event: string, value: object) => void;
  let isLayoutDue = false;
  let hasChanged = false;

  const boxOf = ({ tag }: Part): Box => boxes.get(tag) ?? [0, 0, 0, 0];

  /** Lays everything out, and sends `onLayout` events for the sizes that have changed. */
  const updateLayout = () => {
    isLayoutDue = false;
    const root = layoutOf({ tag: 0, name: 'root', props: { width, height }, children: rootViews }, { width, height });
    root.calculateLayout(width, height, Direction.LTR);
    const previousBoxes = boxes;
    boxes = new Map();
    const changes: [Part, object][] = [];
    const read = (part: Part, node: Node, left: number, top: number) => {
      const { left: x, top: y, width, height } = node.getComputedLayout();
      const box: Box = [left + x, top + y, width, height];
      boxes.set(part.tag, box);
      const isNew = String(previousBoxes.get(part.tag)) !== String(box);
      if (part.props.onLayout && isNew) changes.push([part, { x, y, width, height }]);
      if (node.getChildCount()) part.children.forEach((inner, at) => read(inner, node.getChild(at), box[0], box[1]));
    };
    rootViews.forEach((part, at) => read(part, root.getChild(at), 0, 0));
    root.freeRecursive();
    for (const [part, layout] of changes) fire(part.handle, 'topLayout', { layout });
  };

  const measures = {
    getBoundingClientRect: boxOf,
    measureInWindow: (part: Part, callback: MeasureCallback) => callback(...boxOf(part)),
    measure: (part: Part, callback: MeasureCallback) => {
      const [x, y, width, height] = boxOf(part);
      callback(0, 0, width, height, x, y);
    },
    measureLayout: (part: Part, outer: Part, _fail: unknown, callback: MeasureCallback) => {
      const [x, y, width, height] = boxOf(part);
      const [left, top] = boxOf(outer);
      callback(x - left, y - top, width, height);
    },
  };

  const copy = (part: Part, props: Props | undefined, children: Part[]): Part => ({
    ...part,
    props: { ...part.props, ...props },
    children: [...children],
  });

  let now = 0;
  /** Sends the touch events of a tap on the middle of the part. */
  const tap = (part: Part) => {
    const [x, y, width, height] = boxOf(part);
    now += 1000;
    const touch = { identifier: 0, target: part.tag, pageX: x + width / 2, pageY: y + height / 2, timestamp: now };
    const touched = (touches: object[]) => ({ ...touch, touches, changedTouches: [touch] });
    fire(part.handle, 'topTouchStart', touched([touch]));
    fire(part.handle, 'topTouchEnd', touched([]));
  };

  /** Describes what is wrong with a part. Undefined if nothing is. */
  const problemOf = (part: Part, isInText: boolean): string | undefined => {
    if (isRawText(part) && !isInText) return `"${part.props.text}" is outside of a <Text>`;
    // Android supports `pointerEvents` only on a `View`.
    if (part.props.pointerEvents === 'none' && (isText(part) || isPicture.test(part.name)))
      return `Android ignores pointerEvents="none" on ${part.name}`;
    if (part.props.accessible && propsOf(part).onClick && !nameOf(part).trim())
      return `${part.name} can be pressed, but has no name for screen readers`;
    const box = boxOf(part);
    if (!isFlat(box) || part.props.display === 'contents') return;
    const isButton = part.props.accessibilityRole === 'button' && part.children.length > 0;
    const hasVisibleChild = part.children.some((inner) => inner.props.position !== 'absolute' && !isFlat(boxOf(inner)));
    if (!isButton && !hasVisibleChild) return;
    const [, , width, height] = box.map(Math.round);
    return `invisible, because its size is ${width} x ${height}: ${part.name} "${textOf(part).slice(0, 60)}"`;
  };

  return {
    width,
    height,
    edges,
    measures,
    /** The functions that React Native's renderer calls on a phone. */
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
        rootViews = set;
        hasChanged = true;
        if (!isLayoutDue) setTimeout(updateLayout);
        isLayoutDue = true;
      },
      registerEventHandler: (handler: typeof fire) => (fire = handler),
      unstable_getCurrentEventPriority: () => 32,
      unstable_DefaultEventPriority: 32,
    },
    /** All buttons that were created after the part with this tag. */
    buttons: (newerThan: number) => {
      const found: Button[] = [];
      const find = (part: Part) => {
        if (part.props.display === 'none' || part.props.pointerEvents === 'none') return;
        if (part.tag > newerThan && propsOf(part).onClick) {
          found.push({ name: nameOf(part), handlers: pressHandlersOf(part), press: () => tap(part) });
        }
        part.children.forEach(find);
      };
      rootViews.forEach(find);
      return found;
    },
    /** Whether anything has rendered since the last call. */
    hasChanged: () => {
      const result = hasChanged;
      hasChanged = false;
      return result;
    },
    /** The faults on the screen, and the tag of the newest part that shows a text or a picture. */
    inspect: () => {
      const problems: string[] = [];
      let newest = 0;
      const inspectPart = (part: Part, isInText: boolean) => {
        if (part.props.display === 'none' || part.props.opacity === 0) return;
        const problem = problemOf(part, isInText);
        if (problem) return problems.push(problem);
        if (isRawText(part) || isPicture.test(part.name)) newest = Math.max(newest, part.tag);
        part.children.forEach((inner) => inspectPart(inner, isInText || isText(part)));
      };
      rootViews.forEach((part) => inspectPart(part, false));
      return { faults: problems, newest };
    },
  };
};
export type Screen = ReturnType<typeof openScreen>;
