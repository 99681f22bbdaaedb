import { createAction, dispatch } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { openPhoneSettings } from '@/platform/links';
import { getPermission, requestPermission } from '@/platform/permissions';
import { isIos } from '@/platform/phone';
import { getPushToken } from '@/platform/push';

/**
 * `isStillWanted` is called after the phone's answer, because the member may have switched push messages off by then.
 */
type Options = { isStillWanted?: () => boolean };

/** Sends the phone's push token to the server. Returns false if the phone has none. */
const sendToken = async ({ isStillWanted = () => true }: Options): Promise<boolean> => {
  const pushToken = await getPushToken().catch(() => '');
  if (!pushToken || !isStillWanted()) return !!pushToken;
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

/**
 * Sends the push token again if the member has allowed push messages before. Never asks for the permission. Returns
 * whether messages can reach this phone.
 */
export const refreshPushToken = async (options: Options = {}): Promise<boolean> =>
  (await getPermission('push').catch(() => undefined)) === 'granted' && sendToken(options);

/**
 * Asks the member to allow push messages. Returns whether they are allowed, or undefined if the member has gone to the
 * phone's settings.
 */
export const requestPushPermission = async (options: Options = {}): Promise<boolean | undefined> => {
  // iOS asks for the permission only once. If the member refuses it there, the app does not ask again directly after.
  const isFirstRequest = isIos && (await getPermission('push').catch(() => undefined)) === 'denied';
  const state = await requestPermission('push').catch(() => undefined);
  if (state === 'granted') sendToken(options);
  if (state === 'granted' || isFirstRequest) return state === 'granted';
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
