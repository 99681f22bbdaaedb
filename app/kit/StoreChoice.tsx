import { useState } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BaseText } from '@/kit/BaseText';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { FOREST_DISABLED } from '@/kit/look/colours';
import { getBottomInset, scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import type { OverlayProps } from '@/kit/Overlay';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';

type Store = { id: number; name?: string };

type StoreChoiceSheetProps<S extends Store> = OverlayProps & {
  title: string;
  stores: readonly S[];
  /** Whether the store has enough coupons in stock. If not, it is shown as unavailable. */
  canChoose: (store: S) => boolean;
  onConfirm: (storeId: number) => void;
  onClose: () => void;
};

/**
 * Lets the member choose the store in which to use a coupon. It opens over another popup, which already darkens the
 * screen, so its own backdrop is transparent.
 */
export function StoreChoiceSheet<S extends Store>(props: StoreChoiceSheetProps<S>) {
  const { title, stores, canChoose, onConfirm, onClose, ...layer } = props;
  const [chosen, setChosen] = useState<number>();
  const height = scaleSize(421) + getBottomInset(useSafeAreaInsets());
  return (
    <Sheet
      veil="transparent"
      {...layer}
      hasHandle
      title={title}
      onClose={onClose}
      onPressOutside={onClose}
      style={[styles.sheet, { height }]}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.rows}>
        {stores.map((store, index) => (
          <StoreRow
            key={`${store.id} ${index}`}
            name={store.name}
            isChosen={store.id === chosen}
            isAvailable={canChoose(store)}
            onPress={() => setChosen(store.id)}
          />
        ))}
      </ScrollView>
      <CustomButtonWithDebounce
        text="campaign_confirm"
        disabled={chosen === undefined}
        onPress={() => chosen !== undefined && onConfirm(chosen)}
        extraContainer={styles.confirm}
        extraButtonTouchable={styles.confirmArea}
      />
    </Sheet>
  );
}

type StoreRowProps = {
  name?: string;
  /** Without an address, the row shows a tag only if the store is unavailable. */
  address?: string;
  isChosen: boolean;
  isAvailable: boolean;
  onPress: () => void;
};

export function StoreRow({ name, address, isChosen, isAvailable, onPress }: StoreRowProps) {
  const t = useText();
  const checkIcon = isChosen
    ? require('@assets/images/stores/checkOn.png')
    : require('@assets/images/stores/checkOff.png');
  const dimmed = !isAvailable && styles.dimmed;
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isChosen}
      activeOpacity={0.8}
      disabled={!isAvailable}
      onPress={onPress}
      style={styles.row}
    >
      <Image source={isAvailable ? checkIcon : require('@assets/images/stores/checkDisable.png')} style={styles.mark} />
      <View style={styles.box}>
        <BaseText style={[styles.name, dimmed]}>{name}</BaseText>
        {!!address && (
          <View style={styles.address}>
            <Image
              source={require('@assets/images/stores/pin.png')}
              style={[styles.pin, !isAvailable && styles.dimmedPin]}
            />
            <BaseText style={[styles.addressText, dimmed]}>{address}</BaseText>
          </View>
        )}
        {(!isAvailable || !!address) && (
          <BaseText style={[styles.tag, isAvailable && styles.availableTag]}>
            {t(isAvailable ? 'coupon.stockAvailable' : 'coupon.stockUnavailable')}
          </BaseText>
        )}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  sheet: { boxShadow: '0px -4px 24px rgba(0, 0, 0, 0.35)' },
  rows: { gap: theme.spacing[12], paddingBottom: theme.spacing[16] },
  confirm: { width: 'auto', alignSelf: 'flex-end', marginTop: theme.spacing[12] },
  confirmArea: { paddingHorizontal: theme.spacing[32] },

  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  mark: { width: scaleSize(24), height: scaleSize(24) },
  box: {
    flex: 1,
    alignItems: 'flex-start',
    gap: scaleSize(6),
    padding: theme.spacing[12],
    ...theme.borderRadius.a8,
    backgroundColor: theme.secondaryBackgroundColor,
  },
  name: { ...theme.P1, color: theme.primaryFontColor },
  dimmed: { color: FOREST_DISABLED },
  address: { flexDirection: 'row', gap: theme.spacing[4] },
  pin: { width: scaleSize(16), height: scaleSize(16) },
  dimmedPin: { opacity: 0.5 },
  addressText: { flex: 1, ...regular(12), lineHeight: scaleSize(16), color: theme.description },
  tag: {
    paddingVertical: scaleSize(2),
    paddingHorizontal: theme.spacing[8],
    borderRadius: scaleSize(4),
    overflow: 'hidden',
    ...semiBold(10),
    color: theme.secondaryFontColor,
    backgroundColor: theme.tagOutOfStock,
  },
  availableTag: { color: theme.primaryFontColor, backgroundColor: theme.storeTagPublic },
});
