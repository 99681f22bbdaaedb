import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { FAQ_LINK } from '@/core/configuration';
import { navigate, navReplace, type ScreenProps } from '@/core/navigation';
import { inAppLanguage } from '@/core/programmePages';
import { CustomButton } from '@/kit/Buttons';
import { HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { WebPage, WebPageTitle } from '@/kit/WebPage';

const followMessage = (message: string) => {
  if (message === 'openLiveChat') navReplace('CustomerSupport');
};

/** A page of the programme's web site. The FAQ page also has a button to contact the support team. */
export function ProfileWebView({ route: { params } }: ScreenProps<'ProfileWebView'>) {
  const { link = '', title = '' } = params ?? {};
  const isFaq = link === FAQ_LINK;
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    if (isFaq) logScreen('customer_support_centre');
  }, [isFaq]);

  return (
    <Page
      header={
        <MainNavBar
          barExtra={styles.bar}
          headerCenter={<WebPageTitle title={title} />}
          headerRight={<HeaderRightClose />}
        />
      }
    >
      <WebPage key={link} {...inAppLanguage(link)} onMessage={followMessage} />
      {isFaq && (
        <CustomButton
          text="settings_customer_support"
          onPress={() => navigate('CustomerSupport')}
          extraContainer={[styles.support, { bottom: bottom + scaleSize(24) }]}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: theme.navBarColor },
  support: { position: 'absolute', width: scaleSize(200) },
});
