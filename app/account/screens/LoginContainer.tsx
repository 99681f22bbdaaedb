import type { RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, BackHandler, StyleSheet } from 'react-native';
import { goOneStepBack, LoginHeader, type Step } from '@/account/components/LoginHeader';
import { openProgrammePage } from '@/account/flows/account';
import {
  continueSignedIn,
  newSignInState,
  readSignInLink,
  readSignInStep,
  showLimitPopup,
} from '@/account/flows/signIn';
import { getLoginWebUri } from '@/account/services';
import { isSameSite } from '@/core/address';
import { logContentItem, logEvent, logScreen } from '@/core/analytics';
import { AUTH_SIGN_DOMAIN } from '@/core/configuration';
import { getDefaultLanguage } from '@/core/language';
import { navGoBack, navReplace, useTopCheck, type Routes } from '@/core/navigation';
import { networkAvailable } from '@/core/outcomes';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { showServerErrorToast } from '@/core/toasts';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { BasePopup } from '@/kit/Popup';
import { getCMSLanguage } from '@/localisation/i18n';
import { onLink, openAddress } from '@/platform/links';
import { WebView, type WebViewHandle } from '@/platform/webView';

// After every change of its address the page tells where it is: it changes pages without loading them.
const reportAddress = `(function () {
  if (window.reportsAddress) return;
  window.reportsAddress = true;
  var tell = function () {
    window.ReactNativeWebView.postMessage(window.location.href);
    window.ReactNativeWebView.postMessage('window.location.href:' + window.location.href);
  };
  ['pushState', 'replaceState'].forEach(function (name) {
    var change = history[name];
    history[name] = function () {
      var result = change.apply(history, arguments);
      tell();
      return result;
    };
  });
  window.addEventListener('popstate', tell);
})();
true;`;

/** Types a value into the page's form, so that the page takes it for the member's own. */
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

/** Members sign in and register on the programme's own page; its redirect brings the code that signs them in here. */
export function LoginContainer({ route }: { route: RouteProp<{ Login: Routes['Login'] }> }) {
  const isLogin = useStore((state) => state.users.isLogin);
  const [page] = useState(makePage);
  // As they were at the opening: a link that leads here once more brings others, or none.
  const [params] = useState(route.params ?? {});
  const [hasMoved, setHasMoved] = useState(false);
  const [step, setStep] = useState<Step>();
  const [isLeaveShown, setIsLeaveShown] = useState(false);
  const [isSigningIn, setIsSigningIn] = useState(false);
  const done = useRef(params.done ?? { isSignUp: false, isResetPassword: false });
  const web = useRef<WebViewHandle>(null);
  const wasLogin = useRef(isLogin);
  const triedCode = useRef<string>(undefined);

  const isOnTop = useTopCheck();
  const startOver = () => navReplace('Login', params);
  const steps = { step, setStep, startOver };

  /** A code is good for one try: after a failed one only a new page can help. */
  const failureAction = async () => {
    setIsSigningIn(false);
    if (isOnTop()) navReplace('Login', { ...params, done: { ...done.current } });
    if (await networkAvailable()) showServerErrorToast();
  };

  const signIn = (code: string) => {
    if (code === triedCode.current) return; // The redirect may come from the page and from the system too.
    triedCode.current = code;
    setIsSigningIn(true);
    dispatch(createAction('users/login')({ code, isNewMember: done.current.isSignUp, failureAction }));
  };

  const followSignIn = useEffectEvent(() =>
    continueSignedIn(done.current, params, { key: route.key, isOnTop: isOnTop() }),
  );
  useEffect(() => {
    if (isLogin && !wasLogin.current) followSignIn();
    wasLogin.current = isLogin;
  }, [isLogin]);

  useEffect(() => {
    if (!step || step < 2) return;
    logScreen(stepScreens[step]);
    web.current?.injectJavaScript(typeInto('step', String(step)));
  }, [step]);

  useEffect(() => {
    if (isLeaveShown) logScreen('sign_up/leave_prompt');
  }, [isLeaveShown]);

  const followLink = useEffectEvent((link: string) => {
    const code = readSignInLink(link, page.state);
    if (code) signIn(code);
  });
  const pressBack = useEffectEvent(() => {
    if (!step || !isOnTop()) return false;
    goOneStepBack(steps);
    return true;
  });
  useEffect(() => {
    const stopLinks = onLink(followLink);
    const back = BackHandler.addEventListener('hardwareBackPress', pressBack);
    return () => {
      stopLinks();
      back.remove();
    };
  }, []);

  /** Whoever is registered already has nothing to lose. */
  const askToLeave = () => (isSigningIn ? navGoBack() : setIsLeaveShown(true));

  const onMessage = (text: string) => {
    if (text.includes('window.location.href:')) {
      setHasMoved(true);
      return;
    }
    if (Object.hasOwn(messages, text)) messages[text]();
  };

  const messages: Record<string, () => void> = {
    loginPasswordInput: () => logScreen('login/password'),
    forgotPasswordClick: () => logScreen('login/forgot_password'),
    loginResetPassword: () => logScreen('login/reset_password'),
    resetPasswordSuccess: () => {
      done.current.isResetPassword = true;
    },
    signUpVerify: () => {
      done.current.isSignUp = true;
      logScreen('sign_up/step_1_verify_mobile');
      setStep(1);
    },
    invalidCode: () =>
      logEvent('registration_flow', { content_type: 'registration_error', item_id: 'registration_invalid_otp' }),
    requestCodeLimitReached: () => {
      logScreen('sign_up/step_1_otp_exceed_limit');
      showLimitPopup(startOver);
    },
    registerBaseInfo: () => {
      done.current.isSignUp = true;
    },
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

  /** Whether the page may go there itself. */
  const mayLoad = (address: string): boolean => {
    const next = readSignInStep(address, page.state);
    if (next.kind === 'signIn') signIn(next.code);
    if (next.kind === 'open') openAddress(address).catch(() => undefined);
    return next.kind === 'load';
  };

  return (
    <Page header={<LoginHeader {...steps} onClose={askToLeave} />}>
      <WebView
        ref={web}
        source={{ uri: page.address }}
        scrollEnabled={hasMoved}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        userAgent="NimbraCustomerMobile"
        incognito
        injectedJavaScript={reportAddress}
        renderError={() => <TramexNoNetworkPage style={styles.error} onPress={() => web.current?.reload()} />}
        onRestart={() => setStep(undefined)}
        onShouldStartLoadWithRequest={({ url }) => !url || mayLoad(url)}
        onMessage={({ nativeEvent }) => isSameSite(nativeEvent.url, AUTH_SIGN_DOMAIN) && onMessage(nativeEvent.data)}
        style={styles.web}
      />
      {isSigningIn && <ActivityIndicator color={theme.secondaryIconColor} style={styles.signingIn} />}
      <BasePopup
        visible={isLeaveShown}
        image={require('@assets/images/register/leave_now.png')}
        title="Leave now?"
        content="leave_now_content"
        firstButtonText="Yes, leave now"
        firstButtonOnPress={() => {
          setIsLeaveShown(false);
          logContentItem('user_click', 'registration_drop');
          navGoBack();
        }}
        secondButtonText="No, I want to continue"
        secondButtonOnPress={() => setIsLeaveShown(false)}
        onRequestClose={() => setIsLeaveShown(false)}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  web: { flex: 1 },
  error: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
  signingIn: { ...StyleSheet.absoluteFill, backgroundColor: theme.thirdBackgroundColor },
});
