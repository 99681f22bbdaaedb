import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { CustomButton } from '@/kit/Buttons';
import { FOREST, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';

type OutlinedIconButtonProps = { text: TextKey; image: number; onPress: () => void; style?: StyleProp<ViewStyle> };

/** A button on a store's or partner's page. It opens directions, a website or a list of stores. */
export const OutlinedIconButton = ({ style, ...props }: OutlinedIconButtonProps) => (
  <CustomButton
    {...props}
    imageStyle={styles.icon}
    extraContainer={[styles.button, style]}
    extraButtonTouchable={styles.area}
    extraButtonText={styles.text}
  />
);

const styles = StyleSheet.create({
  button: { width: 'auto', alignSelf: 'flex-start' },
  area: {
    height: scaleSize(34),
    gap: theme.spacing[4],
    paddingVertical: 0,
    paddingHorizontal: theme.spacing[16],
    borderWidth: 1,
    borderColor: FOREST,
    backgroundColor: WHITE,
  },
  icon: { width: scaleSize(18), height: scaleSize(18) },
  text: { ...theme.P1, color: FOREST },
});
