import { StyleSheet } from 'react-native';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type BrandBadgeProps = { icon?: string; size?: number };

/** The round logo of a brand, or a placeholder. */
export const BrandBadge = ({ icon, size = 106 }: BrandBadgeProps) => (
  <CustomFastImage
    source={{ uri: icon }}
    defaultSource={require('@assets/images/barcode/default_barcode_brand_image.png')}
    imageStyle={[styles.picture, { width: scaleSize(size), height: scaleSize(size) }]}
  />
);

const styles = StyleSheet.create({
  picture: {
    borderWidth: 1,
    borderRadius: scaleSize(53),
    borderColor: theme.dash,
    backgroundColor: theme.primaryBackgroundColor,
  },
});
