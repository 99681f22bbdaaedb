import { useEffect } from 'react';
import { logScreen } from '@/core/analytics';
import { navReplace } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { useText } from '@/localisation/useText';

/** Shows a red dot on the profile tab, as a reminder of the questionnaire. */
const showDot = () => dispatch(createAction('progressive/updateProgressiveData')({ show_dot: true }));

/** Invites a new member to the questionnaire after the registration. */
export function RegisterPopup() {
  const t = useText();
  useEffect(() => {
    logScreen('sign_up/register_success_prompt');
    showDot();
  }, []);
  const showDotAndOpen = (open: () => void) => () => {
    showDot();
    open();
  };
  return (
    <CelebrationCard
      kind="thanks"
      title={t('Congrats! Registration Completed!')}
      text={t('Welcome to the Leafora community')}
      button={{
        text: t('take me there!'),
        onPress: showDotAndOpen(() => navReplace('Profilling', { fromRegister: true })),
      }}
      secondButton={{ text: t('Maybe later'), onPress: showDotAndOpen(() => navReplace('SignUpCongrats')) }}
    />
  );
}
