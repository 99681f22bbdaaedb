import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { SubmitType } from '@/barcode/records/products';
import { logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { FOREST, GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';

type ScannerNewBarcodePopupProps = {
  newBarcodePopup: boolean;
  setNewBarcodePopup: (isShown: boolean) => void;
  submitType: SubmitType | null;
  setSubmitType: (type: SubmitType | null) => void;
  setNewBarcodeWithoutRewardPopup: (isShown: boolean) => void;
  barcodeCheckLocation: () => void;
};

const choices = [
  {
    type: 'noReward',
    text: 'barcode_add_new_no_reward',
    picture: require('@assets/images/barcode/scanner_new_barcode_no_reward.png'),
  },
  {
    type: 'reward',
    text: 'barcode_add_new_reward',
    picture: require('@assets/images/barcode/scanner_new_barcode_reward.png'),
  },
] as const;

/** Asks how to submit a product that is new to the programme: its barcode alone, or a record that earns rewards. */
export function ScannerNewBarcodePopup(props: ScannerNewBarcodePopupProps) {
  const { newBarcodePopup, setNewBarcodePopup, submitType, setSubmitType, setNewBarcodeWithoutRewardPopup } = props;
  const t = useText();
  const isDue = useStore((state) => state.barcode.addNewBarcodeModel);

  const open = useEffectEvent(() => setNewBarcodePopup(true));
  useEffect(() => {
    if (isDue) open();
  }, [isDue]);

  const begin = useEffectEvent(() => {
    setSubmitType(null);
    dispatch(createAction('barcode/resetStatus')());
    logScreen('barcode/new_barcode/confirmation_bottom_sheet');
  });
  useEffect(() => {
    if (newBarcodePopup) begin();
  }, [newBarcodePopup]);

  if (!newBarcodePopup) return null;
  const close = () => {
    setNewBarcodePopup(false);
    setSubmitType(null);
    setNewBarcodeWithoutRewardPopup(false);
    dispatch(createAction('barcode/resetStatus')());
  };
  const choose = (type: SubmitType) => {
    setSubmitType(type);
    if (type === 'reward') props.barcodeCheckLocation();
    else setNewBarcodeWithoutRewardPopup(true);
  };
  return (
    <Sheet title={t('barcode_add_new_title')} onClose={close}>
      <View style={styles.tiles}>
        {choices.map(({ type, text, picture }) => (
          <TouchableOpacity
            key={type}
            accessibilityRole="button"
            aria-selected={type === submitType}
            activeOpacity={0.8}
            // Disabled after a choice, until the app has dealt with it.
            disabled={!!submitType}
            onPress={() => choose(type)}
            style={[styles.tile, type === submitType && styles.chosen]}
          >
            <Image source={picture} resizeMode="contain" style={styles.picture} />
            <BaseText style={styles.text}>{t(text)}</BaseText>
          </TouchableOpacity>
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: theme.spacing[12] },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: theme.spacing[8],
    // The selected card has a thicker border in place of this margin, so its size does not change.
    margin: scaleSize(2),
    padding: theme.spacing[12],
    borderWidth: scaleSize(1),
    borderRadius: scaleSize(12),
    borderColor: GREY_FOR_LINE,
  },
  chosen: { margin: 0, borderWidth: scaleSize(3), borderColor: FOREST },
  picture: { width: scaleSize(120), height: scaleSize(84) },
  text: { ...theme.P2, textAlign: 'center', color: theme.primaryFontColor },
});
