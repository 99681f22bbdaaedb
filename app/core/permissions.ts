import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { openPhoneSettings } from '@/platform/links';
import { isIos } from '@/platform/phone';

const alerts: Record<'location' | 'camera', [title: TextKey, content: TextKey]> = {
  location: [
    'campaignDetail.locationPermissionTitle',
    isIos ? 'campaignDetail.iOSDeviceLocationContent' : 'campaignDetail.androidDeviceLocationContent',
  ],
  camera: [
    'campaignDetail.cameraPermissionTitle',
    isIos ? 'campaignDetail.iOSDeviceCameraContent' : 'campaignDetail.androidDeviceCameraContent',
  ],
};

/**
 * Asks the member to change a permission in the phone's settings, for example after they have refused it for good.
 * Opens the settings if they agree, and returns whether they do.
 */
export const offerPhoneSettings = async (permission: keyof typeof alerts): Promise<boolean> => {
  const [title, content] = alerts[permission];
  const isWanted = await new Promise<boolean>((resolve) =>
    showAlert({
      title: t(title),
      message: t(content),
      buttons: [
        { text: t('campaignDetail.cancel'), style: 'cancel', onPress: () => resolve(false) },
        { text: t('campaignDetail.settings'), onPress: () => resolve(true) },
      ],
      cancelable: false,
    }),
  );
  if (isWanted) openPhoneSettings().catch(() => undefined);
  return isWanted;
};
