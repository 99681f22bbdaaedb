import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandBadge } from '@/barcode/components/BrandBadge';
import { ItemFacts, ItemQuantity } from '@/barcode/components/ItemSteps';
import type { ScannedItem } from '@/barcode/records/products';
import { hasRoom } from '@/barcode/records/rewards';
import { logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ButtonTouchable, CustomButtonWithDebounce } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';

type ScannerBarcodeDetailProps = { showTakeGroupPhotoPopup: () => void };

const update = createAction('barcode/updateState');
const closed = { barcodeDetail: {}, stopScanning: false };
const close = () => dispatch(update(closed));

/** The panel for a scanned product. It shows the details and rewards, then asks for the quantity. */
export function ScannerBarcodeDetail({ showTakeGroupPhotoPopup }: ScannerBarcodeDetailProps) {
  const item = useStore((state) => state.barcode.barcodeDetail);
  return item.id ? <Detail key={item.id} item={item} onComplete={showTakeGroupPhotoPopup} /> : null;
}

function Detail({ item, onComplete }: { item: ScannedItem; onComplete: () => void }) {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const isReadOnly = useStore((state) => state.barcode.barcodeDetailHideButton);
  const list = useStore((state) => state.barcode.barcodeList);
  const [isCounting, setIsCounting] = useState(false);
  const [quantity, setQuantity] = useState(1);
  const listWithItem = [...list, { ...item, quantity }];
  const brandType = item.linkedBrand?.isPartner ? 'partner' : 'non-partner';

  useEffect(() => {
    logScreen(`barcode/${brandType}/recyclable_details`);
    dispatch(update({ stopScanning: true }));
  }, [brandType]);

  const next = () => {
    setIsCounting(true);
    logScreen(`barcode/${brandType}/quantity`);
  };
  const add = () => dispatch(update({ barcodeList: listWithItem, ...closed }));
  const complete = () => {
    add();
    onComplete();
  };
  return (
    <Sheet
      veil={isReadOnly ? 'rgba(0, 0, 0, 0.6)' : 'transparent'}
      badge={<BrandBadge icon={item.brandIcon} />}
      onClose={close}
      style={{ height: Math.min(scaleSize(630), height - top - scaleSize(53)) }}
    >
      <View style={styles.head}>
        <CustomFastImage source={{ uri: item.productImage }} imageStyle={styles.picture} />
        <View style={styles.names}>
          <BaseText numberOfLines={3} style={styles.brand}>
            {item.brandName}
          </BaseText>
          <BaseText numberOfLines={3} style={styles.product}>
            {item.productName}
          </BaseText>
        </View>
      </View>
      {isCounting ? <ItemQuantity quantity={quantity} onChange={setQuantity} /> : <ItemFacts item={item} />}
      {!isReadOnly && isCounting && hasRoom(listWithItem) && (
        <CustomButtonWithDebounce
          text="add_to_list_scan_more_barcode"
          onPress={add}
          extraContainer={styles.button}
          extraButtonTouchable={ButtonTouchable.secondary}
          extraButtonText={ButtonText.secondary}
        />
      )}
      {!isReadOnly && (
        <CustomButtonWithDebounce
          text={isCounting ? 'barcode_complete_scanning' : 'barcode_next'}
          onPress={isCounting ? complete : next}
          extraContainer={styles.button}
        />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[16],
    marginTop: scaleSize(44),
    marginBottom: theme.spacing[16],
  },
  picture: { width: scaleSize(84), height: scaleSize(84), borderRadius: scaleSize(8) },
  names: { flex: 1, gap: theme.spacing[4] },
  brand: { ...theme.H4, fontFamily: theme.fontBold, color: theme.secondaryFontColor },
  product: { ...regular(14), lineHeight: scaleSize(18), color: theme.secondaryFontColor },
  button: { marginTop: theme.spacing[12] },
});
