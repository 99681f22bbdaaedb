import { Image, StyleSheet, View } from 'react-native';
import { OutlinedIconButton } from '@/discovery/components/OutlinedIconButton';
import { copyStoreAddress, openDirections } from '@/discovery/flows';
import type { StoreItem } from '@/discovery/records/storeItems';
import { FilterType, getDefaultStoreImage } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { TouchableImage } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type StoreHeadProps = { store: StoreItem; filterType: FilterType };

/** A store's photo, name and address, with a button that opens its location in a map app. */
export function StoreHead({ store, filterType }: StoreHeadProps) {
  const t = useText();
  const { icon, useDefaultPhoto, address } = store;
  return (
    <>
      {icon && !useDefaultPhoto ? (
        <CustomFastImage source={{ uri: icon }} imageStyle={styles.picture} />
      ) : (
        <Image source={getDefaultStoreImage(filterType)} resizeMode="cover" style={styles.picture} />
      )}
      <View style={styles.texts}>
        {filterType !== FilterType.GreenDining && <StoreTags store={store} />}
        <BaseText role="heading" style={styles.name}>
          {store.name}
        </BaseText>
        <View style={styles.addressRow}>
          <BaseText style={styles.address}>{address}</BaseText>
          {!!address && (
            <TouchableImage
              imageResource={require('@assets/images/discoverStore/address_copy.png')}
              imageStyle={styles.copyIcon}
              accessibilityLabel={t('brisel.id_copy')}
              onPress={() => copyStoreAddress(address)}
            />
          )}
        </View>
        <OutlinedIconButton
          text="discover.discover_get_direction"
          image={require('@assets/images/findLocation.png')}
          onPress={() => openDirections(store)}
          style={styles.directions}
        />
      </View>
    </>
  );
}

/** Tells whether the store is available, and whether it is open to the public. */
function StoreTags({ store: { isAvailable, isPublic } }: { store: StoreItem }) {
  const t = useText();
  const isKnown = typeof isPublic === 'boolean';
  if (isAvailable && !isKnown) return null;
  return (
    <View style={styles.tags}>
      {!isAvailable && (
        <BaseText style={[styles.tag, { backgroundColor: theme.storeTagNotAvailable }]}>
          {t('discover.discover_not_available')}
        </BaseText>
      )}
      <BaseText style={[styles.tag, { backgroundColor: isPublic ? theme.storeTagPublic : theme.storeTagPrivate }]}>
        {t(isPublic ? 'discover.discover_public' : 'discover.discover_private')}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: scaleSize(375), height: scaleSize(209) },
  texts: { gap: theme.spacing[8], paddingVertical: theme.spacing[16], paddingHorizontal: theme.spacing[16] },
  tags: { flexDirection: 'row', gap: theme.spacing[8] },
  tag: {
    paddingVertical: scaleSize(3),
    paddingHorizontal: theme.spacing[8],
    borderRadius: scaleSize(4),
    overflow: 'hidden',
    ...bold(12),
    color: theme.primaryFontColor,
  },
  name: { ...theme.H2, color: theme.primaryFontColor },
  addressRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  address: { flexShrink: 1, ...theme.P3, color: theme.secondaryFontColor },
  copyIcon: { width: scaleSize(16), height: scaleSize(16) },
  directions: { marginTop: theme.spacing[4] },
});
