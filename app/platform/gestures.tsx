import type { GestureResponderEvent, HostInstance, ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { isTapDropped, shouldDropTap } from '@/platform/secondTap';

/** Two taps within this distance, in points, count as taps at the same place. */
const fingertip = 30;
/**
 * Nobody can react faster than this to what a tap has opened, so an earlier second tap was meant for the old screen.
 */
const reactionMs = 400;

/**
 * The end of the last tap that was not dropped. Taps are compared by the timestamps of their events, because on iOS
 * these do not match `Date.now()`.
 */
let lastTap = { pageX: 0, pageY: 0, timestamp: -Infinity };

const recordTap = ({ nativeEvent }: GestureResponderEvent): void => {
  if (!isTapDropped()) lastTap = nativeEvent;
};

const shouldCaptureTap = ({
  target,
  nativeEvent: { touches, pageX, pageY, timestamp },
}: GestureResponderEvent): boolean => {
  if (touches.length > 1) return false;
  const isNear = Math.hypot(pageX - lastTap.pageX, pageY - lastTap.pageY) < fingertip;
  return shouldDropTap(target as HostInstance, isNear && timestamp - lastTap.timestamp < reactionMs);
};

/** The app's root view. It captures the second taps that must be dropped, so that no button receives them. */
export const GestureRoot = (props: ViewProps) => (
  <GestureHandlerRootView {...props} onStartShouldSetResponderCapture={shouldCaptureTap} onTouchEnd={recordTap} />
);
