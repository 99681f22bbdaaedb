import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type LayoutChangeEvent } from 'react-native';
import { ClickableText } from '@/kit/Buttons';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { DARK_CYAN, WHITE, WHITE_WITH_ZERO_TRNSPARENCY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

type CollapsibleContentProps = {
  /** Content of at least this height is collapsed. */
  minHeightToCollapse: number;
  /** The height of the collapsed content. `minHeightToCollapse` by default. */
  collapsedHeight?: number;
  fadeHeight: number;
  moreText: string;
  /** Shows an arrow in place of `moreText`, which can also collapse the content again. */
  canCollapseAgain?: boolean;
  onExpand?: () => void;
  testID?: string;
  children: ReactNode;
};

/** Shows only the beginning of long content, with a button to expand it. */
export function CollapsibleContent(props: CollapsibleContentProps) {
  const {
    minHeightToCollapse,
    collapsedHeight = minHeightToCollapse,
    fadeHeight,
    moreText,
    canCollapseAgain = false,
    testID,
    children,
  } = props;
  const [state, setState] = useState<'unknown' | 'collapsed' | 'expanded'>('unknown');
  // The content may render in several steps, so this checks its height after each one until it is long enough.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (state === 'unknown' && nativeEvent.layout.height >= minHeightToCollapse) setState('collapsed');
  };
  const isCollapsed = state === 'collapsed';
  const toggle = () => {
    if (isCollapsed) props.onExpand?.();
    setState(isCollapsed ? 'expanded' : 'collapsed');
  };
  return (
    <>
      <View
        style={
          state !== 'expanded' && [styles.limited, { maxHeight: isCollapsed ? collapsedHeight : minHeightToCollapse }]
        }
      >
        <View testID={testID} onLayout={measure}>
          {children}
        </View>
        {isCollapsed && (
          <LinearGradient
            pointerEvents="none"
            colors={[WHITE_WITH_ZERO_TRNSPARENCY, WHITE]}
            style={[styles.fade, { height: fadeHeight }]}
          />
        )}
      </View>
      {canCollapseAgain && state !== 'unknown' && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={moreText}
          aria-expanded={!isCollapsed}
          hitSlop={scaleSize(10)}
          onPress={toggle}
          style={styles.arrow}
        >
          <ExpandArrow isOpen={!isCollapsed} size={24} />
        </TouchableOpacity>
      )}
      {!canCollapseAgain && isCollapsed && (
        <ClickableText
          clickable
          text={moreText}
          onPress={toggle}
          backgroundStyle={styles.more}
          textStyle={styles.moreText}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  limited: { overflow: 'hidden' },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  arrow: { alignSelf: 'center', marginTop: theme.spacing[8] },
  more: { width: scaleSize(100), paddingVertical: theme.spacing[8] },
  moreText: { ...regular(14), color: DARK_CYAN },
});
