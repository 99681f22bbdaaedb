import { LocationDialog } from '@/campaigns/components/LocationDialog';
import { useText } from '@/localisation/useText';

/** Tells the member that they must be at the campaign's place to take part. */
export function RemindLocationConfirmPopup() {
  const t = useText();
  return (
    <LocationDialog
      picture={require('@assets/images/remindLocation.png')}
      title={t('remind_location_title')}
      content={t('remind_location_content')}
      buttonText={t('remind_location_button_later')}
    />
  );
}
