import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Step } from '@/account/components/LoginHeader';
import { openProgrammePage } from '@/account/flows/account';
import {
  newSignInState,
  readSignInLink,
  readSignInStep,
  showLimitPopup,
  type SignInProgress,
} from '@/account/flows/signIn';
import { getLoginWebUri } from '@/account/services';
import { logEvent, logScreen } from '@/core/analytics';
import { getDefaultLanguage } from '@/core/language';
import { readState } from '@/core/store';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { renderLoading } from '@/kit/WebPage';
import { getCMSLanguage } from '@/localisation/i18n';
import { onLink, openUrl } from '@/platform/links';
import { WebView, type WebViewHandle } from '@/platform/webView';

// Makes the page report each change of its address. The page changes it with the history API, without a page load, so
// the web view does not notice.
const reportAddress = `(function () {
  if (window.reportsAddress) return;
  window.reportsAddress = true;
  var report = function () {
    window.ReactNativeWebView.postMessage(window.location.href);
    window.ReactNativeWebView.postMessage('window.location.href:' + window.location.href);
  };
  ['pushState', 'replaceState'].forEach(function (name) {
    var change = history[name];
    history[name] = function () {
      var result = change.apply(history, arguments);
      report();
      return result;
    };
  });
  window.addEventListener('popstate', report);
})();
true;`;

/** Fills in a field of the page's form. The input event makes the page treat the value as typed by the member. */
const typeInto = (id: string, value: string): string => `(function () {
  var input = document.getElementById(${JSON.stringify(id)});
  if (!input) return;
  Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value').set.call(input, ${JSON.stringify(value)});
  input.dispatchEvent(new Event('input', { bubbles: true }));
})();
true;`;

const stepScreens: Record<number, string> = {
  2: 'sign_up/step_2_input_info',
  3: 'sign_up/step_3_input_info',
  4: 'sign_up/step_4_set_password',
};

const makePage = () => {
  const state = newSignInState();
  const language = getDefaultLanguage(readState().settings.language);
  return { state, address: getLoginWebUri(getCMSLanguage(language), state) };
};

type SignInPageProps = {
  step: Step;
  setStep: (step: Step) => void;
  /** Remembers what the member has done on the page. */
  recordProgress: (progress: Partial<SignInProgress>) => void;
  /** Called with the authorization code when the page redirects back to the app. */
  signIn: (code: string) => void;
  startOver: () => void;
};

/** The programme's web page on which members sign in and register. */
export function SignInPage({ step, setStep, recordProgress, signIn, startOver }: SignInPageProps) {
  const [page] = useState(makePage);
  const [hasNavigated, setHasNavigated] = useState(false);
  const web = useRef<WebViewHandle>(null);

  useEffect(() => {
    if (!step || step < 2) return;
    logScreen(stepScreens[step]);
    web.current?.injectJavaScript(typeInto('step', String(step)));
  }, [step]);

  const followLink = useEffectEvent((link: string) => {
    const code = readSignInLink(link, page.state);
    if (code) signIn(code);
  });
  useEffect(() => onLink((link) => followLink(link)), []);

  const messages: Record<string, () => void> = {
    loginPasswordInput: () => logScreen('login/password'),
    forgotPasswordClick: () => logScreen('login/forgot_password'),
    loginResetPassword: () => logScreen('login/reset_password'),
    resetPasswordSuccess: () => recordProgress({ isResetPassword: true }),
    signUpVerify: () => {
      recordProgress({ isSignUp: true });
      logScreen('sign_up/step_1_verify_mobile');
      setStep(1);
    },
    invalidCode: () =>
      logEvent('registration_flow', { content_type: 'registration_error', item_id: 'registration_invalid_otp' }),
    requestCodeLimitReached: () => {
      logScreen('sign_up/step_1_otp_exceed_limit');
      showLimitPopup(startOver);
    },
    registerBaseInfo: () => recordProgress({ isSignUp: true }),
    registerStep2: () => setStep(2),
    registerStep3: () => {
      setStep(3);
      const { refererCode } = readState().users;
      if (refererCode) web.current?.injectJavaScript(typeInto('referCode', refererCode));
    },
    registerStep4: () => setStep(4),
    termsAndConditions: () => openProgrammePage('terms-and-conditions'),
    privacyPolicy: () => openProgrammePage('privacy-policy'),
  };
  const onMessage = (text: string) => {
    if (text.includes('window.location.href:')) setHasNavigated(true);
    else if (Object.hasOwn(messages, text)) messages[text]();
  };

  /** Whether the web view may load the address. Redirects to the app and links to other apps are handled here. */
  const mayLoad = (address: string): boolean => {
    const next = readSignInStep(address, page.state);
    if (next.kind === 'signIn') signIn(next.code);
    if (next.kind === 'open') openUrl(address).catch(() => undefined);
    return next.kind === 'load';
  };

  return (
    <WebView
      ref={web}
      source={{ uri: page.address }}
      scrollEnabled={hasNavigated}
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      userAgent="NimbraCustomerMobile"
      incognito
      injectedJavaScript={reportAddress}
      renderLoading={renderLoading}
      renderError={() => <TramexNoNetworkPage style={styles.error} onPress={() => web.current?.reload()} />}
      onRestart={() => {
        recordProgress({ isSignUp: false, isResetPassword: false });
        setStep(undefined);
      }}
      onShouldStartLoadWithRequest={({ url }) => !url || mayLoad(url)}
      // The host is not checked, because the forms may be on any host. All that a page can get by a message is the
      // referral code, which is not a secret.
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  error: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
