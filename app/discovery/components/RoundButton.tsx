import { Image, StyleSheet, TouchableOpacity, type ImageSourcePropType } from 'react-native';
import { GREY_BACKGROUND_ONE, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type RoundButtonProps = { label: string; picture: ImageSourcePropType; onPress: () => void };

/** A round icon button over the map. */
export function RoundButton({ label, picture, onPress }: RoundButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.disc}
    >
      <Image source={picture} style={styles.icon} />
    </TouchableOpacity>
  );
}

const size = scaleSize(43);

const styles = StyleSheet.create({
  disc: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    borderWidth: 1,
    borderColor: GREY_BACKGROUND_ONE,
    backgroundColor: WHITE,
    boxShadow: theme.shadow.floating,
  },
  icon: { width: scaleSize(24), height: scaleSize(24) },
});
