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
/** If the finger moves further, it is a drag and not a tap. */
const longestTap = 10;

type ZoomableRenderItemProps = {
  image: string;
  /** Becoming false resets the zoom. */
  isCurrent: boolean;
  /** Lets a drag move the picture. */
  isPanning: boolean;
  /** Called after each pinch and double tap. */
  onZoom: (isZoomed: boolean) => void;
  onPress: () => void;
};

/** A full-screen picture that can be zoomed with a pinch or a double tap, and then moved. */
export function ZoomableRenderItem({ image, isCurrent, isPanning, onZoom, onPress }: ZoomableRenderItemProps) {
  const t = useText();
  /** The zoom, and the distance of the picture's centre from the centre of the screen. */
  const picture = useSharedValue(atRest);
  const start = useSharedValue({ ...atRest, fingerX: 0, fingerY: 0 });
  /** Set by a pinch until the next touch. Without it, a pinch whose centre stays in place would also count as a tap. */
  const isPinched = useSharedValue(false);

  useEffect(() => {
    if (!isCurrent) picture.set(atRest);
  }, [isCurrent, picture]);

  const rememberStart = (x: number, y: number) => {
    'worklet';
    start.set({ ...picture.get(), fingerX: x - deviceWidth / 2, fingerY: y - deviceHeight / 2 });
  };
  /** Keeps the part of the picture that was under the fingers at the start under them. */
  const zoomTo = (zoom: number, x: number, y: number) => {
    'worklet';
    const from = start.get();
    const scaleChange = zoom / from.zoom;
    return {
      zoom,
      x: keepOnScreen(x - deviceWidth / 2 - (from.fingerX - from.x) * scaleChange, deviceWidth * zoom - deviceWidth),
      y: keepOnScreen(
        y - deviceHeight / 2 - (from.fingerY - from.y) * scaleChange,
        pictureHeight * zoom - deviceHeight,
      ),
    };
  };

  const pinch = usePinchGesture({
    onActivate: ({ focalX, focalY }) => {
      'worklet';
      isPinched.set(true);
      rememberStart(focalX, focalY);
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
      rememberStart(x, y);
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
      rememberStart(x, y);
      const willZoomIn = picture.get().zoom === 1;
      picture.set(withTiming(willZoomIn ? zoomTo(highestZoom, x, y) : atRest, move));
      scheduleOnRN(onZoom, willZoomIn);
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

  const pictureStyle = useAnimatedStyle(() => {
    const { zoom, x, y } = picture.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale: zoom }] };
  });
  return (
    <GestureDetector gesture={all}>
      <View accessible accessibilityRole="button" accessibilityLabel={t('message_close')} style={styles.page}>
        <Animated.View style={pictureStyle}>
          <CustomFastImage source={{ uri: image }} imageStyle={styles.picture} />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const atRest = { zoom: 1, x: 0, y: 0 };

/** Keeps the picture from moving further than to its edge. A picture that fits on the screen stays centred. */
const keepOnScreen = (offset: number, overflow: number): number => {
  'worklet';
  const limit = Math.max(overflow, 0) / 2;
  return Math.min(Math.max(offset, -limit), limit);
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
