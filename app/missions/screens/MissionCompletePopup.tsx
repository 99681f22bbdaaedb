import { logContentItem } from '@/core/analytics';
import { navGoBack, navReplace } from '@/core/navigation';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { useText } from '@/localisation/useText';

/** Tells the member that a mission has just been completed. Its reward can be collected on the mission page. */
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
