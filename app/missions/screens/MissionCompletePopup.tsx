import { logContentItem } from '@/core/analytics';
import { navGoBack, navReplace } from '@/core/navigation';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { useText } from '@/localisation/useText';

/** A mission has just been completed somewhere in the app: its reward waits in the mission list. */
export function MissionCompletePopup() {
  const t = useText();
  const collectLater = () => {
    logContentItem('user_click', 'mission_completed_trigger_collect_later');
    navGoBack();
  };
  return (
    <CelebrationCard
      kind="thanks"
      title={t('mission.completeMissionTitle')}
      text={t('mission.completeMissionContent')}
      button={{ text: t('mission.goToCollect'), onPress: () => navReplace('MissionList') }}
      secondButton={{ text: t('mission.collectLater'), onPress: collectLater }}
    />
  );
}
