import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import type { ScanType } from '@/core/features';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { ActivityChip } from '@/scanner/components/ActivityChip';
import { BottomArea, Shutter } from '@/scanner/components/CameraBars';
import { SegmentedControl } from '@/scanner/components/SegmentedControl';
import { switchQrReceipt } from '@/scanner/flows/modes';
import { pressShutter } from '@/scanner/flows/recording';
import { selectArea } from '@/scanner/records/choices';

/** The controls over the preview for photos, QR codes and receipts. */
export function PhotoMask({ scanType }: { scanType: ScanType }) {
  const isQrReceiptScanner = useStore((state) => state.scanner.isQrReceiptScanner);
  const isReceipt = scanType === 'GREEN_DINING';
  const isQrCode = isQrReceiptScanner && !isReceipt;
  return (
    <>
      {isReceipt && <ReceiptHint />}
      {isQrCode && <QrCodeFrame />}
      <BottomArea>
        {!isQrCode && <Shutter onPress={pressShutter} />}
        {isReceipt || isQrCode ? <QrReceiptSwitch scanType={scanType} /> : <RecyclingMark />}
      </BottomArea>
    </>
  );
}

function ReceiptHint() {
  const t = useText();
  return (
    <View pointerEvents="none" style={styles.middle}>
      <View style={darkBackground}>
        <BaseText style={styles.hint}>{t('scan_align_the_camera_to_the_receipt')}</BaseText>
        <View style={styles.activities}>
          {(['greenDining', 'plantMilk', 'greenShopping'] as const).map((activity, index) => (
            <Fragment key={activity}>
              {index > 0 && <View style={styles.line} />}
              <ActivityChip activity={activity} textStyle={styles.activity} />
            </Fragment>
          ))}
        </View>
      </View>
    </View>
  );
}

function QrCodeFrame() {
  const t = useText();
  return (
    <View pointerEvents="none" style={styles.middle}>
      <View style={styles.frame}>
        <View style={darkBackground}>
          <BaseText style={styles.hint}>{t('scan_align_the_camera_to_the_qr')}</BaseText>
        </View>
      </View>
    </View>
  );
}

function QrReceiptSwitch({ scanType }: { scanType: ScanType }) {
  return (
    <SegmentedControl<ScanType>
      options={selectArea.qrReceipt.content}
      selectedOption={scanType}
      onSelectOption={({ type, title }) => {
        logContentItem('user_click', title);
        switchQrReceipt(type);
      }}
    />
  );
}

const RecyclingMark = () => (
  <View style={styles.recycling}>
    <ActivityChip activity="recycling" textStyle={styles.recyclingText} />
  </View>
);

const frameSize = scaleSize(280);

/** A shadow that keeps white text readable, even if the camera sees white paper. */
export const readableTextShadow = {
  textShadowColor: 'rgba(0, 0, 0, 0.6)',
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: scaleSize(6),
} as const;

/** A dark background for white text, because receipts, labels and printed codes are white, too. */
export const darkBackground = {
  alignItems: 'center',
  paddingVertical: theme.spacing[12],
  paddingHorizontal: scaleSize(10),
  borderRadius: scaleSize(16),
  backgroundColor: 'rgba(0, 0, 0, 0.6)',
} as const;

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  hint: { ...bold(18), lineHeight: scaleSize(24), textAlign: 'center', color: WHITE, ...readableTextShadow },
  activities: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8], marginTop: theme.spacing[12] },
  activity: { ...theme.S3, color: WHITE },
  line: { width: 1, height: scaleSize(11), backgroundColor: WHITE },
  frame: {
    width: frameSize,
    height: frameSize,
    marginBottom: scaleSize(160),
    paddingTop: scaleSize(114),
    paddingHorizontal: theme.spacing[32],
    borderWidth: 2,
    borderColor: WHITE,
  },
  recycling: {
    height: scaleSize(36),
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[16],
    borderRadius: scaleSize(18),
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  recyclingText: { ...theme.P2, color: theme.primaryFontColor },
});
