import { NavigationContext } from '@react-navigation/native';
import { useEffect } from 'react';
import { CollectCommon } from '@/campaigns/components/CollectCommon';
import { logScreen } from '@/core/analytics';
import { useStore } from '@/core/store';
import { leaveReward } from '@/scanner/flows/photoPreview';

/** Shows the rewards of a submitted photo. The button also closes the photo's page, even if another page covers it. */
export function CollectWithBack({ show }: { show: boolean }) {
  const rewards = useStore((state) => state.campaignDetail.rewards);
  const transaction = useStore((state) => state.campaignDetail.transaction);
  const firstRewards = useStore((state) => state.campaignDetail.firstRewards);
  const bonusRewards = useStore((state) => !!state.extraRewardsCampaign.bonusCampaign);
  const isSent = useStore((state) => !!state.photoTakingPreview.sentPhoto);
  useEffect(() => {
    if (transaction?.type === 'APPROVED') logScreen('camera/auto_approve_congrats_prompt');
  }, [transaction]);
  if (!show || !isSent) return null;
  return (
    // The popup shows above all screens. Without a navigation context it can be pressed whichever screen is on top.
    <NavigationContext.Provider value={undefined}>
      <CollectCommon
        rewards={rewards}
        transaction={transaction}
        firstRewards={firstRewards}
        bonusRewards={bonusRewards}
        firstButtonAction={leaveReward}
      />
    </NavigationContext.Provider>
  );
}
