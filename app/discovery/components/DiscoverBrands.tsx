import { ScrollView, StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { DiscoverSectionHeader } from '@/discovery/components/DiscoverSectionHeader';
import { BrandTile } from '@/kit/BrandTile';
import { TouchableImage } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The number of partners on the discover tab. The others are in the list of all partners. */
const shownCount = 8;
const openAll = () => navigate('DiscoverBrandList');

export function DiscoverBrands() {
  const t = useText();
  const brands = useStore((state) => state.discover.brandListDiscover);
  const hasMore = brands.length > shownCount;
  return (
    <>
      <DiscoverSectionHeader
        leftText={t('discoverV2.brands')}
        rightText={t('discoverV2.seeMore')}
        onPress={hasMore ? openAll : undefined}
      />
      <ScrollView
        horizontal
        nestedScrollEnabled
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {!brands.length && [0, 1, 2, 3, 4].map((index) => <BrandCardLoading key={index} />)}
        {brands.slice(0, shownCount).map(({ id, name, image }) => (
          <BrandTile key={id} id={id} name={name} image={image} size={size} frameStyle={styles.frame} />
        ))}
        {hasMore && (
          <TouchableImage
            imageResource={require('@assets/images/discoverV2/seeMore.png')}
            imageStyle={styles.moreIcon}
            accessibilityLabel={t('discoverV2.seeMore')}
            onPress={openAll}
            style={styles.more}
          />
        )}
      </ScrollView>
    </>
  );
}

/** The placeholder of a partner. */
const BrandCardLoading = () => (
  <View style={styles.brand}>
    <View style={[styles.picture, styles.blank]} />
    <View style={[styles.bar, styles.blank]} />
    <View style={[styles.bar, styles.blank]} />
  </View>
);

const size = scaleSize(70);
const corner = scaleSize(8);

const styles = StyleSheet.create({
  strip: {
    minHeight: scaleSize(136),
    gap: theme.spacing[16],
    padding: theme.spacing[16],
    paddingTop: theme.spacing[12],
  },
  brand: { width: size, gap: theme.spacing[8] },
  frame: {
    borderRadius: corner,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  picture: { width: size, height: size, borderRadius: corner },
  more: { height: size, justifyContent: 'center' },
  moreIcon: { width: scaleSize(24), height: scaleSize(24) },
  blank: { backgroundColor: theme.secondaryBackgroundColor },
  bar: { height: scaleSize(12), marginBottom: -theme.spacing[4], borderRadius: scaleSize(6) },
});
