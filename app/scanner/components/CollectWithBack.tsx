import { useEffect } from 'react';
import { CollectCommon } from '@/campaigns/components/CollectCommon';
import { logScreen } from '@/core/analytics';
import { useStore } from '@/core/store';
import { leaveReward } from '@/scanner/flows/photoPreview';

/** What the photo has earned; with its button the photo's screen goes too. */
export function CollectWithBack({ show }: { show: boolean }) {
  const rewards = useStore((state) => state.campaignDetail.rewards);
  const transaction = useStore((state) => state.campaignDetail.transaction);
  const firstRewards = useStore((state) => state.campaignDetail.firstRewards);
  const bonusRewards = useStore((state) => !!state.extraRewardsCampaign.bonusCampaign);
  useEffect(() => {
    if (transaction?.type === 'APPROVED') logScreen('camera/auto_approve_congrats_prompt');
  }, [transaction]);
  if (!show) return null;
  return <CollectCommon {...{ rewards, transaction, firstRewards, bonusRewards }} firstButtonAction={leaveReward} />;
}
