import { useEffect } from 'react';
import { logScreen } from '@/core/analytics';
import { navGoBack, navigate, type ScreenProps } from '@/core/navigation';
import { enLocaleNumberFormatter, numberWithCommas } from '@/core/numbers';
import { CustomRewardPopup } from '@/kit/CustomRewardPopup';
import { useText } from '@/localisation/useText';

const ratingPauseMs = 300;

/** The rewards for the month's rides, or a reward popup with the caller's own props. */
export function CollectRewards({ route: { params } }: ScreenProps<'CollectRewards'>) {
  const { afcTotalPoints = 0, afcTotalCarbonSave = 0, showRating = false, customRewardPopupProps } = params ?? {};
  const t = useText();
  useEffect(() => logScreen('tramex_ride/collect_reward_message'), []);

  const rides = {
    title: t('mission.collectTitle'),
    content: t('mission.collectContent'),
    point: enLocaleNumberFormatter(afcTotalPoints),
    // A string, because the popup leaves out the number 0.
    carbon: numberWithCommas(afcTotalCarbonSave),
    firstButtonText: t('rideCampaign.Collect'),
  };
  const firstButtonAction = () => {
    navGoBack();
    if (showRating) setTimeout(() => navigate('AppRatingPrompt'), ratingPauseMs);
  };
  return <CustomRewardPopup route={{ params: { ...(customRewardPopupProps ?? rides), firstButtonAction } }} />;
}
