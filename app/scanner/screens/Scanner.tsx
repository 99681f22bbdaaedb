import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { ScannerLoading } from '@/barcode/components/ScannerLoading';
import { stopLocationUpdates } from '@/core/location';
import type { Routes, ScreenProps } from '@/core/navigation';
import { useStore } from '@/core/store';
import { FeatureRetiredGate } from '@/kit/FeatureRetiredGate';
import { BLACK_TRULY } from '@/kit/look/colours';
import { onAppStateChange } from '@/platform/appState';
import { BarcodeMode } from '@/scanner/components/BarcodeMode';
import { EdgeShades, TopBar } from '@/scanner/components/CameraBars';
import { PhotoMask } from '@/scanner/components/PhotoMask';
import { ScannerSelectPage } from '@/scanner/components/ScannerSelectPage';
import { Viewfinder } from '@/scanner/components/Viewfinder';
import { closeScanner, leaveRetiredFeature, openScanner } from '@/scanner/flows/modes';
import { checkPermissionsAgain } from '@/scanner/flows/permissions';
import { readCodesAgain } from '@/scanner/flows/recording';
import { goBack, switchLightOff } from '@/scanner/flows/steps';
import { activeRetiredFeature, isCameraShown } from '@/scanner/models/scanner';

/** Records a green action: a photo of what is recycled, a QR code, products' barcodes or a receipt. */
export function Scanner({ route: { params } }: ScreenProps<'Scanner'>) {
  // A link may ask for another mode while the camera is open: it begins anew.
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
  const hasCamera = useStore(({ scanner, users }) => scanner.isPrepared && scanner.mayUseCamera && users.isLogin);
  const retiredFeature = useStore(activeRetiredFeature);
  const hasExtraRewards = useStore((state) => !!state.extraRewardsCampaign.status);

  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === 'active') checkPermissionsAgain();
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

  // However an extra reward ends, the next code can be read.
  useEffect(() => (hasExtraRewards ? readCodesAgain : undefined), [hasExtraRewards]);

  return (
    <View style={styles.screen}>
      {isCameraOn && <View style={styles.backdrop} />}
      {hasCamera && <Viewfinder />}
      {isCameraOn ? hasCamera && <Mode /> : <ScannerSelectPage />}
      <FeatureRetiredGate feature={retiredFeature} onBeforeLeave={leaveRetiredFeature} />
    </View>
  );
}

/** What lies over the camera's picture. */
function Mode() {
  const scanType = useStore((state) => state.scanner.scanType)!;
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
      <Loading />
    </>
  );
}

function Loading() {
  const isBarcode = useStore((state) => state.barcode.barcodeLoading);
  const isLoading = useStore(
    ({ scanner, barcode, receiptModel, extraRewardsCampaign }) =>
      (scanner.isTakingPhoto && scanner.scanType === 'RECYCLING') ||
      barcode.barcodeLoading ||
      barcode.barcodeLocationLoading ||
      receiptModel.scanningStatus === 'SCANNING' ||
      extraRewardsCampaign.status === 'loading',
  );
  return <ScannerLoading hide={!isLoading} loadingType={isBarcode ? 'barcode' : 'camera'} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: BLACK_TRULY },
});
