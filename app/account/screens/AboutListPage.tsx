import { StyleSheet } from 'react-native';
import { SettingDetails } from '@/account/components/SettingDetails';
import { WEB_DOMAIN } from '@/core/configuration';
import { navigate } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { SettingCard } from '@/kit/SettingCard';
import { ProfileListDetailItem } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';
import { appVersion } from '@/platform/device';

/** Pages of the programme's web site. */
const pages = [
  { name: 'profile_about_client', path: '/' },
  { name: 'settings_app_about_reward_programe', path: '/carbon-savings-methodology' },
  { name: 'settings_terms_of_use', path: '/terms-and-conditions' },
  { name: 'settings_customer_privacy_policy', path: '/privacy-policy' },
] as const;

const longTitleLength = 26;

export function AboutListPage() {
  const t = useText();
  return (
    <SettingDetails title={t('settings_app_about_upper')}>
      <SettingCard>
        {pages.map(({ name, path }) => {
          const title = t(name);
          return (
            <ProfileListDetailItem
              key={path}
              text={title}
              extraDetailTextStyle={title.length >= longTitleLength && styles.longTitle}
              onPress={() => navigate('ProfileWebView', { link: `${WEB_DOMAIN}${path}`, title })}
            />
          );
        })}
      </SettingCard>
      <BaseText style={styles.version}>{t('settings_version_format', { version: appVersion })}</BaseText>
    </SettingDetails>
  );
}

const styles = StyleSheet.create({
  longTitle: { fontSize: scaleFontSize(15) },
  version: {
    marginTop: scaleSize(20),
    marginHorizontal: theme.paddingHorizontal,
    fontSize: scaleFontSize(14),
    textAlign: 'right',
    color: theme.description,
  },
});
