import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TouchableOpacity } from 'react-native';
// A relative import, because Jest maps `@/platform/…` to the web version.
import { GestureRoot } from './gestures';

const reactNative = (path: string) => jest.requireActual(`../../node_modules/react-native/src/private/${path}`);
const { processResponderEvent } = reactNative('renderer/events/ReactNativeResponder');
const { EVENT_TARGET_GET_THE_PARENT_KEY: parentOf } = reactNative('webapis/dom/events/internals/EventTargetInternals');
const { default: ReadOnlyElement } = reactNative('webapis/dom/nodes/ReadOnlyElement');

type RenderedElement = { props: Record<string, any>; parent: RenderedElement | null };

/** A rendered element in the form that React Native's responder system gets on a phone. */
class Element extends ReadOnlyElement {
  rendered: RenderedElement;
  constructor(rendered: RenderedElement) {
    super({ stateNode: { canonical: { currentProps: rendered.props } } }, null);
    this.rendered = rendered;
  }
  [parentOf]() {
    return this.rendered.parent && new Element(this.rendered.parent);
  }
  contains(other: Element): boolean {
    return (
      other.rendered === this.rendered || (!!other.rendered.parent && this.contains(new Element(other.rendered.parent)))
    );
  }
  measure() {}
}

let now = 0;

/** Touches the element with this text, `after` milliseconds after the last touch. */
const tap = async (text: string, { after = 1000, pageX = 10 } = {}) => {
  const target = new Element(screen.getByText(text) as unknown as RenderedElement);
  const touch = (timestamp: number) => ({ identifier: 0, pageX, pageY: 10, timestamp });
  const touched = (start: number, touches: object[]) => ({ ...touch(start), touches, changedTouches: [touch(start)] });
  await act(async () => {
    now += after;
    processResponderEvent('topTouchStart', target, touched(now, [touch(now)]));
    now += 60;
    const nativeEvent = touched(now, []);
    processResponderEvent('topTouchEnd', target, nativeEvent);
    for (let element: RenderedElement | null = target.rendered; element; element = element.parent)
      element.props.onTouchEnd?.({ nativeEvent });
  });
};

function Counter() {
  const [count, setCount] = useState(0);
  const [isThanked, setIsThanked] = useState(false);
  const button = (text: string, onPress: () => void) => (
    <TouchableOpacity key={text} onPress={onPress}>
      <Text>{text}</Text>
    </TouchableOpacity>
  );
  return (
    <GestureRoot>
      <Text>{count}</Text>
      {button('+', () => setCount(count + 1))}
      {isThanked ? button('Thanks', () => setIsThanked(false)) : button('Send', () => setIsThanked(true))}
    </GestureRoot>
  );
}

test('quick taps all count on the same button, but do not press a button that the first tap has just opened', async () => {
  await render(<Counter />);
  await tap('+');
  await tap('+', { after: 80 });
  await tap('+', { after: 80 });
  screen.getByText('3');
  await tap('Send');
  await tap('Thanks', { after: 80 });
  await tap('Thanks', { after: 80 });
  screen.getByText('Thanks');
  await tap('+', { after: 80, pageX: 90 });
  screen.getByText('4');
  await tap('Thanks', { after: 500 });
  screen.getByText('Send');
});
