import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  GestureDetector,
  useExclusiveGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { deviceHeight, deviceWidth } from '@/kit/look/sizes';
import { useText } from '@/localisation/useText';

const highestZoom = 3;
const pictureHeight = (deviceWidth * 2) / 3;
const move = { duration: 200 };
/** A finger that goes further drags. */
const longestTap = 10;

type ZoomableRenderItemProps = {
  image: string;
  /** A page that is left goes back to its first size. */
  isCurrent: boolean;
  /** A finger moves the picture instead of turning the page. */
  isPanning: boolean;
  /** Told after each pinch and double tap. */
  onZoom: (isZoomed: boolean) => void;
  onPress: () => void;
};

/** One picture over the whole screen, to pinch, to tap twice and to move about. */
export function ZoomableRenderItem({ image, isCurrent, isPanning, onZoom, onPress }: ZoomableRenderItemProps) {
  const t = useText();
  /** The picture's size and the place of its middle, from the middle of the screen. */
  const picture = useSharedValue(atRest);
  const start = useSharedValue({ ...atRest, fingerX: 0, fingerY: 0 });
  /** Two fingers that part evenly stay where they are in the middle, and so count as a tap, too. */
  const isPinched = useSharedValue(false);

  useEffect(() => {
    if (!isCurrent) picture.set(atRest);
  }, [isCurrent, picture]);

  const begin = (x: number, y: number) => {
    'worklet';
    start.set({ ...picture.get(), fingerX: x - deviceWidth / 2, fingerY: y - deviceHeight / 2 });
  };
  /** What was under the fingers at the start stays under them. */
  const zoomTo = (zoom: number, x: number, y: number) => {
    'worklet';
    const from = start.get();
    const grown = zoom / from.zoom;
    return {
      zoom,
      x: inside(x - deviceWidth / 2 - (from.fingerX - from.x) * grown, deviceWidth * zoom - deviceWidth),
      y: inside(y - deviceHeight / 2 - (from.fingerY - from.y) * grown, pictureHeight * zoom - deviceHeight),
    };
  };

  const pinch = usePinchGesture({
    onActivate: ({ focalX, focalY }) => {
      'worklet';
      isPinched.set(true);
      begin(focalX, focalY);
    },
    onUpdate: ({ scale, focalX, focalY }) => {
      'worklet';
      const zoom = Math.min(Math.max(start.get().zoom * scale, 1), highestZoom);
      picture.set(zoomTo(zoom, focalX, focalY));
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(onZoom, picture.get().zoom !== 1);
    },
  });
  const pan = usePanGesture({
    enabled: isPanning,
    maxPointers: 1,
    onActivate: ({ x, y }) => {
      'worklet';
      begin(x, y);
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      picture.set(zoomTo(picture.get().zoom, x, y));
    },
  });
  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    maxDelay: 250,
    maxDistance: longestTap,
    onBegin: () => {
      'worklet';
      isPinched.set(false);
    },
    onActivate: ({ x, y }) => {
      'worklet';
      if (isPinched.get()) return;
      begin(x, y);
      const isZoomedIn = picture.get().zoom === 1;
      picture.set(withTiming(isZoomedIn ? zoomTo(highestZoom, x, y) : atRest, move));
      scheduleOnRN(onZoom, isZoomedIn);
    },
  });
  const tap = useTapGesture({
    maxDistance: longestTap,
    onActivate: () => {
      'worklet';
      if (!isPinched.get()) scheduleOnRN(onPress);
    },
  });
  const taps = useExclusiveGestures(doubleTap, tap);
  const all = useSimultaneousGestures(pinch, pan, taps);

  const placed = useAnimatedStyle(() => {
    const { zoom, x, y } = picture.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });
  return (
    <GestureDetector gesture={all}>
      <View accessible accessibilityRole="button" accessibilityLabel={t('message_close')} style={styles.page}>
        <Animated.View style={placed}>
          <CustomFastImage source={{ uri: image }} imageStyle={styles.picture} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const atRest = { zoom: 1, x: 0, y: 0 };

/** No further than to the picture's edge; what fits the screen stays in its middle. */
const inside = (place: number, tooLong: number): number => {
  'worklet';
  const limit = Math.max(tooLong, 0) / 2;
  return Math.min(Math.max(place, -limit), limit);
};

const styles = StyleSheet.create({
  page: {
    width: deviceWidth,
    height: deviceHeight,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  picture: { width: deviceWidth, height: pictureHeight },
});
