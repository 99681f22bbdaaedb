import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import type { SubcategoryOption } from '@/discovery/records/materials';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { semiBold, theme } from '@/kit/look/theme';
import { PickerSheet, WheelPicker } from '@/kit/WheelPicker';
import { useText } from '@/localisation/useText';

type CommonRecycledPickerProps = {
  items: SubcategoryOption[];
  selected?: number;
  onValueChange: (value: number) => void;
};

/** Shows the selected material. A tap opens a wheel picker with all materials. */
export function CommonRecycledPicker({ items, selected, onValueChange }: CommonRecycledPickerProps) {
  const t = useText();
  const selectedIndex = items.findIndex(({ value }) => value === selected);
  /** The index of the material in the middle of the open wheel. Undefined while the wheel is closed. */
  const [wheelIndex, setWheelIndex] = useState<number>();
  const close = () => setWheelIndex(undefined);
  const done = () => {
    close();
    if (wheelIndex !== undefined && wheelIndex !== selectedIndex) onValueChange(items[wheelIndex].value);
  };
  const label = items[selectedIndex]?.label ?? '';
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        disabled={!items.length}
        onPress={() => setWheelIndex(selectedIndex)}
        style={styles.field}
      >
        <BaseText numberOfLines={1} style={[styles.label, label.length > 30 && styles.longLabel]}>
          {label}
        </BaseText>
        <Image source={require('@assets/images/arrow_next.png')} style={styles.arrow} />
      </TouchableOpacity>
      <PickerSheet
        visible={wheelIndex !== undefined}
        title={t('discover.discover_common_recycle_material')}
        onCancel={close}
        onDone={done}
      >
        <WheelPicker
          items={items.map((item) => item.label ?? '')}
          selected={selectedIndex}
          onChange={setWheelIndex}
          label={t('discover.discover_common_recycle_material')}
        />
      </PickerSheet>
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: scaleSize(50),
    marginHorizontal: theme.spacing[16],
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: theme.greyBorder,
  },
  label: { ...semiBold(16), flex: 1, color: theme.secondaryFontColor },
  longLabel: { ...semiBold(14) },
  arrow: { width: scaleSize(24), height: scaleSize(24) },
});
