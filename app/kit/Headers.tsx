import type { ReactNode } from 'react';
import {
  Image,
  ImageBackground,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem } from '@/core/analytics';
import { goBack, navigate, useFocusCheck } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { SUNSET } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type MainNavBarProps = {
  headerLeft?: ReactNode;
  headerCenter?: ReactNode;
  headerRight?: ReactNode;
  /** Style of the row that holds the left, centre and right parts. */
  extraStyle?: StyleProp<ViewStyle>;
  /** Style of the whole bar, usually its background. */
  barExtra?: StyleProp<ViewStyle>;
};

export function MainNavBar({ headerLeft, headerCenter, headerRight, extraStyle, barExtra }: MainNavBarProps) {
  const { top, left, right } = useSafeAreaInsets();
  const insets = { height: top + theme.navBarHeight, paddingTop: top, paddingLeft: left, paddingRight: right };
  return (
    <View style={[styles.bar, insets, barExtra]}>
      <View style={[styles.row, extraStyle]}>
        {headerLeft}
        {headerCenter}
        {headerRight}
      </View>
    </View>
  );
}

type LeaveProps = {
  /** Called instead of going back. */
  onPress?: () => void;
  /** The icon's colour, for a dark background. */
  color?: string;
};

export const HeaderLeftBack = (props: LeaveProps) => (
  <CornerButton
    testID="headerLeftBack"
    label="go_back"
    picture={require('@assets/images/arrow_back.png')}
    {...props}
    style={styles.leftCorner}
  />
);

export const HeaderRightClose = (props: LeaveProps) => (
  <CornerButton
    testID="headerRightClose"
    label="message_close"
    picture={require('@assets/images/button_close.png')}
    {...props}
    style={styles.rightCorner}
  />
);

type CornerButtonProps = LeaveProps & {
  testID: string;
  label: TextKey;
  picture: ImageSourcePropType;
  style: StyleProp<ViewStyle>;
};

function CornerButton({ testID, label, picture, onPress, color, style }: CornerButtonProps) {
  const t = useText();
  const isOnTop = useFocusCheck();
  const leave = () => {
    if (isOnTop()) goBack();
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      testID={testID}
      onPress={onPress ?? leave}
      style={[styles.corner, style]}
    >
      <Image source={picture} tintColor={color} style={styles.icon} />
    </TouchableOpacity>
  );
}

type HeaderCenterProps = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Replaces the title. */
  children?: ReactNode;
};

export function HeaderCenter({ title, titleStyle, children }: HeaderCenterProps) {
  return (
    <View pointerEvents="box-none" style={styles.center}>
      {children ?? (
        <BaseText numberOfLines={1} style={[styles.title, titleStyle]}>
          {title}
        </BaseText>
      )}
    </View>
  );
}

type HeaderRightProps = {
  showOctopus?: boolean;
  showMyCard?: boolean;
  showInboxMessage?: boolean;
  /** Replaces the default style of each icon's touch area. */
  iconContainer?: StyleProp<ViewStyle>;
};

/** Buttons that open the Octopus card, the coupon wallet and the inbox. Guests see none of them. */
export function HeaderRight(props: HeaderRightProps) {
  const { showOctopus = true, showMyCard = true, showInboxMessage = true, iconContainer = styles.shortcut } = props;
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const hasViewedOctopusPage = useStore((state) => state.users.userInfo.hasViewedOctopusPage);
  const isAllRead = useStore((state) => state.inboxMessages.isAllMessageRead);

  if (!isLogin) return null;

  const shortcut = (label: string, picture: ImageSourcePropType, onPress: () => void, badge?: ReactNode) => (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      activeOpacity={0.8}
      onPress={onPress}
      style={iconContainer}
    >
      <Image source={picture} style={styles.icon} />
      {badge}
    </TouchableOpacity>
  );
  const openWallet = () => {
    logContentItem('user_click', 'rewards_wallet');
    navigate('MyResouceModal', { index: 1 });
  };
  return (
    <View style={styles.shortcuts}>
      {showOctopus &&
        shortcut(
          t('ocl.my_octopus'),
          require('@assets/images/ocl/link_octopus.png'),
          () => navigate('LinkMyOctopusV2'),
          !hasViewedOctopusPage && <View testID="octopusDot" style={styles.dot} />,
        )}
      {showMyCard && shortcut(t('profile_my_coupon'), require('@assets/images/myCardBtn.png'), openWallet)}
      {showInboxMessage &&
        shortcut(
          t('inbox_title'),
          isAllRead ? require('@assets/images/inbox.png') : require('@assets/images/inboxUnread.png'),
          () => navigate('MessageListContainer'),
        )}
    </View>
  );
}

type BaseImageBackgroundHeaderProps = LeaveProps & {
  image: ImageSourcePropType;
  /** Width divided by height. */
  aspectRatio: number;
  header: TextKey;
};

/** A full-width picture with the back arrow and the title on top of it. */
export function BaseImageBackgroundHeader({ image, aspectRatio, header, onPress }: BaseImageBackgroundHeaderProps) {
  const t = useText();
  return (
    <ImageBackground source={image} style={[styles.picture, { aspectRatio }]}>
      <MainNavBar
        barExtra={styles.clear}
        headerLeft={<HeaderLeftBack onPress={onPress} />}
        headerCenter={<HeaderCenter title={t(header)} />}
      />
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', zIndex: 1000, backgroundColor: theme.secondaryHeaderBackgroundColor },
  // Has no background of its own, because a screen may change the background of the bar behind it.
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  clear: { backgroundColor: 'transparent' },

  corner: {
    position: 'absolute',
    bottom: 0,
    width: theme.navBarHeight,
    height: theme.navBarHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  leftCorner: { left: 0, zIndex: 1 },
  rightCorner: { right: 0, zIndex: 2 },
  icon: { width: scaleSize(24), height: scaleSize(24) },

  center: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: theme.navBarHeight,
    zIndex: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: {
    // Keeps a long title clear of the buttons in the corners.
    paddingHorizontal: theme.navBarHeight,
    ...bold(18),
    color: theme.secondaryHeaderText,
  },

  shortcuts: { flexDirection: 'row', alignItems: 'center', marginRight: scaleSize(4) },
  shortcut: { width: scaleSize(40), height: scaleSize(40), alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: scaleSize(8),
    right: scaleSize(4),
    width: scaleSize(8),
    height: scaleSize(8),
    borderRadius: scaleSize(4),
    backgroundColor: SUNSET,
  },

  picture: { width: '100%' },
});
