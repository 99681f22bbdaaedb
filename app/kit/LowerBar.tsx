import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { stickyFooterInsetsStyle } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type LowerBarProps = {
  /** Around the content: its height or space, its direction. */
  style?: StyleProp<ViewStyle>;
  /** Over the bar, which reaches to the screen's edge: its ground, above all. */
  barExtra?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Holds a page's main button below what scrolls. The page keeps the system's area free, and the bar covers that too. */
export function LowerBar({ style, barExtra, children }: LowerBarProps) {
  const { bottomPadding, ...toScreenEdge } = stickyFooterInsetsStyle(useSafeAreaInsets(), 0);
  return (
    <View style={[styles.bar, toScreenEdge, barExtra]}>
      <View style={style}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: theme.primaryBackgroundColor, boxShadow: theme.shadow.lowerBar },
});
