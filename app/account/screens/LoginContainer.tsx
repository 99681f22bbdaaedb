import type { RouteProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { LoginHeader, type Step } from '@/account/components/LoginHeader';
import { SignInPage } from '@/account/components/SignInPage';
import { useSignIn } from '@/account/components/useSignIn';
import { logContentItem, logScreen } from '@/core/analytics';
import { navGoBack, navReplace, type Routes } from '@/core/navigation';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { BasePopup } from '@/kit/Popup';
import { useBackHandler } from '@/kit/useBackHandler';

/** The page on which members sign in or register. During a registration, the header shows the current step. */
export function LoginContainer({ route }: { route: RouteProp<{ Login: Routes['Login'] }> }) {
  // Keeps the parameters with which the page was opened. A link that opens it again would replace or remove them.
  const [params] = useState(route.params ?? {});
  const [step, setStep] = useState<Step>();
  const [isLeaving, setIsLeaving] = useState(false);
  // Each code works only once, so the sign-in page is mounted again after a failed attempt.
  const [tries, setTries] = useState(0);
  const { isSigningIn, signIn, recordProgress } = useSignIn({ key: route.key, params }, () => {
    setTries((count) => count + 1);
    setStep(undefined);
  });

  const startOver = () => navReplace('Login', params);
  const goOneStepBack = () => (step && step > 2 ? setStep((step - 1) as Step) : startOver());
  useBackHandler(goOneStepBack, !!step && !isSigningIn);

  return (
    <Page
      header={
        <LoginHeader
          step={step}
          onBack={goOneStepBack}
          // Asks for confirmation if a registration would be lost. Once the member is signing in, it is complete.
          onClose={step && !isSigningIn ? () => setIsLeaving(true) : undefined}
        />
      }
    >
      <SignInPage
        key={tries}
        step={step}
        setStep={setStep}
        recordProgress={recordProgress}
        signIn={signIn}
        startOver={startOver}
      />
      {isSigningIn && <ActivityIndicator color={theme.secondaryIconColor} style={styles.signingIn} />}
      <LeavePrompt isShown={isLeaving} onClose={() => setIsLeaving(false)} />
    </Page>
  );
}

function LeavePrompt({ isShown, onClose }: { isShown: boolean; onClose: () => void }) {
  useEffect(() => {
    if (isShown) logScreen('sign_up/leave_prompt');
  }, [isShown]);
  const leave = () => {
    onClose();
    logContentItem('user_click', 'registration_drop');
    navGoBack();
  };
  return (
    <BasePopup
      visible={isShown}
      image={require('@assets/images/register/leave_now.png')}
      title="Leave now?"
      content="leave_now_content"
      firstButtonText="Yes, leave now"
      firstButtonOnPress={leave}
      secondButtonText="No, I want to continue"
      secondButtonOnPress={onClose}
      onRequestClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  signingIn: { ...StyleSheet.absoluteFill, backgroundColor: theme.thirdBackgroundColor },
});
