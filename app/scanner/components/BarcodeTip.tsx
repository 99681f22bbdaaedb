import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem, logScreen } from '@/core/analytics';
import { push } from '@/core/navigation';
import { BarcodeGuideContent } from '@/discovery/records/guides';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { switchLightOff } from '@/scanner/flows/steps';

const openBarcodeGuide = () => {
  logContentItem('user_click', 'barcode_guide_photo_box');
  switchLightOff();
  logScreen('camera/guide/barcode');
  push('GuidePreviewImage', { type: BarcodeGuideContent.type, swiperIndex: BarcodeGuideContent.index });
};

/** A tip that barcodes earn extra rewards. A press opens the barcode guide. */
export function BarcodeTip() {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.9}
      onPress={openBarcodeGuide}
      style={[styles.tip, { bottom: bottom + scaleSize(32) }]}
    >
      <View pointerEvents="none" style={styles.tipHead}>
        <Image source={require('@assets/images/scanner/tipPenguin.png')} style={styles.penguin} />
        <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
      </View>
      <Image source={require('@assets/images/scanner/tipHand.png')} style={styles.hand} />
      <View style={styles.tipTexts}>
        <BaseText style={styles.tipTitle}>{t('scan_barcode_tips_first')}</BaseText>
        <BaseText style={styles.tipText}>{t('scan_barcode_tips_second')}</BaseText>
      </View>
      <Image source={require('@assets/images/arrow_next.png')} style={styles.arrow} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tip: {
    position: 'absolute',
    alignSelf: 'center',
    width: scaleSize(343),
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[8],
    padding: theme.spacing[12],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
  },
  tipHead: {
    position: 'absolute',
    left: theme.spacing[12],
    top: -scaleSize(62),
    flexDirection: 'row',
    alignItems: 'flex-end',
  },
  penguin: { width: scaleSize(84), height: scaleSize(62) },
  coin: { width: scaleSize(28), height: scaleSize(28), marginLeft: -scaleSize(6), marginBottom: -scaleSize(10) },
  hand: { position: 'absolute', top: 0, left: scaleSize(24), width: scaleSize(20), height: scaleSize(14) },
  tipTexts: { flex: 1, gap: theme.spacing[4] },
  tipTitle: { ...theme.P1, color: theme.primaryFontColor },
  tipText: { ...theme.S3, color: theme.description },
  arrow: { width: scaleSize(20), height: scaleSize(20) },
});
