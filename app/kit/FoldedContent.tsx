import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type LayoutChangeEvent } from 'react-native';
import { ClickableText } from '@/kit/Buttons';
import { FoldArrow } from '@/kit/FoldArrow';
import { DARK_CYAN, WHITE, WHITE_WITH_ZERO_TRNSPARENCY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

type FoldedContentProps = {
  /** Content of at least this height is collapsed. */
  longHeight: number;
  /** The height of the collapsed content. `longHeight` by default. */
  foldedHeight?: number;
  fadeHeight: number;
  moreText: string;
  /** Shows an arrow in place of `moreText`, which can also collapse the content again. */
  canFoldAgain?: boolean;
  onUnfold?: () => void;
  testID?: string;
  children: ReactNode;
};

/** Shows only the beginning of long content, with a button to expand it. */
export function FoldedContent(props: FoldedContentProps) {
  const { longHeight, foldedHeight = longHeight, fadeHeight, moreText, canFoldAgain = false, testID, children } = props;
  const [state, setState] = useState<'unknown' | 'folded' | 'whole'>('unknown');
  // The content may render in several steps, so this checks its height after each one until it is long enough.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (state === 'unknown' && nativeEvent.layout.height >= longHeight) setState('folded');
  };
  const isFolded = state === 'folded';
  const toggle = () => {
    if (isFolded) props.onUnfold?.();
    setState(isFolded ? 'whole' : 'folded');
  };
  return (
    <>
      <View style={state !== 'whole' && [styles.limited, { maxHeight: isFolded ? foldedHeight : longHeight }]}>
        <View testID={testID} onLayout={measure}>
          {children}
        </View>
        {isFolded && (
          <LinearGradient
            pointerEvents="none"
            colors={[WHITE_WITH_ZERO_TRNSPARENCY, WHITE]}
            style={[styles.fade, { height: fadeHeight }]}
          />
        )}
      </View>
      {canFoldAgain && state !== 'unknown' && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={moreText}
          aria-expanded={!isFolded}
          hitSlop={scaleSize(10)}
          onPress={toggle}
          style={styles.arrow}
        >
          <FoldArrow isOpen={!isFolded} size={24} />
        </TouchableOpacity>
      )}
      {!canFoldAgain && isFolded && (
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
