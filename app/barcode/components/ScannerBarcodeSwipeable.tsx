import { useRef } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { QuantityControl } from '@/barcode/components/QuantityControl';
import { SingleReward } from '@/barcode/components/SingleReward';
import type { ListedItem } from '@/barcode/records/products';
import { countAllQuantity, maxItems, recyclingReward } from '@/barcode/records/rewards';
import { productTypes } from '@/core/recyclables';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type ScannerBarcodeSwipeableProps = {
  item: ListedItem;
  onChange: (quantity: number) => void;
  onDelete: () => void;
};

const showDetail = (item: ListedItem) =>
  dispatch(createAction('barcode/updateState')({ barcodeDetail: item, barcodeDetailHideButton: true }));

/** A product in the scanned list. A swipe to the left shows the remove button. */
export function ScannerBarcodeSwipeable({ item, onChange, onDelete }: ScannerBarcodeSwipeableProps) {
  const t = useText();
  const swipeable = useRef<SwipeableMethods>(null);
  const isSwiped = useRef(false);
  const canAdd = useStore((state) => countAllQuantity(state.barcode.barcodeList) < maxItems);
  const items = useStore((state) => state.barcode.latestRecyclingItems);
  const subcategories = useStore((state) => state.barcode.latestStoreSubcategories);
  const bonusRates = useStore((state) => state.extraRewardsCampaign.bonusCampaign?.earning_rule_conversion_rate);
  const { points, carbon } = recyclingReward(item.productType, { items, subcategories, bonusRates });

  // In a browser the end of a swipe also counts as a press.
  const press = () => {
    if (!isSwiped.current) showDetail(item);
  };
  const remove = () => {
    swipeable.current?.close();
    onDelete();
  };
  return (
    <Swipeable
      ref={swipeable}
      overshootRight={false}
      onSwipeableOpenStartDrag={() => (isSwiped.current = true)}
      onSwipeableClose={() => (isSwiped.current = false)}
      renderRightActions={() => (
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={t('barcode_remove')}
          onPress={remove}
          style={styles.remove}
        >
          <Image source={require('@assets/images/barcode/trashWhite.png')} style={styles.trash} />
        </TouchableOpacity>
      )}
    >
      <View style={styles.row}>
        <View style={styles.line} />
        <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={press} style={styles.about}>
          <View>
            <CustomFastImage
              source={item.productImage ? { uri: item.productImage } : productTypes[item.productType!]?.productImage}
              defaultSource={item.productImage ? undefined : null}
              imageStyle={styles.picture}
            />
            {!item.id && <BaseText style={styles.tag}>{t('barcode_new_barcode')}</BaseText>}
          </View>
          <View style={styles.texts}>
            <BaseText numberOfLines={1} style={styles.brand}>
              {item.brandName}
            </BaseText>
            <BaseText numberOfLines={1} style={styles.product}>
              {item.productName}
            </BaseText>
            <View style={styles.rewards}>
              <SingleReward isPoint value={points + (item.points ?? 0)} textStyle={theme.P1} />
              <SingleReward value={carbon} textStyle={theme.P1} />
            </View>
          </View>
        </TouchableOpacity>
        <View style={styles.quantity}>
          <QuantityControl quantity={item.quantity} canAdd={canAdd} onChange={onChange} />
        </View>
      </View>
    </Swipeable>
  );
}

const size = scaleSize(96);

const styles = StyleSheet.create({
  row: { padding: theme.spacing[16], backgroundColor: theme.primaryBackgroundColor },
  line: {
    position: 'absolute',
    left: theme.spacing[16],
    right: theme.spacing[16],
    bottom: 0,
    height: 1,
    backgroundColor: theme.greyBorder,
  },
  about: { flexDirection: 'row', gap: theme.spacing[12] },
  picture: { width: size, height: size, borderRadius: scaleSize(8) },
  tag: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    overflow: 'hidden',
    borderBottomLeftRadius: scaleSize(8),
    borderBottomRightRadius: scaleSize(8),
    ...theme.S1,
    lineHeight: scaleSize(20),
    textAlign: 'center',
    color: theme.tagFontColor,
    backgroundColor: theme.tagForYou,
  },
  texts: { flex: 1, height: size, gap: theme.spacing[4] },
  brand: { ...theme.P1, color: theme.secondaryFontColor },
  product: { ...regular(12), lineHeight: scaleSize(16), color: theme.secondaryFontColor },
  rewards: { flexDirection: 'row', gap: theme.spacing[12] },
  // Lies over the row, not inside its touchable part: a press here must not open the product.
  quantity: { position: 'absolute', left: size + theme.spacing[12] + theme.spacing[16], bottom: theme.spacing[16] },
  remove: {
    width: scaleSize(80),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.tagForYou,
  },
  trash: { width: scaleSize(24), height: scaleSize(24) },
});
