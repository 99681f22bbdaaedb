import { StyleSheet, TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { push } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

type BrandTileProps = {
  id: number;
  name?: string | null;
  image?: string | null;
  size: number;
  frameStyle: StyleProp<ViewStyle>;
};

/** A partner's picture and name, for a horizontal list of partners. A tap opens the partner's page. */
export function BrandTile({ id, name, image, size, frameStyle }: BrandTileProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => push('BrandDetail', { id })}
      style={[styles.brand, { width: size }]}
    >
      <CustomFastImage
        source={{ uri: image }}
        defaultSource={require('@assets/images/defaultImageHomeHorizontal.png')}
        contentFit="contain"
        containerStyle={[styles.frame, frameStyle]}
        imageStyle={{ width: size, height: size }}
      />
      <BaseText numberOfLines={2} style={styles.name}>
        {name}
      </BaseText>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  brand: { alignItems: 'center', gap: theme.spacing[8] },
  frame: { overflow: 'hidden' },
  name: { ...regular(12), lineHeight: scaleSize(15), textAlign: 'center', color: theme.secondaryFontColor },
});
