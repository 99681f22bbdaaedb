import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { stickyFooterInsetsStyle } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type BottomActionBarProps = {
  /** Style of the content, such as its height, padding or direction. */
  style?: StyleProp<ViewStyle>;
  /** Style of the whole bar, usually its background. */
  barExtra?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * A bar for a page's main button, below the scrolling content. Its background extends over the bottom inset, which the
 * page leaves empty.
 */
export function BottomActionBar({ style, barExtra, children }: BottomActionBarProps) {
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
