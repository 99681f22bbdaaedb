import { useEffect, useState } from 'react';
import { Animated, Easing, Image, PanResponder, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import appIcon from '@assets/images/notificationIcon.png';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { WHITE } from '@/kit/look/colours';
import { FONT_MEDIUM, FONT_REGULAR } from '@/kit/look/fonts';
import { deviceWidth, scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { isBrowser, isIos } from '@/platform/phone';
import { setBannerMessage, useBannerMessage } from '@/shell/banner';
import { openBannerLink } from '@/shell/events';

const shownMs = 2000;
const beyondTop = 56;
const beforeFirstLayout = -9000;
const flingSpeed = isIos ? 0.15 : 0.35; // In points per millisecond.
const extraFlingDistance = isIos ? 0 : 150;
// The part of a finger's movement that the banner follows.
const upwardShare = isIos ? 0.5 : 1;
const downwardShare = 1 / 9;
const tapSlop = 4;

const useNativeDriver = !isBrowser;

/**
 * The banner for a push message that arrives while the app is open. It slides in from the top, and hides after two
 * seconds or when the member swipes it away. A tap follows the message's link.
 */
export function InappNotification() {
  const isVisible = useStore((state) => state.settings.showInappPush);
  const { title, content, photoUrl } = useBannerMessage();
  const top = useSafeAreaInsets().top > 20 ? 44 : 22;
  const [{ offset, pan, show, hide, measure }] = useState(makeBanner);

  useEffect(() => {
    if (isVisible) show();
    else hide();
  }, [isVisible, show, hide]);

  if (!title && !content) return null;
  return (
    <Animated.View
      {...pan.panHandlers}
      testID="in-app-banner"
      onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height, top)}
      style={[styles.banner, { top, transform: [{ translateY: offset }] }]}
    >
      <CustomNotificationComponent title={title} content={content} photoUrl={photoUrl} />
    </Animated.View>
  );
}

/** The position, timer and gestures of the banner. They are created once and reused for each message. */
const makeBanner = () => {
  const offset = new Animated.Value(beforeFirstLayout);
  let height = 0;
  let hiddenOffset = beforeFirstLayout;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isHiding = false;
  let isLinkOpened = false;

  const show = () => {
    clearTimeout(timer);
    timer = setTimeout(hide, shownMs);
    isHiding = false;
    isLinkOpened = false;
    Animated.spring(offset, { toValue: 0, useNativeDriver }).start();
  };

  const hide = () => {
    if (isHiding) return;
    clearTimeout(timer);
    dispatch(createAction('settings/updateState')({ showInappPush: false }));
    if (hiddenOffset === beforeFirstLayout) return; // The banner has never been shown.
    isHiding = true;
    Animated.timing(offset, {
      toValue: hiddenOffset,
      duration: shownMs,
      easing: Easing.bezier(0.53, 0.67, 0.19, 1.1),
      useNativeDriver,
    }).start(({ finished }) => {
      // If a new message has arrived in the meantime, keep its texts.
      if (finished && isHiding) setBannerMessage({ title: '', content: '', photoUrl: '' });
    });
  };

  const measure = (measured: number, top: number) => {
    const isFirst = height === 0;
    height = measured;
    hiddenOffset = -(height + beyondTop + 2 * top);
    if (!isFirst) return;
    offset.setValue(hiddenOffset);
    show();
  };

  const pan = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderMove: (_, { dy }) => {
      // While the banner hides, `setValue` would stop the animation and leave it on the screen.
      if (!isHiding) offset.setValue(dy * (dy < 0 ? upwardShare : downwardShare));
    },
    onPanResponderRelease: (_, { dx, dy, vy }) => {
      if (Math.abs(dx) < tapSlop && Math.abs(dy) < tapSlop) {
        hide();
        // The banner can be tapped again while it slides away.
        if (!isLinkOpened) openBannerLink();
        isLinkOpened = true;
      } else if (!isHiding && vy < -flingSpeed) {
        // A fast swipe moves the banner out of view at once. The timer then calls `hide`.
        const velocity = vy * 1000;
        Animated.spring(offset, { toValue: hiddenOffset - extraFlingDistance, velocity, useNativeDriver }).start();
      } else if (dy < -height / 2) hide();
    },
  });

  return { offset, pan, show, hide, measure };
};

type CardProps = { title: string; content: string; photoUrl?: string };

/** Looks like a notification of the system. "now" is in English in every language. */
export function CustomNotificationComponent({ title, content, photoUrl }: CardProps) {
  return (
    <View style={styles.card} role="alert">
      <View style={styles.header}>
        <Image source={appIcon} style={styles.icon} />
        <BaseText style={styles.small}>Leafora</BaseText>
        <BaseText style={[styles.small, styles.now]}>now</BaseText>
      </View>
      <View style={styles.body}>
        <View style={styles.texts}>
          {!!title && (
            <BaseText style={styles.title} numberOfLines={1}>
              {title}
            </BaseText>
          )}
          <BaseText style={styles.content} numberOfLines={title ? 1 : 2}>
            {content}
          </BaseText>
        </View>
        {!!photoUrl && <Image source={{ uri: photoUrl }} style={styles.photo} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { position: 'absolute', alignSelf: 'center', width: deviceWidth * 0.965, zIndex: 1000 },
  card: {
    borderRadius: 13,
    backgroundColor: WHITE,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
  },
  header: { height: 36, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, gap: 8 },
  icon: { width: 20, height: 20, borderRadius: 4 },
  small: { fontFamily: FONT_REGULAR, fontSize: scaleFontSize(13), color: 'rgba(0, 0, 0, 0.5)' },
  now: { marginLeft: 'auto' },
  body: { height: 65, flexDirection: 'row', paddingHorizontal: 12, gap: scaleSize(12) },
  texts: { flex: 1 },
  title: { fontFamily: FONT_MEDIUM, fontSize: scaleFontSize(15), lineHeight: scaleSize(20), color: 'black' },
  content: { fontFamily: FONT_REGULAR, fontSize: scaleFontSize(15), lineHeight: scaleSize(20), color: 'black' },
  photo: { width: 46, height: 46, borderRadius: 10 },
});
