import type BottomSheet from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScannerLoading } from '@/barcode/components/ScannerLoading';
import type { ScreenProps } from '@/core/navigation';
import { useStore } from '@/core/store';
import { photoTakingRecyclingItems } from '@/discovery/records/materials';
import { TouchableImage } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { MapModal } from '@/kit/MapModal';
import { useBackHandler } from '@/kit/useBackHandler';
import { useText } from '@/localisation/useText';
import { CollectWithBack } from '@/scanner/components/CollectWithBack';
import { RecycledItems } from '@/scanner/components/RecycledItems';
import { confirmLeavingPhoto, findStore, leavePhoto, submitPhoto } from '@/scanner/flows/photoPreview';

/** Shows the photo of recycled items. The member counts the items on it by kind, and submits them. */
export function PhotoTakingPreview({ route: { params } }: ScreenProps<'PhotoTakingPreview'>) {
  const t = useText();
  const { top, bottom } = useSafeAreaInsets();
  const language = useStore((state) => state.settings.language);
  const [items, setItems] = useState(() =>
    photoTakingRecyclingItems(language ?? 'en').map((item) => ({ ...item, itemCount: 0 })),
  );
  const [isSending, setIsSending] = useState(false);
  const [position, setPosition] = useState(1);
  const sheet = useRef<BottomSheet>(null);
  // A member who leaves now would not see the result, and might submit the photo again.
  useBackHandler(undefined, isSending);
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ gestureEnabled: !isSending }), [navigation, isSending]);

  useEffect(() => {
    findStore(params);
    return leavePhoto;
  }, [params]);

  return (
    <View style={styles.screen}>
      <Pressable accessible={false} onPress={() => sheet.current?.snapToIndex(0)} style={StyleSheet.absoluteFill}>
        <CustomFastImage source={{ uri: params.image }} containerStyle={styles.screen} imageStyle={styles.photo} />
      </Pressable>
      <TouchableImage
        imageResource={require('@assets/images/arrow_back.png')}
        imageStyle={styles.backIcon}
        accessibilityLabel={t('go_back')}
        onPress={confirmLeavingPhoto}
        style={[styles.back, { top: top + scaleSize(10) }]}
      />
      <MapModal
        isScrollable={false}
        bottomSheetRef={sheet}
        snapPoints={[scaleSize(50) + bottom, scaleSize(510) + bottom]}
        modalPosition={position}
        onSettle={setPosition}
        renderItem={() => (
          <RecycledItems
            items={items}
            onChange={setItems}
            isOpen={position === 1}
            onSubmit={() => submitPhoto(params, items, setIsSending)}
          />
        )}
      />
      <ScannerLoading hide={!isSending} />
      <CollectWithBack show={!isSending} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  photo: { flex: 1 },
  back: {
    position: 'absolute',
    left: scaleSize(17),
    width: scaleSize(36),
    height: scaleSize(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(18),
    backgroundColor: WHITE,
  },
  backIcon: { width: scaleSize(22), height: scaleSize(22) },
});
