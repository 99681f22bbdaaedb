import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { openBrand } from '@/discovery/flows';
import type { DiscoverBrand } from '@/discovery/records/storeItems';
import { Activities, BrandActivityType } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { SECONDARY_WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

/** A partner in the list of all partners, which has two columns. */
export function BrandItem({ brand }: { brand: DiscoverBrand }) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => openBrand(brand.id)}
      style={styles.tile}
    >
      <CustomFastImage source={{ uri: brand.image }} imageStyle={styles.picture} />
      <BaseText numberOfLines={1} style={styles.name}>
        {brand.name}
      </BaseText>
      <View style={styles.activities}>
        {brand.activityType.map((type) => (
          <Image key={type} source={Activities[BrandActivityType[type]].image} style={styles.activity} />
        ))}
      </View>
    </TouchableOpacity>
  );
}

const size = scaleSize(164);

const styles = StyleSheet.create({
  tile: { width: size, gap: theme.spacing[4], marginTop: theme.spacing[20], marginLeft: theme.spacing[16] },
  picture: { width: size, height: size, borderRadius: scaleSize(8), borderWidth: 1, borderColor: SECONDARY_WHITE },
  name: { ...theme.P1, color: theme.secondaryFontColor },
  activities: { flexDirection: 'row', gap: scaleSize(3), height: scaleSize(20) },
  activity: { width: scaleSize(20), height: scaleSize(20) },
});
