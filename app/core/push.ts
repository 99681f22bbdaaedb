import { createAction, type Action } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { openPhoneSettings } from '@/platform/links';
import { askPermission, readPermission } from '@/platform/permissions';
import { isIos } from '@/platform/phone';
import { readPushToken } from '@/platform/push';

type Dispatch = (action: Action) => void;
type OnResult = (isAllowed: boolean) => void;

/** Tells the server where this phone's push messages go. */
export const getAndPostPushToken = async (dispatch: Dispatch, onResult?: OnResult): Promise<void> => {
  const pushToken = await readPushToken().catch(() => '');
  onResult?.(!!pushToken);
  if (!pushToken) return;
  dispatch(createAction('users/updateState')({ pushToken }));
  dispatch(
    createAction('users/patchAppInstallation')({
      push_notification_token: pushToken,
      is_willing_to_receive_notifications: true,
    }),
  );
  dispatch(createAction('settings/updateNotifications')({ pushNotifications: true }));
};

/** Asks nothing. The result is true only once this phone has a token, which is sent again each time. */
export const checkPermission = async (dispatch: Dispatch, onResult?: OnResult): Promise<void> => {
  const state = await readPermission('push').catch(() => undefined);
  if (state === 'granted') await getAndPostPushToken(dispatch, onResult);
  else onResult?.(false);
};

/** A member who leaves for the phone's settings gives no result. */
export const requestPermission = async (
  dispatch: Dispatch,
  withAlert = true,
  onDone?: () => void,
  onResult?: OnResult,
  onOpenSettings?: () => void,
): Promise<void> => {
  // An iPhone's own question is asked once; right after it the app does not ask again.
  const isFirstQuestion = isIos && (await readPermission('push').catch(() => undefined)) === 'denied';
  const state = await askPermission('push').catch(() => undefined);
  const end = (isAllowed: boolean) => {
    onResult?.(isAllowed);
    if (isAllowed) getAndPostPushToken(dispatch);
    onDone?.();
  };
  if (state === 'granted' || !withAlert || isFirstQuestion) {
    end(state === 'granted');
    return;
  }
  const openSettings = () => {
    openPhoneSettings().catch(() => undefined);
    onOpenSettings?.();
  };
  showAlert({
    title: t('campaignDetail.pushPermissionTitle'),
    message: t('campaignDetail.pushPermissionContent'),
    buttons: [
      { text: t('campaignDetail.denied'), onPress: () => end(false) },
      { text: t('campaignDetail.settings'), onPress: openSettings },
    ],
    cancelable: false,
  });
};
