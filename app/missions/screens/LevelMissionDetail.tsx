import { getMissionTimeLabel } from '@/core/dates';
import type { ScreenProps } from '@/core/navigation';
import { useText } from '@/localisation/useText';
import { LearnMore, MissionSheet, RewardBox } from '@/missions/components/MissionSheet';
import { levelMissionType } from '@/missions/records/earningTypes';

/** The details of a level mission, with the reward of its next level. */
export function LevelMissionDetail({ route }: ScreenProps<'LevelMissionDetail'>) {
  const { mission } = route.params;
  const { type, title, end_date, descriptionContent, levelName, points, coupon, linkedCampaignId } = mission;
  const t = useText();
  const appearance = levelMissionType[type ?? ''];
  return (
    <MissionSheet
      appearance={appearance}
      title={title}
      time={end_date ? getMissionTimeLabel(mission) : undefined}
      description={descriptionContent}
      reward={
        <RewardBox title={t('mission.nextLevelReward', { name: levelName ?? '' })} point={points} coupon={coupon} />
      }
    >
      <LearnMore campaignID={linkedCampaignId || appearance?.campaignId} />
    </MissionSheet>
  );
}
