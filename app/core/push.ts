import { createAction, dispatch } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { openPhoneSettings } from '@/platform/links';
import { askPermission, readPermission } from '@/platform/permissions';
import { isIos } from '@/platform/phone';
import { readPushToken } from '@/platform/push';

/** The phone's answers take a moment, in which the member may have switched their messages off. */
type Options = { isStillWished?: () => boolean };

/** Tells the server where this phone's push messages go; false where the phone has no such place. */
const sendToken = async ({ isStillWished = () => true }: Options): Promise<boolean> => {
  const pushToken = await readPushToken().catch(() => '');
  if (!pushToken || !isStillWished()) return !!pushToken;
  dispatch(createAction('users/updateState')({ pushToken }));
  dispatch(
    createAction('users/patchAppInstallation')({
      push_notification_token: pushToken,
      is_willing_to_receive_notifications: true,
    }),
  );
  dispatch(createAction('settings/updateNotifications')({ pushNotifications: true }));
  return true;
};

/** Whether push messages reach this phone. Asks the member nothing, and sends the token again each time. */
export const renewPush = async (options: Options = {}): Promise<boolean> =>
  (await readPermission('push').catch(() => undefined)) === 'granted' && sendToken(options);

/** Asks the member for push messages. Nothing comes back from one who leaves for the phone's settings. */
export const askForPush = async (options: Options = {}): Promise<boolean | undefined> => {
  // An iPhone's own question is asked once; right after it the app does not ask again.
  const isFirstQuestion = isIos && (await readPermission('push').catch(() => undefined)) === 'denied';
  const state = await askPermission('push').catch(() => undefined);
  if (state === 'granted') sendToken(options);
  if (state === 'granted' || isFirstQuestion) return state === 'granted';
  return new Promise((resolve) => {
    const openSettings = () => {
      openPhoneSettings().catch(() => undefined);
      resolve(undefined);
    };
    showAlert({
      title: t('campaignDetail.pushPermissionTitle'),
      message: t('campaignDetail.pushPermissionContent'),
      buttons: [
        { text: t('campaignDetail.denied'), style: 'cancel', onPress: () => resolve(false) },
        { text: t('campaignDetail.settings'), onPress: openSettings },
      ],
      cancelable: false,
    });
  });
};
