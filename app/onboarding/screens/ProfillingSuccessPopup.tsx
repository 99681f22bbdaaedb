import { useEffect } from 'react';
import { logScreen } from '@/core/analytics';
import { backToTop, navGoBack, navReplace, type ScreenProps } from '@/core/navigation';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { useText } from '@/localisation/useText';
import { rateInStore } from '@/onboarding/flows';

/** Thanks the member for the questionnaire or for a rating. After a high rating, it also offers a store review. */
export function ProfillingSuccessPopup({ route }: ScreenProps<'ProfillingSuccessPopup'>) {
  const t = useText();
  const { fromRegister = false, fromAppRating = false, leaveReview = false } = route.params ?? {};
  const canReview = fromAppRating && leaveReview;
  const screen = canReview ? 'app_rating/rating_prompt' : 'app_rating/thank_you_prompt';
  useEffect(() => {
    logScreen(fromAppRating ? screen : 'progressive_profiling/success_prompt');
  }, [fromAppRating, screen]);

  const leave = () => {
    if (fromAppRating) backToTop();
    else if (fromRegister) navReplace('SignUpCongrats');
    else navGoBack();
  };
  const close = { text: t('progressive.Close'), onPress: leave };

  if (canReview) {
    return (
      <CelebrationCard
        kind="thanks"
        title={t('rating.inviteRatingTitle')}
        text={t('rating.inviteRatingMsg')}
        button={{ text: t('rating.leave'), onPress: rateInStore }}
        secondButton={close}
      />
    );
  }
  const [title, text] = fromAppRating
    ? [t('progressive.thankYouTitle'), t('progressive.thankYouMsg')]
    : [
        t('progressive.Thanks for your feedback'),
        t('progressive.Your feedback will help us improve our product and provide great more experience!'),
      ];
  return <CelebrationCard kind="thanks" title={title} text={text} button={close} />;
}
