import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { productTypes } from '@/core/recyclables';
import { BaseText } from '@/kit/BaseText';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { allowSecondTap } from '@/platform/secondTap';

export type CountedItem = { value: number; label?: string; itemCount: number };

type RecycledItemProps = { item: CountedItem; onChange: (itemCount: number) => void };

/** The date until which a kind of item has a "new" tag. */
const newBadgeUntil: Record<number, Date | undefined> = { 6: new Date(2023, 3, 1) };

const closeAfterMs = 3000;
/** A press on the minus button this soon after the counter has opened is ignored: it may be a double tap. */
const secondTapMs = 200;

/** One kind of recycled item. A tap opens its counter, which closes again after three seconds without a tap. */
export function RecycledItem({ item: { value, label, itemCount }, onChange }: RecycledItemProps) {
  const t = useText();
  const [isNew] = useState(() => new Date() < (newBadgeUntil[value] ?? 0));
  const [isOpen, setIsOpen] = useState(false);
  const openedAt = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const changeCount = (next: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setIsOpen(false), closeAfterMs);
    onChange(next);
  };
  const open = () => {
    openedAt.current = Date.now();
    setIsOpen(true);
    changeCount(itemCount || 1);
    // The app usually drops the second of two quick taps. Here each one counts: three taps are three bottles.
    allowSecondTap();
  };
  const removeOne = () => {
    if (Date.now() - openedAt.current >= secondTapMs) changeCount(itemCount - 1);
  };
  const isShown = isOpen && itemCount > 0;
  return (
    <View style={styles.tile}>
      <View style={styles.card}>
        <Image source={productTypes[value]?.image} resizeMode="contain" style={styles.picture} />
        {isNew && <BaseText style={styles.tag}>{t('recycling_new')}</BaseText>}
        <Animated.View
          pointerEvents={isShown ? 'none' : 'auto'}
          style={[styles.corner, fading, { opacity: isShown ? 0 : 1 }]}
        >
          <CounterButton name={`${label}: ${itemCount}`} onPress={open} isFilled={itemCount > 0}>
            {itemCount > 0 ? <BaseText style={styles.filledText}>{itemCount}</BaseText> : <Icon source={icons.plus} />}
          </CounterButton>
        </Animated.View>
        <Animated.View
          pointerEvents={isShown ? 'auto' : 'none'}
          style={[styles.corner, styles.counter, fading, { opacity: isShown ? 1 : 0 }]}
        >
          <CounterButton name={`${label} −`} onPress={removeOne}>
            <Icon source={itemCount > 1 ? icons.minus : icons.trash} />
          </CounterButton>
          <BaseText style={styles.count}>{itemCount}</BaseText>
          <CounterButton name={`${label} +`} onPress={() => changeCount(itemCount + 1)}>
            <Icon source={icons.plus} />
          </CounterButton>
        </Animated.View>
      </View>
      <BaseText style={styles.name}>{label}</BaseText>
    </View>
  );
}

type CounterButtonProps = { name: string; onPress: () => void; isFilled?: boolean; children: ReactNode };

const CounterButton = ({ name, onPress, isFilled, children }: CounterButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={name}
    hitSlop={theme.spacing[8]}
    activeOpacity={0.6}
    onPress={onPress}
    style={[styles.press, isFilled && styles.filled]}
  >
    {children}
  </TouchableOpacity>
);

const icons = {
  plus: require('@assets/images/barcode/plus.png'),
  minus: require('@assets/images/barcode/minus.png'),
  trash: require('@assets/images/barcode/trash.png'),
};
const Icon = ({ source }: { source: number }) => <Image source={source} style={styles.icon} />;

const size = scaleSize(34);

const styles = StyleSheet.create({
  tile: { width: scaleSize(98), alignItems: 'center', gap: theme.spacing[4] },
  card: {
    width: scaleSize(98),
    height: scaleSize(98),
    alignItems: 'center',
    paddingTop: theme.spacing[8],
    borderWidth: 1,
    borderRadius: scaleSize(12),
    borderColor: GREY_FOR_LINE,
  },
  picture: { width: scaleSize(78), height: scaleSize(60) },
  tag: {
    position: 'absolute',
    top: scaleSize(4),
    left: scaleSize(4),
    overflow: 'hidden',
    paddingHorizontal: scaleSize(6),
    borderRadius: scaleSize(4),
    ...theme.S1,
    lineHeight: scaleSize(18),
    color: theme.tagFontColor,
    backgroundColor: theme.tagForYou,
  },
  corner: {
    position: 'absolute',
    right: scaleSize(4),
    bottom: scaleSize(4),
    borderRadius: size / 2,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.floating,
  },
  counter: { left: scaleSize(4), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  press: { width: size, height: size, alignItems: 'center', justifyContent: 'center', borderRadius: size / 2 },
  filled: { backgroundColor: theme.primaryButtonColor },
  filledText: { ...bold(14), color: theme.primaryButtonFontColor },
  icon: { width: scaleSize(18), height: scaleSize(18) },
  count: { ...bold(14), color: theme.primaryFontColor },
  name: { ...theme.S3, textAlign: 'center', color: theme.secondaryFontColor },
});

/** Fades between the counter and the button that opens it. */
const fading = { transitionProperty: 'opacity', transitionDuration: 200 } as const;
