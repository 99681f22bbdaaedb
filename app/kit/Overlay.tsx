import { CardAnimationContext } from '@react-navigation/stack';
import { useContext, type ComponentProps, type ReactNode } from 'react';
import { Animated, Modal, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsScreenFocused } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { InAppNotificationContext } from '@/kit/InAppNotificationContext';
import { LiveText } from '@/kit/LiveText';
import { theme } from '@/kit/look/theme';

export type OverlayProps = {
  /**
   * Shows or hides it as a `Modal` above everything else. Without this prop it is always visible and covers the route
   * or view that contains it.
   */
  visible?: boolean;
  /** Called for Android's back button. Only for a `Modal`. */
  onRequestClose?: () => void;
  animationType?: 'fade' | 'slide';
  /** The colour of the backdrop. */
  veil?: string;
};

type Props = OverlayProps & {
  /** The `Modal`'s accessibility label. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The base of dialogs and sheets. It blocks touches beside them, unless the backdrop is transparent. */
export function Overlay({ visible, onRequestClose, animationType, veil = theme.veil, title, style, children }: Props) {
  const topLayer = useContext(InAppNotificationContext);
  // If a link opens another page, the `Modal` hides, and shows again when the member returns.
  const isOnTop = useIsScreenFocused();
  const card = useContext(CardAnimationContext);
  const isClear = veil === 'transparent';
  // The route slides in from below. Its backdrop reaches one screen higher and fades in, so that it covers the whole
  // screen from the start.
  const routeStyle = visible === undefined && { top: '-100%' as const, opacity: card?.current.progress };
  const layer = (
    <View
      accessibilityViewIsModal={!isClear}
      pointerEvents={isClear ? 'box-none' : 'auto'}
      style={[styles.layer, style]}
    >
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, { backgroundColor: veil }, routeStyle]} />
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

type OverlayTitleProps = ComponentProps<typeof LiveText> & Pick<OverlayProps, 'visible'>;

/** The title of a dialog or sheet. The phone announces a `Modal` by itself. A route needs a live region for that. */
export function OverlayTitle({ visible, ...title }: OverlayTitleProps) {
  const Title = visible === undefined ? LiveText : BaseText;
  return <Title role="heading" {...title} />;
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
