import { navGoBack } from '@/core/navigation';
import { Dialog } from '@/kit/Dialog';
import { useText } from '@/localisation/useText';

/** Shown if a member wants to collect the reward of a shared milestone but has not recycled a bottle yet. */
export function RemindRecyclingPopup() {
  const t = useText();
  return (
    <Dialog
      picture={require('@assets/images/brisel/recycleOne.png')}
      title={t('brisel.remind_recycling_title')}
      text={t('brisel.remind_recycling_content')}
      button={{ text: t('brisel.unbound_button'), onPress: navGoBack }}
    />
  );
}
