import BottomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { footHeight, ListFoot } from '@/barcode/components/ListFoot';
import { barHeight, ListHead } from '@/barcode/components/ListHead';
import { ScannerBarcodeSwipeable } from '@/barcode/components/ScannerBarcodeSwipeable';
import { ScannerTakePhotoArea } from '@/barcode/components/ScannerTakePhotoArea';
import type { ListedItem } from '@/barcode/records/products';
import { hasRoom } from '@/barcode/records/rewards';
import { logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore } from '@/core/store';
import { ButtonText, ButtonTouchable, CustomButton } from '@/kit/Buttons';
import { deviceHeight, getBottomInset } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { MapModal } from '@/kit/MapModal';

type ScannerBarcodeListProps = {
  /** 0 is a bar at the lower edge, 1 is full screen. */
  modalPosition: number;
  setModalPosition: (position: number) => void;
  /** `isNewBarcode`: the list holds a product that is new to the programme. */
  takePhotoOnPress: (isNewBarcode: boolean) => void;
};

/** The list of scanned products. It is a bar while the member scans, and opens to full screen before they submit it. */
export function ScannerBarcodeList({ modalPosition, setModalPosition, takePhotoOnPress }: ScannerBarcodeListProps) {
  const insets = useSafeAreaInsets();
  const list = useStore((state) => state.barcode.barcodeList);
  const photo = useStore((state) => state.uploadFile.image);
  const uploading = useStore((state) => state.uploadFile.uploading);
  const sheet = useRef<BottomSheet>(null);
  const rows = useRef<ComponentRef<typeof BottomSheetScrollView>>(null);
  const position = useSharedValue(modalPosition);
  const isNew = !list[0]?.id;
  const canScanMore = hasRoom(list);
  useEffect(() => logScreen('barcode/scanned_barcode_list'), []);
  useEffect(() => rows.current?.scrollTo({ y: 0, animated: false }), [modalPosition]);

  const setList = (barcodeList: ListedItem[]) => {
    if (barcodeList.length === 0) setModalPosition(0);
    dispatch(createAction('barcode/updateState')({ barcodeList }));
  };

  const content = () => (
    <>
      <ListHead
        isNew={isNew}
        position={position}
        count={list.length}
        isOpen={modalPosition === 1}
        onOpen={() => sheet.current?.snapToIndex(1)}
        onReset={() => setList([])}
      />
      <BottomSheetScrollView
        ref={rows}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: footHeight(insets) }}
      >
        {list.map((item, index) => (
          <ScannerBarcodeSwipeable
            key={item.code}
            item={item}
            onChange={(quantity) =>
              setList(list.map((other, otherIndex) => (otherIndex === index ? { ...item, quantity } : other)))
            }
            onDelete={() => setList(list.filter((_, otherIndex) => otherIndex !== index))}
          />
        ))}
        <View style={styles.end}>
          {!isNew && (
            <>
              <CustomButton
                text="barcode_list_scan_more"
                disabled={!canScanMore}
                onPress={() => sheet.current?.snapToIndex(0)}
                extraButtonTouchable={canScanMore && ButtonTouchable.secondary}
                extraButtonText={canScanMore && ButtonText.secondary}
              />
              <View style={styles.line} />
            </>
          )}
          <ScannerTakePhotoArea
            photoUri={uploading ?? photo}
            isBusy={!!uploading}
            takePhotoOnPress={() => takePhotoOnPress(isNew)}
          />
        </View>
      </BottomSheetScrollView>
    </>
  );
  return (
    <>
      <MapModal
        isScrollable={false}
        bottomSheetRef={sheet}
        snapPoints={[barHeight + getBottomInset(insets), deviceHeight]}
        initialSnapIndex={modalPosition}
        modalPosition={modalPosition}
        onSettle={setModalPosition}
        animationPosition={position}
        renderItem={content}
      />
      <ListFoot position={position} canSend={!!photo && !uploading} />
    </>
  );
}

const styles = StyleSheet.create({
  end: { gap: theme.spacing[24], paddingTop: theme.spacing[16], paddingHorizontal: theme.spacing[16] },
  line: { height: 1, backgroundColor: theme.greyBorder },
});
