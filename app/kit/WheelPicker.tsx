import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BaseText } from '@/kit/BaseText';
import { TEAL_5, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, medium, regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { isBrowser } from '@/platform/phone';

type PickerSheetProps = {
  visible: boolean;
  title: string;
  /** Also called for a tap outside the sheet and for Android's back button. */
  onCancel: () => void;
  onDone: () => void;
  /** One or more wheels, shown side by side. */
  children: ReactNode;
};

export function PickerSheet({ visible, title, onCancel, onDone, children }: PickerSheetProps) {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal transparent visible={visible} animationType="fade" statusBarTranslucent onRequestClose={onCancel}>
      <Pressable accessible={false} onPress={onCancel} style={styles.veil} />
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <View style={styles.header}>
          <TouchableOpacity accessibilityRole="button" onPress={onCancel} style={styles.end}>
            <BaseText style={styles.action}>{t('account_cancel')}</BaseText>
          </TouchableOpacity>
          <BaseText accessibilityRole="header" style={styles.title}>
            {title}
          </BaseText>
          <TouchableOpacity accessibilityRole="button" onPress={onDone} style={styles.end}>
            <BaseText style={[styles.action, styles.done]}>{t('personal_info_done')}</BaseText>
          </TouchableOpacity>
        </View>
        <View style={styles.wheels}>
          <View pointerEvents="none" style={styles.band} />
          {children}
        </View>
      </View>
    </Modal>
  );
}

type WheelPickerProps = {
  items: readonly string[];
  /** The index of the option in the middle when the wheel mounts. Later changes do not move the wheel. */
  selected: number;
  onChange: (index: number) => void;
  label: string;
};

/** A scrolling list of options. The one in the middle is the chosen one. */
export function WheelPicker({ items, selected, onChange, label }: WheelPickerProps) {
  const wheel = useRef<ComponentRef<typeof ScrollView>>(null);
  const [middle, setMiddle] = useState(selected);
  // Not animated: if the member taps a row and at once "Done", the wheel must already be on that row.
  const scrollToRow = (index: number) => wheel.current?.scrollTo({ y: index * rowHeight, animated: false });

  const follow = (y: number) => {
    const index = Math.min(Math.max(Math.round(y / rowHeight), 0), items.length - 1);
    if (index === middle) return;
    setMiddle(index);
    onChange(index);
  };

  return (
    <ScrollView
      ref={wheel}
      accessibilityRole="radiogroup"
      accessibilityLabel={label}
      showsVerticalScrollIndicator={false}
      snapToInterval={rowHeight}
      // In a browser, `snapToInterval` has no effect, but this also makes the wheel stop on a row.
      pagingEnabled={isBrowser}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onLayout={() => scrollToRow(selected)}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      style={styles.wheel}
    >
      {emptyRows('above')}
      {items.map((item, index) => (
        <Pressable
          key={item}
          accessibilityRole="radio"
          aria-checked={index === middle}
          onPress={() => scrollToRow(index)}
          style={styles.row}
        >
          <BaseText numberOfLines={1} style={[styles.item, index === middle && styles.chosenItem]}>
            {item}
          </BaseText>
        </Pressable>
      ))}
      {emptyRows('below')}
    </ScrollView>
  );
}

/** Empty rows, so that the first and the last option can reach the middle. */
const emptyRows = (place: string) => [0, 1].map((row) => <View key={place + row} style={styles.row} />);

const rowHeight = Math.round(scaleSize(40));
const shownRows = 5;

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(76, 76, 76, 0.5)' },
  sheet: {
    marginTop: 'auto',
    borderTopLeftRadius: scaleSize(20),
    borderTopRightRadius: scaleSize(20),
    backgroundColor: WHITE,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scaleSize(52),
    borderBottomWidth: 1,
    borderBottomColor: theme.greyBorder,
  },
  end: {
    minWidth: scaleSize(80),
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[16],
  },
  action: { ...medium(14), color: theme.buttonWithoutBorderColor },
  done: { fontFamily: theme.fontBold, textAlign: 'right' },
  title: {
    flexShrink: 1,
    marginVertical: theme.spacing[8],
    ...bold(16),
    textAlign: 'center',
    color: theme.primaryFontColor,
  },
  wheels: {
    flexDirection: 'row',
    height: rowHeight * shownRows,
    marginVertical: theme.spacing[12],
    paddingHorizontal: theme.spacing[16],
  },
  band: {
    position: 'absolute',
    top: rowHeight * 2,
    left: theme.spacing[16],
    right: theme.spacing[16],
    height: rowHeight,
    borderRadius: scaleSize(8),
    backgroundColor: TEAL_5,
  },
  wheel: { flex: 1 },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center' },
  item: { ...regular(16), color: theme.descriptionThird },
  chosenItem: { fontFamily: theme.fontDemiBold, color: theme.primaryFontColor },
});
