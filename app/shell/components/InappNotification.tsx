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
import { followBanner } from '@/shell/events';

const shownMs = 2000;
const beyondTop = 56;
const beforeFirstLayout = -9000;
const flingSpeed = isIos ? 0.15 : 0.35; // Points a millisecond.
const flungFurther = isIos ? 0 : 150;
const upwardShare = isIos ? 0.5 : 1;
const downwardShare = 1 / 9;
const tapSlop = 4;

const useNativeDriver = !isBrowser;

/**
 * Slides in from above when a push message with a text arrives while the app is open, stays for two seconds, and goes
 * when the member pushes it away. A tap follows the message.
 */
export function InappNotification() {
  const isAsked = useStore((state) => state.settings.showInappPush);
  const { title, content, photoUrl } = useBannerMessage();
  const top = useSafeAreaInsets().top > 20 ? 44 : 22;
  const [{ offset, pan, show, hide, measure }] = useState(makeBanner);

  useEffect(() => {
    if (isAsked) show();
    else hide();
  }, [isAsked, show, hide]);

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

/** One offset and one timer for the banner's whole life. */
const makeBanner = () => {
  const offset = new Animated.Value(beforeFirstLayout);
  let height = 0;
  let hidden = beforeFirstLayout;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isHiding = false;
  let isFollowed = false;

  const show = () => {
    clearTimeout(timer);
    timer = setTimeout(hide, shownMs);
    isHiding = false;
    isFollowed = false;
    Animated.spring(offset, { toValue: 0, useNativeDriver }).start();
  };

  const hide = () => {
    if (isHiding) return;
    clearTimeout(timer);
    dispatch(createAction('settings/updateState')({ showInappPush: false }));
    if (hidden === beforeFirstLayout) return; // A flag left on by an earlier run: there is nothing to slide away.
    isHiding = true;
    Animated.timing(offset, {
      toValue: hidden,
      duration: shownMs,
      easing: Easing.bezier(0.53, 0.67, 0.19, 1.1),
      useNativeDriver,
    }).start(({ finished }) => {
      // A new message may have taken the banner over: its texts stay.
      if (finished && isHiding) setBannerMessage({ title: '', content: '', photoUrl: '' });
    });
  };

  const measure = (measured: number, top: number) => {
    const isFirst = height === 0;
    height = measured;
    hidden = -(height + beyondTop + 2 * top);
    if (!isFirst) return;
    offset.setValue(hidden);
    show();
  };

  const pan = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderMove: (_, { dy }) => {
      // A finger that comes while the banner goes would stop it for good.
      if (!isHiding) offset.setValue(dy * (dy < 0 ? upwardShare : downwardShare));
    },
    onPanResponderRelease: (_, { dx, dy, vy }) => {
      if (Math.abs(dx) < tapSlop && Math.abs(dy) < tapSlop) {
        hide();
        // It takes a while to go, and could be tapped again.
        if (!isFollowed) followBanner();
        isFollowed = true;
      } else if (!isHiding && vy < -flingSpeed) {
        // Out of sight at once; the timer ends it.
        const velocity = vy * 1000;
        Animated.spring(offset, { toValue: hidden - flungFurther, velocity, useNativeDriver }).start();
      } else if (dy < -height / 2) hide();
    },
  });

  return { offset, pan, show, hide, measure };
};

type CardProps = { title: string; content: string; photoUrl?: string };

/** Looks like the phone's own notifications, whose texts it does not translate either. */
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
