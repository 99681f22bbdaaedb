import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type DiscoverSectionHeaderProps = {
  leftText: string;
  rightText: string;
  image?: ImageSourcePropType;
  /** Without it the header has no link. */
  onPress?: () => void;
};

/** The header of a section of the discover tab, with a link that shows more. */
export function DiscoverSectionHeader({ leftText, rightText, image, onPress }: DiscoverSectionHeaderProps) {
  return (
    <View style={styles.row}>
      <BaseText role="heading" style={styles.title}>
        {leftText}
      </BaseText>
      {onPress && (
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.8}
          hitSlop={theme.spacing[8]}
          onPress={onPress}
          style={styles.link}
        >
          {image && <Image source={image} style={styles.icon} />}
          <BaseText style={styles.linkText}>{rightText}</BaseText>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Reserves the height of the link, which may appear later.
  row: {
    minHeight: scaleSize(34),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: theme.spacing[16],
  },
  title: { ...theme.H3, color: theme.primaryFontColor },
  link: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4], paddingVertical: theme.spacing[8] },
  icon: { width: scaleSize(16), height: scaleSize(16) },
  linkText: { ...theme.P3, color: theme.buttonWithoutBorderColor },
});
