import { LocationDialog } from '@/campaigns/components/LocationDialog';
import { navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { useText } from '@/localisation/useText';

/** Asks the member to confirm that they are at the campaign's place, which is a condition for the reward. */
export function CheckLocationConfirmationPopup({ route }: ScreenProps<'CheckLocationConfirmationPopup'>) {
  const { location_name, currentLocation, payload, ...texts } = route.params;
  const t = useText();

  const confirm = () => {
    const { longitude, latitude } = currentLocation.coords;
    dispatch(createAction('campaignDetail/continueCampaignParticipation')({ ...payload, longitude, latitude }));
  };
  const refuse = () => {
    texts.secondButtonOnPress?.();
    navigate('RemindLocationPopup');
  };

  return (
    <LocationDialog
      picture={require('@assets/images/locationConfirmation.png')}
      title={t('location_confirmation_title', { location_name })}
      content={t('location_confirmation_content')}
      buttonText={texts.firstButtonText ?? t('location_confirmation_button_yes')}
      onPress={confirm}
      secondButtonText={texts.secondButtonText ?? t('location_confirmation_button_no')}
      onSecondPress={refuse}
    />
  );
}
