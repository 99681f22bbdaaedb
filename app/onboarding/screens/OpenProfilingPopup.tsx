import { useEffect } from 'react';
import { logScreen } from '@/core/analytics';
import { navGoBack, navReplace, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { Dialog } from '@/kit/Dialog';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

const update = createAction('progressive/updateProgressiveData');

/** Invites the member to the questionnaire, once for each of its two parts. */
export function OpenProfilingPopup({ route }: ScreenProps<'OpenProfilingPopup'>) {
  const t = useText();
  const { isPartTwo = false } = route.params ?? {};
  useEffect(() => {
    logScreen('progressive_profiling/prompt');
    dispatch(createAction('progressive/updateState')({ showOpenProfilingPopup: false }));
    dispatch(update({ [isPartTwo ? 'part2_popup' : 'part1_popup']: true, show_dot: true }));
  }, [isPartTwo]);

  const accept = () => {
    dispatch(update({ fromProfiling: true }));
    navReplace('Profilling', { isPartTwo });
  };
  return (
    <Dialog
      veil={theme.greyVeil}
      picture={require('@assets/images/progressive/invitation.png')}
      title={t("progressive.We'd like to understand more")}
      text={t('progressive.Would you have time to let us know more?')}
      button={{ text: t('progressive.Yes, take me there!'), onPress: accept }}
      secondButton={{ text: t('progressive.Maybe later'), onPress: navGoBack }}
    />
  );
}
