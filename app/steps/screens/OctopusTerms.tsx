import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/core/navigation';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { getBottomInset, scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { WebPage } from '@/kit/WebPage';
import { acceptTerms } from '@/steps/flows/octopus';

/** Longer ones fit between the corners in small letters only. */
const longTitleLength = 26;

const readMessage = 'termsRead';

/** Tells the app once the reader is near the end of the page. */
const tellWhenRead = `
  (function () {
    var told = false;
    var look = function () {
      if (told || Math.round(scrollY) + innerHeight + 1300 < Math.round(document.documentElement.scrollHeight)) return;
      told = true;
      window.ReactNativeWebView.postMessage('${readMessage}');
    };
    addEventListener('scroll', look);
    look();
  })();
  true;`;

/** A page of terms. With its button they are accepted, once they have been read. */
export function OctopusTerms({ route: { params } }: ScreenProps<'OctopusTerms'>) {
  const { link = '', headers, headerCenterTitle = '', headerCenterStyle, hasButton = false } = params ?? {};
  const paddingBottom = getBottomInset(useSafeAreaInsets());
  const [isRead, setIsRead] = useState(false);
  return (
    <Page
      hasBottomInset={!hasButton}
      header={
        <MainNavBar
          headerLeft={<HeaderLeftBack />}
          headerCenter={
            <HeaderCenter
              title={headerCenterTitle}
              titleStyle={[headerCenterTitle.length > longTitleLength && styles.longTitle, headerCenterStyle]}
            />
          }
        />
      }
    >
      <WebPage
        link={link}
        headers={headers}
        script={hasButton ? tellWhenRead : undefined}
        onMessage={(message) => message === readMessage && setIsRead(true)}
      />
      {hasButton && (
        <View style={[styles.footer, { paddingBottom }]}>
          <CustomButtonWithDebounce text="ocl.read_and_accept" disabled={!isRead} onPress={acceptTerms} />
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  longTitle: { fontSize: scaleFontSize(12) },
  footer: { minHeight: scaleSize(80), justifyContent: 'center', backgroundColor: theme.primaryBackgroundColor },
});
