import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { goBack, switchLightOff } from '@/scanner/flows/steps';

/** The back button and the button that opens the guides. */
export function TopBar() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const openGuides = () => {
    switchLightOff();
    navigate('GuidePreviewV2');
  };
  return (
    <View pointerEvents="box-none" style={[styles.top, { top: top + scaleSize(10) }]}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={t('go_back')}
        hitSlop={theme.spacing[8]}
        onPress={goBack}
        style={styles.back}
      >
        <Image source={require('@assets/images/arrow_back.png')} style={styles.backIcon} />
      </TouchableOpacity>
      <TouchableOpacity accessibilityRole="button" hitSlop={theme.spacing[8]} onPress={openGuides} style={styles.guide}>
        <BaseText style={styles.guideText}>{t('scan_guide_button')}</BaseText>
        <Image source={require('@assets/images/scanner/question.png')} style={styles.guideIcon} />
      </TouchableOpacity>
    </View>
  );
}

/** Darkens the upper and lower edges of the preview, so that white text is readable on any picture. */
export function EdgeShades() {
  return (
    <>
      <LinearGradient pointerEvents="none" colors={[dark(0.35), dark(0)]} style={styles.upperShade} />
      <LinearGradient pointerEvents="none" colors={[dark(0), dark(0.5)]} style={styles.lowerShade} />
    </>
  );
}

const dark = (opacity: number) => `rgba(0, 0, 0, ${opacity})`;

export function Shutter({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={t('select_page_take_photo')}
      activeOpacity={0.6}
      onPress={onPress}
      style={styles.shutter}
    >
      <View style={styles.shutterDisc} />
    </TouchableOpacity>
  );
}

/** A column of controls at the lower edge. */
export function BottomArea({ children }: { children: ReactNode }) {
  return (
    <View pointerEvents="box-none" style={styles.bottom}>
      {children}
    </View>
  );
}

const pill = { alignItems: 'center', justifyContent: 'center', height: scaleSize(36), backgroundColor: WHITE } as const;
const edge = { position: 'absolute', left: 0, right: 0 } as const;

const styles = StyleSheet.create({
  top: {
    ...edge,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(18),
  },
  back: { ...pill, width: scaleSize(36), borderRadius: scaleSize(18) },
  backIcon: { width: scaleSize(22), height: scaleSize(22) },
  guide: { ...pill, flexDirection: 'row', gap: scaleSize(6), width: scaleSize(96), borderRadius: scaleSize(18) },
  guideText: { ...theme.P2, color: theme.primaryFontColor },
  guideIcon: { width: scaleSize(18), height: scaleSize(18) },
  upperShade: { ...edge, top: 0, height: scaleSize(110) },
  lowerShade: { ...edge, bottom: 0, height: scaleSize(230) },
  bottom: { ...edge, bottom: scaleSize(60), alignItems: 'center', gap: scaleSize(16) },
  shutter: {
    width: scaleSize(64),
    height: scaleSize(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleSize(2.64),
    borderRadius: scaleSize(32),
    borderColor: WHITE,
  },
  shutterDisc: {
    width: scaleSize(51.2),
    height: scaleSize(51.2),
    borderRadius: scaleSize(25.6),
    backgroundColor: WHITE,
  },
});
