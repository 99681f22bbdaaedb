import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { CustomSwitchButton } from '@/kit/CustomSwitchButton';
import {
  GREY_IS_BROWN_TWO,
  LIGHT_PINK_WITH_FIVE_TRANSPARENCY,
  LIGHT_PINK_WITH_TWO_TRANSPARENCY,
  SUNSET,
} from '@/kit/look/colours';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

type ProfileItemBaseProps = ViewProps & {
  /** For a row that contains a control, such as a switch, but cannot be pressed itself. */
  disabled?: boolean;
  leftImageComponent?: ReactNode;
  leftTextComponent?: ReactNode;
  rightTextComponent?: ReactNode;
  rightImageComponent?: ReactNode;
  extraStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** For a page that the menu opens. The line below the row is paler there. */
  isDetail?: boolean;
  hideBottomLine?: boolean;
  height?: number;
};

/** A row of a menu or a settings page. It shows its parts from left to right. */
export function ProfileItemBase({
  disabled = false,
  leftImageComponent,
  leftTextComponent,
  rightTextComponent,
  rightImageComponent,
  extraStyle,
  onPress,
  isDetail = false,
  hideBottomLine = false,
  height = 60,
  testID,
  ...rest
}: ProfileItemBaseProps) {
  const content = (
    <>
      {leftImageComponent}
      {leftTextComponent}
      {rightTextComponent}
      {rightImageComponent}
    </>
  );
  const row = [styles.row, { height: scaleSize(height) }];
  return (
    <View style={[styles.container, extraStyle]}>
      {disabled ? (
        <View testID={testID} style={row}>
          {content}
        </View>
      ) : (
        <TouchableOpacity accessibilityRole="button" {...rest} onPress={onPress} testID={testID} style={row}>
          {content}
        </TouchableOpacity>
      )}
      {!hideBottomLine && <View style={[styles.line, isDetail && styles.detailLine]} />}
    </View>
  );
}

type ProfileListItemProps = {
  imageResource: ImageSourcePropType;
  text: string;
  onPress: () => void;
  height?: number;
  hideBottomLine?: boolean;
  hasRedDot?: boolean;
  testID?: string;
};

/** A row of the menu. */
export function ProfileListItem({ imageResource, text, hasRedDot, ...rest }: ProfileListItemProps) {
  return (
    <ProfileItemBase
      {...rest}
      leftImageComponent={<Image source={imageResource} resizeMode="contain" style={styles.picture} />}
      leftTextComponent={<BaseText style={styles.itemText}>{text}</BaseText>}
      rightImageComponent={<Arrow hasRedDot={hasRedDot} />}
    />
  );
}

type ProfileListDetailItemProps = {
  text: string;
  onPress: () => void;
  extraStyle?: StyleProp<ViewStyle>;
  /** The current value, shown before the arrow. */
  selectedText?: string;
  extraDetailTextStyle?: StyleProp<TextStyle>;
  hasRedDot?: boolean;
  testID?: string;
};

export function ProfileListDetailItem(props: ProfileListDetailItemProps) {
  const { text, selectedText, extraDetailTextStyle, hasRedDot, ...rest } = props;
  return (
    <ProfileItemBase
      {...rest}
      isDetail
      leftTextComponent={<BaseText style={[styles.detailText, extraDetailTextStyle]}>{text}</BaseText>}
      rightTextComponent={selectedText && <BaseText style={styles.selectedText}>{selectedText}</BaseText>}
      rightImageComponent={<Arrow hasRedDot={hasRedDot} />}
    />
  );
}

type ProfileLanguageSelectItemProps = {
  text: string;
  onPress: () => void;
  hideRightImage: boolean;
  testID?: string;
};

/** One of several options. The current one has a tick. */
export function ProfileLanguageSelectItem({ text, hideRightImage, ...rest }: ProfileLanguageSelectItemProps) {
  return (
    <ProfileItemBase
      {...rest}
      aria-selected={!hideRightImage}
      isDetail
      leftTextComponent={<BaseText style={styles.detailText}>{text}</BaseText>}
      rightImageComponent={
        !hideRightImage && <Image source={require('@assets/images/selectedIcon.png')} style={styles.icon} />
      }
    />
  );
}

type SettingSwitchProps = { text: string; value: boolean; onPress: (value: boolean) => void; testID?: string };

export function SettingSwitch({ text, value, onPress, testID }: SettingSwitchProps) {
  return (
    <ProfileItemBase
      disabled
      isDetail
      testID={testID}
      leftTextComponent={<BaseText style={styles.detailText}>{text}</BaseText>}
      rightImageComponent={<CustomSwitchButton isOn={value} onToggle={onPress} label={text} />}
    />
  );
}

function Arrow({ hasRedDot = false }: { hasRedDot?: boolean }) {
  return (
    <>
      {hasRedDot && <View testID="redDot" style={styles.dot} />}
      <Image source={require('@assets/images/arrow_next.png')} resizeMode="contain" style={styles.icon} />
    </>
  );
}

const styles = StyleSheet.create({
  container: { paddingHorizontal: theme.paddingHorizontal },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  line: { height: 1, backgroundColor: LIGHT_PINK_WITH_FIVE_TRANSPARENCY },
  detailLine: { backgroundColor: LIGHT_PINK_WITH_TWO_TRANSPARENCY },
  picture: { width: scaleSize(28), height: scaleSize(28), marginRight: scaleSize(12) },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  itemText: {
    flex: 1,
    fontFamily: theme.settingItemFont,
    fontSize: scaleFontSize(16),
    color: theme.settingItemColor,
  },
  detailText: {
    flex: 1,
    fontFamily: theme.settingDetailItemFont,
    fontSize: scaleFontSize(16),
    color: theme.primaryFontColor,
  },
  selectedText: {
    marginRight: scaleSize(4),
    ...regular(14),
    textAlign: 'right',
    color: GREY_IS_BROWN_TWO,
  },
  dot: {
    width: scaleSize(8),
    height: scaleSize(8),
    marginRight: scaleSize(4),
    borderRadius: scaleSize(4),
    backgroundColor: SUNSET,
  },
});
