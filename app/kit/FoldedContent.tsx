import { LinearGradient } from 'expo-linear-gradient';
import { useState, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type LayoutChangeEvent } from 'react-native';
import { ClickableText } from '@/kit/Buttons';
import { FoldArrow } from '@/kit/FoldArrow';
import { DARK_CYAN, WHITE, WHITE_WITH_ZERO_TRNSPARENCY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

type FoldedContentProps = {
  /** What is as high as this shows its beginning only. */
  longHeight: number;
  /** How much of it shows; all of `longHeight` by default. */
  foldedHeight?: number;
  fadeHeight: number;
  moreText: string;
  /** An arrow in place of the words, which also folds the content again. */
  canFoldAgain?: boolean;
  onUnfold?: () => void;
  testID?: string;
  children: ReactNode;
};

/** Long content shows its beginning; the rest comes on request. */
export function FoldedContent(props: FoldedContentProps) {
  const { longHeight, foldedHeight = longHeight, fadeHeight, moreText, canFoldAgain = false, testID, children } = props;
  const [state, setState] = useState<'unknown' | 'folded' | 'whole'>('unknown');
  // It may come in several steps: it is long as soon as one of them is.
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
