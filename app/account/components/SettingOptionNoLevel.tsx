import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { openFaq } from '@/account/flows/account';
import { Community } from '@/community/components/Community';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { SettingCard } from '@/kit/SettingCard';
import { ProfileListItem } from '@/kit/SettingRows';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { CompleteMyProfile } from '@/onboarding/components/CompleteMyProfile';

type Option = { picture: ImageSourcePropType; text: TextKey; open: () => void };

const points: Option = {
  picture: require('@assets/images/profile/points.png'),
  text: 'my_lf_points',
  open: () => navigate('MyLFPoints'),
};
const myAccount: Option = {
  picture: require('@assets/images/profile/myAccount.png'),
  text: 'profile_my_account',
  open: () => navigate('MyAccountListPage'),
};
const setting: Option = {
  picture: require('@assets/images/profile/setting.png'),
  text: 'profile_app_settings',
  open: () => navigate('AppSetting'),
};
const about: Option = {
  picture: require('@assets/images/profile/about.png'),
  text: 'settings_app_about_lower',
  open: () => navigate('AboutListPage'),
};
const support: Option = {
  picture: require('@assets/images/profile/support.png'),
  text: 'settings_customer_service_support',
  open: openFaq,
};

/** The menu of the profile tab. A member sees it in cards, a guest as plain rows. */
export function SettingOptionNoLevel() {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const isOctopusNew = useStore((state) => state.users.userInfo.hasViewedOctopusPage === false);

  const row = (option: Option) => (
    <ProfileListItem
      key={option.text}
      imageResource={option.picture}
      text={t(option.text)}
      onPress={option.open}
      hideBottomLine={isLogin || option === support}
      hasRedDot={option === myAccount && isOctopusNew}
    />
  );

  if (!isLogin) return <View style={styles.rows}>{[setting, about, support].map(row)}</View>;
  return (
    <View style={styles.cards}>
      <Community />
      <CompleteMyProfile />
      <SettingCard>{[points, myAccount, setting].map(row)}</SettingCard>
      <SettingCard>{[about, support].map(row)}</SettingCard>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { paddingTop: scaleSize(8), paddingHorizontal: scaleSize(4) },
  cards: { gap: scaleSize(12), paddingVertical: theme.spacing[16] },
});
