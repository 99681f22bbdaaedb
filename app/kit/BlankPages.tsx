import { useEffect, useState } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { BLACK, GREY_DIM_COLOR, PRIMARY_BLACK, YELLOW_LIGHT } from '@/kit/look/colours';
import { FONT_BOLD, FONT_REGULAR } from '@/kit/look/fonts';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { isOnline } from '@/platform/network';
import { isAndroid } from '@/platform/phone';

type NoDataBlankPageProps = { descriptionTitle?: TextKey; descriptionContent?: TextKey };

export function NoDataBlankPage({
  descriptionTitle = 'nothing_here_yet',
  descriptionContent = 'please_check_back_again_later',
}: NoDataBlankPageProps) {
  const t = useText();
  return (
    <View style={styles.page}>
      <Image source={require('@assets/images/emptyNoDataIcon.png')} resizeMode="contain" style={styles.noData} />
      <BaseText style={styles.noDataTitle}>{t(descriptionTitle)}</BaseText>
      <BaseText style={styles.noDataText}>{t(descriptionContent)}</BaseText>
    </View>
  );
}

/** Tells members that rewards are no longer given. Inside a list, set `applyAndroidHeaderOffset` to false. */
export function NoRewardPage({ applyAndroidHeaderOffset = true }: { applyAndroidHeaderOffset?: boolean }) {
  const t = useText();
  const marginTop = isAndroid && applyAndroidHeaderOffset ? theme.navBarHeight : 0;
  return (
    <View testID="no_reward_page" style={[styles.noReward, { marginTop }]}>
      <Image source={require('@assets/images/emptyNoReward.png')} resizeMode="contain" style={styles.noRewardPicture} />
      <BaseText style={styles.noRewardTitle}>{t('rewards_transition_title')}</BaseText>
      <BaseText style={styles.noRewardText}>{t('rewards_transition_description')}</BaseText>
    </View>
  );
}

type NoNetWorkBlankPageProps = {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The final text, not a text key. The same applies to `message` and `buttonText`. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  message?: string;
  messageStyle?: StyleProp<TextStyle>;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  buttonText?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
};

export function NoNetWorkBlankPage(props: NoNetWorkBlankPageProps) {
  const t = useText();
  return (
    <View style={[styles.page, props.style]}>
      <Image
        source={props.icon ?? require('@assets/images/errorIcon.png')}
        resizeMode="contain"
        style={[styles.errorIcon, props.iconStyle]}
      />
      <BaseText style={[styles.errorTitle, props.titleStyle]}>{props.title ?? t('uh_Oh')}</BaseText>
      <BaseText style={[styles.errorText, props.messageStyle]}>
        {props.message ?? t('seems_there_is_an_error_here')}
      </BaseText>
      <CustomButton
        textHandled
        text={props.buttonText ?? t('refresh')}
        onPress={props.onPress}
        extraContainer={styles.button}
        extraButtonTouchable={[styles.buttonArea, props.buttonStyle]}
        extraButtonText={[styles.buttonText, props.buttonTextStyle]}
      />
    </View>
  );
}

/** Shown when something has failed although the phone is online. */
export function FailureBlankPage({ onPress }: { onPress: () => void }) {
  const t = useText();
  return <NoNetWorkBlankPage title="" message={t('error_try_again')} messageStyle={styles.failure} onPress={onPress} />;
}

type TramexNoNetworkPageProps = Pick<NoNetWorkBlankPageProps, 'onPress' | 'style' | 'iconStyle'>;

export function TramexNoNetworkPage({ onPress, style, iconStyle }: TramexNoNetworkPageProps) {
  return (
    <NoNetWorkBlankPage
      onPress={onPress}
      style={style}
      icon={require('@assets/images/emptyNoNetworkIcon.png')}
      iconStyle={[styles.noNetworkIcon, iconStyle]}
      titleStyle={styles.noNetworkTitle}
      messageStyle={styles.noNetworkText}
    />
  );
}

/** Shown when a page's data is missing. Says why: it no longer exists, the phone is offline, or something failed. */
export function MissingPage({ isGone, onPress }: { isGone?: boolean; onPress: () => void }) {
  const [isOffline, setIsOffline] = useState<boolean>();
  useEffect(() => void isOnline().then((online) => setIsOffline(!online)), []);
  if (isGone) return <NoDataBlankPage descriptionTitle="no_longer_here" descriptionContent="look_around_elsewhere" />;
  if (isOffline === undefined) return null;
  const Failure = isOffline ? TramexNoNetworkPage : FailureBlankPage;
  return <Failure onPress={onPress} />;
}

const text: TextStyle = {
  marginTop: scaleSize(8),
  paddingHorizontal: scaleSize(24),
  fontFamily: FONT_REGULAR,
  fontSize: scaleFontSize(16),
  letterSpacing: 0.4,
  textAlign: 'center',
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failure: { paddingHorizontal: theme.spacing[32] },

  noData: { width: scaleSize(140), height: scaleSize(140), marginBottom: scaleSize(16) },
  noDataTitle: {
    fontFamily: FONT_BOLD,
    fontSize: scaleFontSize(20),
    letterSpacing: 0.55,
    textAlign: 'center',
    color: BLACK,
  },
  noDataText: { ...text, color: GREY_DIM_COLOR },

  noReward: {
    flexGrow: 1,
    alignItems: 'center',
    paddingTop: scaleSize(90),
    paddingHorizontal: scaleSize(40),
    borderTopLeftRadius: scaleSize(20),
    borderTopRightRadius: scaleSize(20),
    overflow: 'hidden',
    backgroundColor: YELLOW_LIGHT,
  },
  noRewardPicture: { width: scaleSize(296), height: scaleSize(164) },
  noRewardTitle: {
    marginTop: scaleSize(24),
    fontFamily: FONT_BOLD,
    fontSize: scaleFontSize(20),
    lineHeight: scaleSize(25),
    textAlign: 'center',
    color: PRIMARY_BLACK,
  },
  noRewardText: {
    marginTop: scaleSize(8),
    fontFamily: FONT_REGULAR,
    fontSize: scaleFontSize(14),
    lineHeight: scaleSize(23),
    textAlign: 'center',
    color: GREY_DIM_COLOR,
  },

  errorIcon: {
    width: scaleSize(144),
    height: scaleSize(144),
    marginTop: scaleSize(26),
    marginBottom: scaleSize(16),
  },
  errorTitle: {
    fontFamily: FONT_BOLD,
    fontSize: scaleFontSize(22),
    letterSpacing: 0.55,
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
  errorText: { ...text, color: theme.description },
  button: { width: scaleSize(140), marginTop: scaleSize(35) },
  buttonArea: { height: scaleSize(48), paddingVertical: 0, alignItems: 'center', borderRadius: scaleSize(24) },
  buttonText: { fontFamily: FONT_BOLD, fontSize: scaleFontSize(16), letterSpacing: 0.4 },

  noNetworkIcon: { width: scaleSize(140), height: scaleSize(140), marginBottom: scaleSize(39) },
  noNetworkTitle: { fontSize: scaleFontSize(20) },
  noNetworkText: { paddingHorizontal: scaleSize(46) },
});
