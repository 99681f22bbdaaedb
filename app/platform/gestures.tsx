import type { GestureResponderEvent, HostInstance, ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { dropsTap, isTapDropped } from '@/platform/secondTap';

const fingertip = 30;
/** Nobody reacts faster to what a tap has opened: a tap that comes sooner was meant for what was there before. */
const reactionMs = 400;

/** Where and when the last tap that counted has ended, by the clock of the touches: on an iPhone no other one fits it. */
let last = { pageX: 0, pageY: 0, timestamp: -Infinity };

const end = ({ nativeEvent }: GestureResponderEvent): void => {
  if (!isTapDropped()) last = nativeEvent;
};

const takes = ({ target, nativeEvent: { touches, pageX, pageY, timestamp } }: GestureResponderEvent): boolean => {
  if (touches.length > 1) return false;
  const isNear = Math.hypot(pageX - last.pageX, pageY - last.pageY) < fingertip;
  return dropsTap(target as HostInstance, isNear && timestamp - last.timestamp < reactionMs);
};

/** Takes the taps that are to be dropped, before anything inside hears of them. */
export const GestureRoot = (props: ViewProps) => (
  <GestureHandlerRootView {...props} onStartShouldSetResponderCapture={takes} onTouchEnd={end} />
);
