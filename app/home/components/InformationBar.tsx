import { useFocusEffect } from '@react-navigation/native';
import {
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentRef,
  type RefObject,
} from 'react';
import { Animated, StyleSheet, TouchableOpacity, View, type ScrollView } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { isBrowser } from '@/platform/phone';

const [fadeMs, pauseMs, slideMs] = [300, 300, 7000];
/** On a screen 375 wide, a text with this many letters or more does not fit. It slides to the left by half its width. */
const minLettersToSlide = { english: 60, others: 30 };

/** After this time, the splash screen has gone and the member may be about to press a button. */
const inUseAfterMs = 4000;

/** If the news bar appears late, scrolls the page by its height, so that no button moves away from the finger. */
export const useStableScroll = (
  page: RefObject<ComponentRef<typeof ScrollView> | null>,
  offset: RefObject<number>,
): void => {
  const hasNews = useStore((state) => !!state.settings.infoBar?.length);
  const openedAt = useRef(Infinity);
  useFocusEffect(
    useCallback(() => {
      openedAt.current = Date.now();
      return () => {
        openedAt.current = Infinity;
      };
    }, []),
  );
  const scrollByBarHeight = useEffectEvent(() => {
    const isInUse = Date.now() - openedAt.current > inUseAfterMs;
    if (isInUse) page.current?.scrollTo({ y: offset.current + barHeight, animated: false });
  });
  useLayoutEffect(() => {
    if (hasNews) scrollByBarHeight();
  }, [hasNews]);
};

/** Shows the programme's news in one line, one message after the other. A tap opens the whole message. */
export function InformationBar() {
  const messages = useStore((state) => state.settings.infoBar);
  const isEnglish = useStore((state) => state.settings.language === 'en');
  const [messageNumber, setMessageNumber] = useState(0);
  const [width, setWidth] = useState(0);
  const [[opacity, slide]] = useState(() => [new Animated.Value(0), new Animated.Value(0)]);
  const count = messages?.length ?? 0;
  const entry = messages?.[messageNumber % count];
  const text = (entry?.displayContent ?? '').replace(/\r\n|\n|\r/g, ' ');
  const isLong = text.length >= scaleSize(isEnglish ? minLettersToSlide.english : minLettersToSlide.others);

  useEffect(() => {
    // Not an interaction: lists render more rows only when no interaction is running, and this animation never ends.
    const move = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
      Animated.timing(value, { toValue, duration, delay, isInteraction: false, useNativeDriver: !isBrowser });
    opacity.setValue(0);
    slide.setValue(0);
    const cycle = Animated.sequence([
      move(opacity, 1, fadeMs),
      ...(isLong ? [move(slide, 1, slideMs, pauseMs)] : []),
      move(opacity, 0, fadeMs, 2 * pauseMs + (isLong ? 0 : pauseMs + slideMs)),
    ]);
    cycle.start(({ finished }) => {
      if (finished) setMessageNumber(messageNumber + 1);
    });
    return () => cycle.stop();
  }, [messageNumber, count, isLong, opacity, slide]);

  if (!entry) return null;
  const translateX = slide.interpolate({ inputRange: [0, 1], outputRange: [0, -width / 2] });
  const open = () => {
    logContentItem('user_click', 'homepage_info_bar_click');
    navigate('MessageDetail', { message: entry.message });
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      disabled={!entry.message.messageId}
      onPress={open}
      style={styles.bar}
    >
      <Animated.View style={[styles.line, { opacity, transform: [{ translateX }] }]}>
        <View key={messageNumber} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
          <BaseText numberOfLines={1} style={[styles.text, !isEnglish && styles.chinese]}>
            {text}
          </BaseText>
        </View>
      </Animated.View>
    </TouchableOpacity>
  );
}

const barHeight = scaleSize(32);

const styles = StyleSheet.create({
  bar: {
    height: barHeight,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: theme.navBarBackgroundColor,
  },
  line: { flexDirection: 'row', width: scaleSize(1000) },
  text: { ...theme.S3, marginHorizontal: scaleSize(10), color: theme.primaryFontColor },
  chinese: { lineHeight: scaleSize(15) },
});
