import { CardAnimationContext } from '@react-navigation/stack';
import { useContext, type ReactNode } from 'react';
import { Animated, Modal, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsOnTop } from '@/core/navigation';
import { theme } from '@/kit/look/theme';
import { TopLayer } from '@/kit/TopLayer';

export type OverlayProps = {
  /** Shows it in a window above everything else. Left out, it covers what it stands in: a route of its own, or a screen. */
  visible?: boolean;
  /** The Android back key, in such a window. */
  onRequestClose?: () => void;
  animationType?: 'fade' | 'slide';
  /** The colour over what lies beneath. */
  veil?: string;
};

type Props = OverlayProps & {
  /** Names the window for members who hear the screen. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** What dialogs and sheets stand on. It takes every touch beside them, unless what lies there can be seen as it is. */
export function Overlay({ visible, onRequestClose, animationType, veil = theme.veil, title, style, children }: Props) {
  const topLayer = useContext(TopLayer);
  // A page that a link has opened meanwhile is not covered; back from it, the member finds the question again.
  const isOnTop = useIsOnTop();
  const card = useContext(CardAnimationContext);
  const isClear = veil === 'transparent';
  // Reaches as far above its route's card as that has to slide: what lies beneath darkens as a whole.
  const still = visible === undefined && { top: '-100%' as const, opacity: card?.current.progress };
  const layer = (
    <View
      accessibilityViewIsModal={!isClear}
      pointerEvents={isClear ? 'box-none' : 'auto'}
      style={[styles.layer, style]}
    >
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, { backgroundColor: veil }, still]} />
      {children}
    </View>
  );
  if (visible === undefined) return layer;
  return (
    <Modal
      transparent
      visible={visible && isOnTop}
      aria-label={title}
      statusBarTranslucent
      animationType={animationType}
      onRequestClose={onRequestClose}
    >
      {layer}
      {topLayer}
    </Modal>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
