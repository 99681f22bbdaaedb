import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type PageDotsProps = {
  count: number;
  page: number;
  /** Receives the page of the pressed dot. Without it, touches pass through the dots. */
  onPress?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
  dotStyle?: StyleProp<ViewStyle>;
  currentStyle?: StyleProp<ViewStyle>;
};

/** Shows one dot for each page of a carousel. */
export function PageDots({ count, page, onPress, style, dotStyle, currentStyle }: PageDotsProps) {
  return (
    <View pointerEvents={onPress ? 'box-none' : 'none'} style={[styles.row, style]}>
      {Array.from({ length: count }, (_, index) => (
        <Pressable
          key={index}
          accessible={!!onPress}
          disabled={!onPress}
          accessibilityRole="button"
          accessibilityLabel={`${index + 1}/${count}`}
          hitSlop={theme.spacing[12]}
          onPress={() => onPress?.(index)}
          style={[styles.dot, dotStyle, index === page && [styles.current, currentStyle]]}
        />
      ))}
    </View>
  );
}

const dot = (size: number) => ({ width: scaleSize(size), height: scaleSize(size), borderRadius: scaleSize(size) });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(6) },
  dot: { ...dot(5), backgroundColor: theme.onboardingDotInactive },
  current: { ...dot(7), backgroundColor: theme.onboardingDotActive },
});
