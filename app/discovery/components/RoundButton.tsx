import { Image, StyleSheet, TouchableOpacity, type ImageSourcePropType } from 'react-native';
import { GREY_BACKGROUND_ONE, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';

type RoundButtonProps = { label: string; picture: ImageSourcePropType; onPress: () => void };

/** Stands over the map. */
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
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.2)',
  },
  icon: { width: scaleSize(24), height: scaleSize(24) },
});
