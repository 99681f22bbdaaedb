import { Image, StyleSheet, View } from 'react-native';
import { ActivityLine } from '@/discovery/components/ActivityLine';
import type { StoreItem } from '@/discovery/records/storeItems';
import { getDefaultStoreImage, type FilterType } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { PRIMARY_ORANGE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';

type StoreSummaryProps = { store: StoreItem; filterType: FilterType; hasDistance?: boolean };

/** A store's picture, with its name, activities and address beside it. */
export function StoreSummary({ store, filterType, hasDistance }: StoreSummaryProps) {
  return (
    <View style={styles.row}>
      <CustomFastImage
        source={{ uri: store.icon }}
        defaultSource={getDefaultStoreImage(filterType, store.subcategories)}
        contentFit="contain"
        imageStyle={styles.picture}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          <BaseText numberOfLines={2} style={styles.name}>
            {store.name}
          </BaseText>
          {hasDistance && !!store.displayDistance && (
            <View style={styles.distance}>
              <Image source={require('@assets/images/discoveryMap/pin.png')} style={styles.pin} />
              <BaseText style={styles.distanceText}>{store.displayDistance}</BaseText>
            </View>
          )}
        </View>
        <ActivityLine activities={store.activityTypeDisplay} />
        <View style={styles.line}>
          <BaseText numberOfLines={1} style={styles.address}>
            {store.address}
          </BaseText>
          <View style={styles.rewards}>
            {store.discoverRewardPoints && (
              <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.reward} />
            )}
            {store.discoverRewardCarbon && (
              <Image source={require('@assets/images/carbonSavingIcon.png')} style={styles.reward} />
            )}
          </View>
        </View>
      </View>
    </View>
  );
}

const textWidth = scaleSize(180);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: theme.spacing[12] },
  picture: { width: scaleSize(84), height: scaleSize(56), borderRadius: scaleSize(4) },
  texts: { flex: 1, gap: scaleSize(6) },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  name: { maxWidth: textWidth, ...theme.P1, color: theme.secondaryFontColor },
  distance: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: scaleSize(2) },
  pin: { width: scaleSize(12), height: scaleSize(12) },
  distanceText: { ...semiBold(12), lineHeight: scaleSize(18), color: PRIMARY_ORANGE },
  address: { maxWidth: textWidth, ...regular(12), lineHeight: scaleSize(16), color: theme.description },
  rewards: { flexDirection: 'row', gap: theme.spacing[8] },
  reward: { width: scaleSize(16), height: scaleSize(16) },
});
