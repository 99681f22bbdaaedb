import { useEffect, useRef, type RefObject } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem, logViewItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { HomeTitle } from '@/home/components/HomeTitle';
import { getGAItemId, openShortcut, textNameOf } from '@/home/flows/shortcuts';
import type { WhatToDoNextItem } from '@/home/models/whatToDoNext';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { PRIMARY_BLACK } from '@/kit/look/colours';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { medium, regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** How far the home tab is scrolled down. */
type PageOffset = { pageOffset: RefObject<number> };

const openSettings = () => {
  logContentItem('user_click', 'what_to_do_next_manage_button');
  navigate('WhatToDoNextSettingsPage');
};

/** The row of shortcuts. The programme chooses them, and a member can change their order. */
export function WhatToDoNext({ pageOffset }: PageOffset) {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const hasShortcuts = useStore((state) => state.whatToDoNext.whatToDoNext.length > 0);
  return (
    <View>
      <View style={styles.titleRow}>
        <HomeTitle titleKey="home.whatToDoNext" />
        {isLogin && hasShortcuts && (
          <TouchableOpacity accessibilityRole="button" hitSlop={theme.spacing[12]} onPress={openSettings}>
            <BaseText style={styles.manage}>{t('home.manage')}</BaseText>
          </TouchableOpacity>
        )}
      </View>
      {hasShortcuts ? <WhatToDoNextBubbles pageOffset={pageOffset} /> : loadingRow}
    </View>
  );
}

/** The row counts as seen if it has not been scrolled for this time. */
const idleMs = 1000;
/** If the home tab is scrolled down further than this, the row is not visible. */
const maxPageOffset = scaleSize(350);

/** Logs the shortcuts that are visible when the row is scrolled by `offset`. */
const logVisible = (shortcuts: WhatToDoNextItem[], offset: number) => {
  shortcuts.forEach(({ key }, index) => {
    const middle = (index + 0.5) * slotWidth;
    if (middle < offset || middle > offset + deviceWidth) return;
    logViewItem([{ item_id: `what_to_do_next_horizontal_scroll_${getGAItemId(key)}` }]);
  });
};

function WhatToDoNextBubbles({ pageOffset }: PageOffset) {
  const shortcuts = useStore((state) => state.whatToDoNext.whatToDoNext);
  const idleTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(idleTimer.current), []);
  const logWhenIdle = (offset: number) => {
    clearTimeout(idleTimer.current);
    idleTimer.current = setTimeout(() => {
      if (pageOffset.current <= maxPageOffset) logVisible(shortcuts, offset);
    }, idleMs);
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => logWhenIdle(nativeEvent.contentOffset.x)}
    >
      {shortcuts.map((shortcut) => (
        <WhatToDoNextBubble key={shortcut.key} config={shortcut} />
      ))}
    </ScrollView>
  );
}

function WhatToDoNextBubble({ config }: { config: WhatToDoNextItem }) {
  const t = useText();
  const { key, cover_photo, have_viewed, is_pinned } = config;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => openShortcut(config)}
      style={styles.bubble}
    >
      <View style={[styles.ring, have_viewed && styles.seenRing]}>
        <CustomFastImage source={{ uri: cover_photo }} contentFit="contain" imageStyle={styles.picture} />
        {is_pinned && <Image source={require('@assets/images/home/whatToDoNext/pin.png')} style={styles.pin} />}
      </View>
      <BaseText style={[styles.label, have_viewed && styles.seenLabel]}>{t(`home.${textNameOf(key)}`)}</BaseText>
    </TouchableOpacity>
  );
}

const WhatToDoNextBubbleLoading = () => (
  <View style={styles.bubble}>
    <View style={styles.loadingRing}>
      <View style={[styles.picture, styles.grey]} />
    </View>
    <View style={styles.label}>
      <View style={[styles.loadingBar, styles.grey]} />
      <View style={[styles.loadingBar, styles.grey]} />
    </View>
  </View>
);

const columnWidth = scaleSize(78);
const sideMargin = scaleSize(14);
const slotWidth = columnWidth + 2 * sideMargin;
const pictureSize = scaleSize(66);
const ringWidth = scaleSize(2);

const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: theme.spacing[12],
    paddingHorizontal: theme.spacing[16],
  },
  manage: { ...theme.P3, color: theme.buttonWithoutBorderColor },
  bubble: { width: columnWidth, marginHorizontal: sideMargin, alignItems: 'center', gap: theme.spacing[8] },
  ring: {
    padding: ringWidth,
    borderWidth: ringWidth,
    borderRadius: pictureSize,
    borderColor: theme.unreadBubble,
  },
  seenRing: { borderColor: theme.readBubble },
  loadingRing: { padding: 2 * ringWidth },
  picture: { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 2 },
  pin: { position: 'absolute', right: 0, bottom: 0, width: scaleSize(20), height: scaleSize(20) },
  // Always two lines high, so that the content below does not move.
  label: {
    ...medium(11),
    lineHeight: scaleSize(14),
    minHeight: scaleSize(28),
    width: '100%',
    gap: theme.spacing[4],
    textAlign: 'center',
    color: PRIMARY_BLACK,
  },
  seenLabel: { ...regular(11), color: theme.description },
  loadingBar: { height: scaleSize(12), borderRadius: scaleSize(6) },
  grey: { backgroundColor: theme.secondaryBackgroundColor },
  loading: { flexDirection: 'row', overflow: 'hidden' },
});

const loadingRow = (
  <View pointerEvents="none" style={styles.loading}>
    {[0, 1, 2, 3, 4].map((place) => (
      <WhatToDoNextBubbleLoading key={place} />
    ))}
  </View>
);
