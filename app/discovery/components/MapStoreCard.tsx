import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { push } from '@/core/navigation';
import { useStore } from '@/core/store';
import { useCollapsedHeight } from '@/discovery/components/ResultStores';
import { StoreSummary } from '@/discovery/components/StoreSummary';
import type { StoreItem } from '@/discovery/records/storeItems';
import { TouchableImage } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** How far the card slides in from below. */
const slideDistance = scaleSize(180);

type MapStoreCardProps = { store?: StoreItem; onClose: () => void };

/** The card of the store that is selected on the map. Slides in from below, and out again without a `store`. */
export function MapStoreCard({ store, onClose }: MapStoreCardProps) {
  const t = useText();
  const filterType = useStore((state) => state.discover.filterType);
  // Keeps the last store visible while the card slides out.
  const [lastStore, setLastStore] = useState(store);
  if (store && store !== lastStore) setLastStore(store);
  const isShown = !!store;
  const bottom = useCollapsedHeight() + scaleSize(13);
  const shown = useDerivedValue(() => withTiming(isShown ? 1 : 0));
  const slideStyle = useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: interpolate(shown.get(), [0, 1], [slideDistance, 0]) }],
  }));
  if (!lastStore) return null;
  return (
    <Animated.View pointerEvents={isShown ? 'auto' : 'none'} style={[styles.place, { bottom }, slideStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        onPress={() => push('DiscoverStoreDetailV2', { store: lastStore })}
        style={styles.card}
      >
        <StoreSummary store={lastStore} filterType={filterType} />
      </TouchableOpacity>
      <TouchableImage
        imageResource={require('@assets/images/discoveryMap/btnClose2.png')}
        imageStyle={styles.closeIcon}
        accessibilityLabel={t('message_close')}
        onPress={onClose}
        style={styles.close}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: theme.spacing[16], right: theme.spacing[16] },
  card: {
    padding: theme.spacing[12],
    borderRadius: scaleSize(6),
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.floating,
  },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: scaleSize(36),
    height: scaleSize(36),
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeIcon: { width: scaleSize(20), height: scaleSize(20) },
});
