import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useFocusCheck } from '@/core/navigation';
import { TouchableImage } from '@/kit/Buttons';
import { bottomSheetContentPadding, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Overlay, OverlayTitle, type OverlayProps } from '@/kit/Overlay';
import { useText } from '@/localisation/useText';

type SheetProps = OverlayProps & {
  /** Called by the close icon. Without it, there is no icon. */
  onClose?: () => void;
  /** Called for a tap outside the sheet. */
  onPressOutside?: () => void;
  title?: string;
  /** Shown in the middle of the upper edge, half above it. The title is then centred below it. */
  badge?: ReactNode;
  /** Shows a small bar at the top. This does not make the sheet draggable. */
  hasHandle?: boolean;
  /** The space between the content and the bottom inset. */
  bottomSpace?: number;
  /** Usually sets a fixed height. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A panel at the bottom of the screen. */
export function Sheet(props: SheetProps) {
  const { onClose, onPressOutside, title, badge, hasHandle, bottomSpace = theme.spacing[24], style, children } = props;
  const t = useText();
  const isOnTop = useFocusCheck();
  const insets = useSafeAreaInsets();
  const paddingBottom = bottomSheetContentPadding(insets, bottomSpace);
  const press = (action?: () => void) => () => {
    if (isOnTop()) action?.();
  };
  return (
    <Overlay {...props} style={[styles.screen, { paddingTop: insets.top }]}>
      {onPressOutside && (
        <Pressable
          accessible={false}
          testID="backdrop"
          onPress={press(onPressOutside)}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={[styles.panel, { paddingBottom }, style]}>
        {hasHandle && <View style={styles.handle} />}
        {badge && <View style={styles.badge}>{badge}</View>}
        {!!title && (
          <OverlayTitle visible={props.visible} style={[styles.title, !!badge && styles.titleBelowBadge]}>
            {title}
          </OverlayTitle>
        )}
        {children}
        {onClose && (
          <TouchableImage
            imageResource={require('@assets/images/button_close.png')}
            imageStyle={styles.closeIcon}
            accessibilityLabel={t('message_close')}
            onPress={press(onClose)}
            style={styles.close}
          />
        )}
      </View>
    </Overlay>
  );
}

const corner = scaleSize(20);

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  panel: {
    paddingTop: theme.spacing[24],
    paddingHorizontal: theme.spacing[16],
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: theme.pageBackgroundColor,
  },
  handle: {
    position: 'absolute',
    top: theme.spacing[8],
    alignSelf: 'center',
    width: scaleSize(46),
    height: scaleSize(6),
    borderRadius: scaleSize(3),
    backgroundColor: theme.separateColor,
  },
  // Moves it up by half of its height.
  badge: { position: 'absolute', top: 0, alignSelf: 'center', transform: [{ translateY: '-50%' }] },
  // Keeps the title clear of the close icon.
  title: { ...theme.H3, marginRight: scaleSize(40), marginBottom: theme.spacing[12], color: theme.primaryFontColor },
  titleBelowBadge: { marginTop: theme.spacing[24], marginHorizontal: scaleSize(40), textAlign: 'center' },
  close: { position: 'absolute', top: theme.spacing[12], right: theme.spacing[8], padding: scaleSize(10) },
  closeIcon: { width: scaleSize(24), height: scaleSize(24) },
});
