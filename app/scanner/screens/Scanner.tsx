import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { ScannerLoading } from '@/barcode/components/ScannerLoading';
import { stopLocationUpdates } from '@/core/location';
import type { Routes, ScreenProps } from '@/core/navigation';
import { dispatch, useStore } from '@/core/store';
import { Dialog } from '@/kit/Dialog';
import { FeatureRetiredGate } from '@/kit/FeatureRetiredGate';
import { BLACK_TRULY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { useBackHandler } from '@/kit/useBackHandler';
import { useText } from '@/localisation/useText';
import { onAppStateChange } from '@/platform/appState';
import { BarcodeMode } from '@/scanner/components/BarcodeMode';
import { EdgeShades, TopBar } from '@/scanner/components/CameraBars';
import { ExtraRewardsDialogs } from '@/scanner/components/ExtraRewardsDialogs';
import { PhotoMask } from '@/scanner/components/PhotoMask';
import { QuickGuidePrompt } from '@/scanner/components/QuickGuidePrompt';
import { Receipts } from '@/scanner/components/Receipts';
import { ScannerSelectPage } from '@/scanner/components/ScannerSelectPage';
import { Viewfinder } from '@/scanner/components/Viewfinder';
import { closeScanner, leaveRetiredFeature, openScanner } from '@/scanner/flows/modes';
import { checkPermissionsAgain } from '@/scanner/flows/permissions';
import { readCodesAgain } from '@/scanner/flows/recording';
import { goBack, switchLightOff, update } from '@/scanner/flows/steps';
import { activeRetiredFeature, isCameraShown } from '@/scanner/models/scanner';

/** The camera screen. It records green actions by a photo of recycled items, a QR code, barcodes or a receipt. */
export function Scanner({ route: { params } }: ScreenProps<'Scanner'>) {
  // A link may open another mode while the camera is open. The new key then mounts a new screen.
  return <Visit key={JSON.stringify(params ?? {})} params={params} />;
}

let visits = 0;

function Visit({ params }: { params: Routes['Scanner'] }) {
  const [visit] = useState(() => (visits += 1));
  const isOpen = useStore((state) => state.scanner.visit === visit);
  useEffect(() => {
    openScanner(visit, params);
    return () => closeScanner(visit);
  }, [visit, params]);
  return isOpen && <Layers />;
}

function Layers() {
  const isCameraOn = useStore(isCameraShown);
  const isPrepared = useStore((state) => state.scanner.isPrepared);
  const hasCamera = useStore(({ scanner, users }) => scanner.mayUseCamera && users.isLogin);
  const retiredFeature = useStore(activeRetiredFeature);
  const hasExtraRewards = useStore((state) => !!state.extraRewardsCampaign.status);

  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === 'active') checkPermissionsAgain();
        // iOS turns the torch off together with the camera, and does not turn it on again.
        else switchLightOff();
        if (state === 'background') stopLocationUpdates();
      }),
    [],
  );

  useFocusEffect(
    useCallback(() => {
      const pressBack = () => {
        goBack();
        return true;
      };
      const backKey = BackHandler.addEventListener('hardwareBackPress', pressBack);
      return () => {
        backKey.remove();
        switchLightOff();
      };
    }, []),
  );

  // The cleanup runs when the steps for extra rewards have ended, in whichever way. The next code can then be read.
  useEffect(() => (hasExtraRewards ? readCodesAgain : undefined), [hasExtraRewards]);

  return (
    <View style={styles.screen}>
      {isCameraOn && <View style={styles.backdrop} />}
      {hasCamera && <Viewfinder />}
      {!isCameraOn && <Choice />}
      {/* Without permission for the camera there is only the top bar, with its back button. */}
      {isCameraOn && isPrepared && (hasCamera ? <Mode /> : <TopBar />)}
      <FeatureRetiredGate feature={retiredFeature} onBeforeLeave={leaveRetiredFeature} />
    </View>
  );
}

/** Shown before the camera: the select page, and a guide if one is open. */
function Choice() {
  const guide = useStore((state) => state.scanner.guide);
  // A shortcut on the home tab has already chosen the mode, so there is no select page behind the guide.
  const isChosen = useStore((state) => !!state.scanner.params.fromWhatToDoNext);
  return (
    <>
      {!(guide && isChosen) && <ScannerSelectPage />}
      {guide && <QuickGuidePrompt guide={guide} />}
    </>
  );
}

/** The controls over the preview. */
function Mode() {
  const scanType = useStore((state) => state.scanner.scanType)!;
  const hasUploadFailed = useStore((state) => state.scanner.hasUploadFailed);
  return (
    <>
      <EdgeShades />
      {scanType === 'BARCODE' ? (
        <BarcodeMode />
      ) : (
        <>
          <PhotoMask scanType={scanType} />
          <TopBar />
        </>
      )}
      {scanType === 'GREEN_DINING' ? <Receipts /> : <ExtraRewardsDialogs />}
      <Loading />
      {hasUploadFailed && <UploadFailed />}
    </>
  );
}

function Loading() {
  const isBarcode = useStore((state) => state.barcode.barcodeLoading);
  const isLoading = useStore(
    ({ scanner, barcode, receiptModel, extraRewardsCampaign }) =>
      (scanner.isShutterBusy && scanner.scanType === 'RECYCLING') ||
      barcode.barcodeLoading ||
      barcode.barcodeLocationLoading ||
      barcode.isSending ||
      receiptModel.scanningStatus === 'SCANNING' ||
      extraRewardsCampaign.status === 'loading',
  );
  return <ScannerLoading hide={!isLoading} loadingType={isBarcode ? 'barcode' : 'camera'} />;
}

function UploadFailed() {
  const t = useText();
  const close = () => dispatch(update({ hasUploadFailed: false }));
  useBackHandler(close);
  return (
    <Dialog
      picture={require('@assets/images/emptyNoDataIcon.png')}
      pictureStyle={styles.failure}
      title={t('upload_image_failed')}
      text={t('upload_image_try_again')}
      button={{ text: t('upload_image_ok'), onPress: close }}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  failure: { width: scaleSize(140), height: scaleSize(140) },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: BLACK_TRULY },
});
