import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem } from '@/core/analytics';
import { navigationReset, navReplace } from '@/core/navigation';
import { CountryCode } from '@/core/people';
import { createAction, dispatch, useStore } from '@/core/store';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { ButtonTouchable, CustomButtonWithDebounce } from '@/kit/Buttons';
import { MUSTARD_5 } from '@/kit/look/colours';
import { deviceHeight, deviceWidth, scaleHeight, scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { MissionReward } from '@/kit/rewardKinds';
import { useText } from '@/localisation/useText';

const openHome = () => {
  logContentItem('user_click', 'onboarding_congrats_homepage');
  navigationReset({ routes: [{ name: 'MainNavigator' }] });
};
const openMissions = () => {
  logContentItem('user_click', 'onboarding_congrats_mission');
  navReplace('MissionList', { from: 'SignUpCongrats' });
};

/** The last page of a registration, with buttons that open the home tab and the missions. */
export function SignUpCongrats() {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const livesAcrossTheBorder = useStore(({ users }) => isAcrossTheBorder(users.userInfo.countryCode));
  useEffect(() => {
    dispatch(createAction('missionList/getFeaturedBasicMissionList')());
    dispatch(createAction('missionList/getMissionProgress')());
  }, []);

  const textsBottom = bottom + scaleHeight(livesAcrossTheBorder ? 152 : 200);
  return (
    <View style={styles.page}>
      <Animation source={require('@assets/animation/welcome.json')} resizeMode="cover" style={styles.animation} />
      <View style={[styles.texts, { bottom: textsBottom }]}>
        <BaseText role="heading" style={styles.title}>
          {t('onBoarding.welcomeTitle')}
        </BaseText>
        <BaseText style={styles.text}>{t('onBoarding.welcomeContent')}</BaseText>
        {livesAcrossTheBorder && (
          <View style={styles.tip}>
            <Image source={MissionReward.point.icon} style={styles.coin} />
            <BaseText style={styles.tipText}>{t('onBoarding.withinHk')}</BaseText>
          </View>
        )}
      </View>
      <View style={[styles.buttons, { bottom: bottom + scaleHeight(28) }]}>
        <CustomButtonWithDebounce
          text="onBoarding.goToHome"
          onPress={openHome}
          extraButtonTouchable={[ButtonTouchable.secondary, ButtonTouchable.large]}
          extraButtonText={styles.homeText}
        />
        <CustomButtonWithDebounce text="onBoarding.goToMission" onPress={openMissions} />
      </View>
    </View>
  );
}

const isAcrossTheBorder = (countryCode?: string | number | null): boolean =>
  [CountryCode.MACAU, CountryCode.CHINA].some((code) => code === String(countryCode));

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: theme.pageBackgroundColor },
  animation: { width: deviceWidth, height: deviceHeight },
  texts: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingHorizontal: theme.spacing[24] },
  title: { ...theme.H2, textAlign: 'center', color: theme.primaryFontColor },
  text: {
    marginTop: theme.spacing[8],
    ...regular(14),
    lineHeight: scaleSize(20),
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[8],
    marginTop: theme.spacing[12],
    paddingVertical: theme.spacing[8],
    paddingHorizontal: theme.spacing[12],
    borderRadius: scaleSize(12),
    backgroundColor: MUSTARD_5,
  },
  coin: { width: scaleSize(24), height: scaleSize(24) },
  tipText: { flexShrink: 1, ...regular(12), lineHeight: scaleSize(17), color: theme.secondaryFontColor },
  buttons: { position: 'absolute', left: 0, right: 0, gap: theme.spacing[12] },
  homeText: { color: theme.secondaryButtonFontColor },
});
