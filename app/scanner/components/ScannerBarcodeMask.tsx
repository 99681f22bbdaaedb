import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { logScreen } from '@/core/analytics';
import { BaseText } from '@/kit/BaseText';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { ActivityChip } from '@/scanner/components/ActivityChip';
import { darkBackground, readableTextShadow } from '@/scanner/components/PhotoMask';

type ScannerBarcodeMaskProps = { hide: boolean; reachLimit: boolean };

/** The frame in which the member holds the barcode. If the list is full, the frame is dark and says so. */
export function ScannerBarcodeMask({ hide, reachLimit }: ScannerBarcodeMaskProps) {
  const t = useText();
  const isClosed = !hide && reachLimit;
  useEffect(() => {
    if (isClosed) logScreen('camera/exceed_barcode_limit');
  }, [isClosed]);
  if (hide) return null;
  return (
    <View pointerEvents="none" style={styles.layer}>
      <View style={[styles.frame, reachLimit && styles.closedFrame]}>
        <View style={styles.pill}>
          <ActivityChip activity="recycling" textStyle={styles.pillText} />
        </View>
        {reachLimit ? (
          <BaseText style={[styles.hint, styles.limit]}>{t('barcode_exceeded_the_limit')}</BaseText>
        ) : (
          <View style={[darkBackground, styles.ground]}>
            <BaseText style={styles.hint}>{t('scan_the_product_barcode')}</BaseText>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: {
    width: scaleSize(280),
    height: scaleSize(280),
    alignItems: 'center',
    marginBottom: scaleSize(100),
    paddingTop: theme.spacing[12],
    paddingHorizontal: theme.spacing[24],
    borderWidth: 2,
    borderColor: WHITE,
  },
  closedFrame: { backgroundColor: theme.veil },
  pill: {
    height: scaleSize(32),
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[16],
    borderRadius: scaleSize(16),
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  pillText: { ...theme.P2, color: theme.primaryFontColor },
  ground: { marginTop: scaleSize(75) - darkBackground.paddingVertical },
  hint: {
    ...bold(18),
    lineHeight: scaleSize(24),
    textAlign: 'center',
    color: WHITE,
    ...readableTextShadow,
  },
  limit: { marginTop: scaleSize(40), ...bold(16), lineHeight: scaleSize(22) },
});
