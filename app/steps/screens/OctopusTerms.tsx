import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/core/navigation';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { scaleSize } from '@/kit/look/sizes';
import { Page } from '@/kit/Page';
import { WebPage, WebPageTitle } from '@/kit/WebPage';
import { acceptTerms } from '@/steps/flows/octopus';

const readMessage = 'termsRead';

/** Sends a message to the app when the reader gets near the end of the page. */
const reportWhenRead = `
  (function () {
    var hasReported = false;
    var checkPosition = function () {
      var isNearEnd = Math.round(scrollY) + innerHeight + 1300 >= Math.round(document.documentElement.scrollHeight);
      if (hasReported || !isNearEnd) return;
      hasReported = true;
      window.ReactNativeWebView.postMessage('${readMessage}');
    };
    addEventListener('scroll', checkPosition);
    checkPosition();
  })();
  true;`;

/** A web page with terms. With `hasButton` the member can accept them after scrolling to the end. */
export function OctopusTerms({ route: { params } }: ScreenProps<'OctopusTerms'>) {
  const { link = '', headers, headerCenterTitle = '', headerCenterStyle, hasButton = false } = params ?? {};
  const [isRead, setIsRead] = useState(false);
  return (
    <Page
      header={
        <MainNavBar
          headerLeft={<HeaderLeftBack />}
          headerCenter={<WebPageTitle title={headerCenterTitle} titleStyle={headerCenterStyle} />}
        />
      }
    >
      <WebPage
        link={link}
        headers={headers}
        script={hasButton ? reportWhenRead : undefined}
        onMessage={(message) => message === readMessage && setIsRead(true)}
      />
      {hasButton && (
        <BottomActionBar style={styles.footer}>
          <CustomButtonWithDebounce text="ocl.read_and_accept" disabled={!isRead} onPress={acceptTerms} />
        </BottomActionBar>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  footer: { height: scaleSize(80), justifyContent: 'center' },
});
