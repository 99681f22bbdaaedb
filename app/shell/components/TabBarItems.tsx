import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import scanPicture from '@assets/images/carbonCouponPointIcon.png';
import { BaseText } from '@/kit/BaseText';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type Props = {
  text: TextKey;
  focused: boolean;
  focusedImage?: ImageSourcePropType;
  unFocusedImage?: ImageSourcePropType;
  /** Leaves the place of the icon empty, for the raised scan button. */
  isCamera?: boolean;
};

export function BottomBarItemV2({ text, focused, focusedImage, unFocusedImage, isCamera = false }: Props) {
  const t = useText();
  const color = focused ? theme.bottomBarActiveColor : theme.bottomBarInactiveColor;
  return (
    <View style={styles.item}>
      {isCamera ? (
        <View style={styles.picture} />
      ) : (
        <Image source={focused ? focusedImage : unFocusedImage} style={styles.picture} resizeMode="contain" />
      )}
      <BaseText style={[styles.label, { color }]} numberOfLines={1}>
        {t(text)}
      </BaseText>
    </View>
  );
}

/** The icon and label of the scan tab. The icon is raised above the tab bar. */
export function BottomTabScanButtonV2() {
  return (
    <>
      <View style={styles.raised} pointerEvents="none">
        <Image source={scanPicture} style={styles.scanPicture} resizeMode="contain" />
      </View>
      <BottomBarItemV2 text="home_bottom_earn" focused={false} isCamera />
    </>
  );
}

const styles = StyleSheet.create({
  item: { width: scaleSize(70), alignItems: 'center', justifyContent: 'center', gap: scaleSize(4) },
  picture: { width: scaleSize(26), height: scaleSize(26) },
  label: {
    height: scaleSize(11),
    lineHeight: scaleSize(11),
    fontFamily: theme.bottomBarFont,
    fontSize: scaleFontSize(8),
    textTransform: 'uppercase',
  },
  raised: { position: 'absolute', top: -scaleSize(32), width: scaleSize(70), alignItems: 'center', zIndex: 1 },
  scanPicture: { width: scaleSize(70), height: scaleSize(70), borderRadius: scaleSize(35) },
});
