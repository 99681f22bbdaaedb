import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScannerBarcodeBrandPopup } from '@/barcode/components/ScannerBarcodeBrandPopup';
import { ScannerBarcodeDetail } from '@/barcode/components/ScannerBarcodeDetail';
import { ScannerBarcodeList } from '@/barcode/components/ScannerBarcodeList';
import { ScannerBarcodeMask } from '@/barcode/components/ScannerBarcodeMask';
import { ScannerBarcodeRewardPopup } from '@/barcode/components/ScannerBarcodeRewardPopup';
import { ScannerFlashModeButton } from '@/barcode/components/ScannerFlashModeButton';
import { ScannerNewBarcodeDetail } from '@/barcode/components/ScannerNewBarcodeDetail';
import { ScannerNewBarcodePopup } from '@/barcode/components/ScannerNewBarcodePopup';
import { ScannerNewBarcodePreDetail } from '@/barcode/components/ScannerNewBarcodePreDetail';
import { ScannerPromptPopup } from '@/barcode/components/ScannerPromptPopup';
import { ScannerTakeGroupPhotoArea } from '@/barcode/components/ScannerTakeGroupPhotoArea';
import { ScannerTakeGroupPhotoPopup } from '@/barcode/components/ScannerTakeGroupPhotoPopup';
import { logContentItem, logScreen } from '@/core/analytics';
import { push } from '@/core/navigation';
import { dispatch, useStore, type RootState } from '@/core/store';
import { BarcodeGuideContent } from '@/discovery/records/guides';
import { BaseText } from '@/kit/BaseText';
import { getBottomInset, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { TopBar } from '@/scanner/components/CameraBars';
import { scanTypeOnPress } from '@/scanner/flows/modes';
import {
  barcodeCheckLocation,
  openGroupPhoto,
  setBarcodeListModalPosition,
  takeGroupPhoto,
} from '@/scanner/flows/recording';
import { switchLightOff, update } from '@/scanner/flows/steps';
import { isListFull } from '@/scanner/models/scanner';

type Fields = RootState['scanner'];

const setter =
  <N extends keyof Fields>(name: N) =>
  (value: Fields[N]) =>
    dispatch(update({ [name]: value }));

// The panels get their setters once, so that they are drawn again only for what they show.
const setNewBarcodePopup = setter('newBarcodePopup');
const setSubmitType = setter('submitType');
const setNewBarcodeWithoutRewardPopup = setter('newBarcodeWithoutRewardPopup');
const setNewBarcodePreDetail = setter('newBarcodePreDetail');
const setNewBarcodeDetail = setter('newBarcodeDetail');
const setFlashMode = setter('flashMode');
const openGroupPhotoPopup = () => dispatch(update({ takeGroupPhotoPopup: true, takeGroupPhotoFlow: false }));
const closeGroupPhotoPopup = () => dispatch(update({ takeGroupPhotoPopup: false }));
const takePhotoOfAll = () => openGroupPhoto();
const goOnWithPhoto = () => scanTypeOnPress('RECYCLING');

/** Over the camera's picture, while products are scanned into a list. */
export function BarcodeMode() {
  const scanner = useStore((state) => state.scanner);
  const list = useStore((state) => state.barcode.barcodeList);
  const hasDetail = useStore((state) => !!state.barcode.barcodeDetail.id);
  const reachLimit = useStore(isListFull);
  const { bottom } = useSafeAreaInsets();
  const { flashMode, newBarcodePopup, submitType, newBarcodeWithoutRewardPopup } = scanner;
  const { takeGroupPhotoFlow, takeGroupPhotoPopup, barcodeListModalPosition } = scanner;

  const details = (
    <>
      <ScannerNewBarcodePreDetail
        show={scanner.newBarcodePreDetail}
        setShow={setNewBarcodePreDetail}
        setNewBarcodeDetail={setNewBarcodeDetail}
      />
      <ScannerNewBarcodeDetail
        show={scanner.newBarcodeDetail && !takeGroupPhotoFlow}
        setShow={setNewBarcodeDetail}
        haveReward={submitType === 'reward'}
        setModalPosition={setBarcodeListModalPosition}
      />
    </>
  );
  if (takeGroupPhotoFlow) {
    return (
      <>
        <ScannerTakeGroupPhotoArea show onPress={takeGroupPhoto} />
        <ScannerFlashModeButton show bottom={bottom + scaleSize(28)} {...{ flashMode, setFlashMode }} />
        {details}
      </>
    );
  }

  const isCovered = takeGroupPhotoPopup || newBarcodePopup;
  const isListShown = !takeGroupPhotoPopup && list.length > 0 && (!!list[0].id || barcodeListModalPosition === 1);
  return (
    <>
      <ScannerBarcodeMask hide={isCovered} reachLimit={reachLimit} />
      <TopBar />
      {list.length === 0 && !hasDetail && <BarcodeTip />}
      <ScannerFlashModeButton
        show={!isCovered}
        bottom={list.length === 0 ? bottom + aboveTip() : getBottomInset({ bottom }) + scaleSize(64)}
        {...{ flashMode, setFlashMode }}
      />
      <ScannerNewBarcodePopup
        {...{ newBarcodePopup, setNewBarcodePopup, submitType, setSubmitType }}
        {...{ setNewBarcodeWithoutRewardPopup, barcodeCheckLocation }}
      />
      {details}
      {isListShown && (
        <ScannerBarcodeList
          modalPosition={barcodeListModalPosition}
          setModalPosition={setBarcodeListModalPosition}
          takePhotoOnPress={openGroupPhoto}
        />
      )}
      <ScannerBarcodeDetail showTakeGroupPhotoPopup={openGroupPhotoPopup} />
      <ScannerTakeGroupPhotoPopup
        show={takeGroupPhotoPopup}
        onClose={closeGroupPhotoPopup}
        takePhotoOnPress={takePhotoOfAll}
      />
      <ScannerBarcodeRewardPopup />
      <ScannerBarcodeBrandPopup onlyBarcode={submitType === 'noReward'} />
      <ScannerPromptPopup
        {...{ newBarcodeWithoutRewardPopup, setNewBarcodeWithoutRewardPopup, setNewBarcodePopup }}
        {...{ setSubmitType, setNewBarcodePreDetail, barcodeCheckLocation }}
        scanTypeOnPress={goOnWithPhoto}
      />
    </>
  );
}

/** The tip takes a line less in Chinese. */
const aboveTip = () => scaleSize(32 + (i18n.locale === 'en' ? 96 : 62));

const openBarcodeGuide = () => {
  logContentItem('user_click', 'barcode_guide_photo_box');
  switchLightOff();
  logScreen('camera/guide/barcode');
  push('GuidePreviewImage', { type: BarcodeGuideContent.type, swiperIndex: BarcodeGuideContent.index });
};

function BarcodeTip() {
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
      <View style={styles.tipWords}>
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
    bottom: '100%',
    flexDirection: 'row',
    alignItems: 'flex-end',
  },
  penguin: { width: scaleSize(84), height: scaleSize(62) },
  coin: { width: scaleSize(28), height: scaleSize(28), marginLeft: -scaleSize(6), marginBottom: -scaleSize(10) },
  hand: { position: 'absolute', top: 0, left: scaleSize(24), width: scaleSize(20), height: scaleSize(14) },
  tipWords: { flex: 1, gap: theme.spacing[4] },
  tipTitle: { ...theme.P1, color: theme.primaryFontColor },
  tipText: { ...theme.S3, color: theme.description },
  arrow: { width: scaleSize(20), height: scaleSize(20) },
});
