import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { logScreen } from '@/core/analytics';
import { FAQ_LINK } from '@/core/configuration';
import { navigate, navReplace, type ScreenProps } from '@/core/navigation';
import { inAppLanguage } from '@/core/programmePages';
import { CustomButton } from '@/kit/Buttons';
import { HeaderCenter, HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { WebPage } from '@/kit/WebPage';

const followMessage = (message: string) => {
  if (message === 'openLiveChat') navReplace('CustomerSupport');
};

/** From here on a title fits into the bar in small letters only. */
const longTitleLength = 26;

/** A page of the programme's web site. The questions and answers also lead to the support team. */
export function ProfileWebView({ route: { params } }: ScreenProps<'ProfileWebView'>) {
  const { link = '', title = '' } = params ?? {};
  const [page] = useState(() => inAppLanguage(link));
  const isFaq = link === FAQ_LINK;

  useEffect(() => {
    if (isFaq) logScreen('customer_support_centre');
  }, [isFaq]);

  return (
    <Page
      header={
        <MainNavBar
          barExtra={styles.bar}
          headerCenter={<HeaderCenter title={title} titleStyle={title.length >= longTitleLength && styles.longTitle} />}
          headerRight={<HeaderRightClose />}
        />
      }
    >
      <WebPage {...page} onMessage={followMessage} />
      {isFaq && (
        <CustomButton
          text="settings_customer_support"
          onPress={() => navigate('CustomerSupport')}
          extraContainer={styles.support}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: theme.navBarColor },
  longTitle: { fontSize: scaleFontSize(11) },
  support: { position: 'absolute', bottom: scaleSize(24), width: scaleSize(200) },
});
