import { useEffect, useEffectEvent, useState } from 'react';
import { onAppForeground } from '@/core/appForeground';
import { refreshPushToken, requestPushPermission } from '@/core/push';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { SettingSwitch } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';

const isStillWanted = () => readState().settings.pushNotifications;

/** The switch is on if the member wants push messages and the phone allows them. */
export function NotificationSetting() {
  const t = useText();
  const isOn = useStore((state) => state.settings.pushNotifications);
  const [isAllowed, setIsAllowed] = useState(isOn);

  const refuseMessages = () =>
    dispatch(createAction('users/patchAppInstallation')({ is_willing_to_receive_notifications: false }));

  // The member's choice is kept while the phone blocks push messages. Once the phone allows them again, they arrive
  // without another tap on the switch.
  const check = useEffectEvent(() => {
    if (!isOn) return;
    refreshPushToken({ isStillWanted }).then((isGranted) => {
      setIsAllowed(isGranted);
      if (!isGranted) refuseMessages();
    });
  });
  useEffect(() => {
    check();
    return onAppForeground(check);
  }, []);

  const toggle = async (pushNotifications: boolean) => {
    dispatch(createAction('settings/updateNotifications')({ pushNotifications }));
    if (!pushNotifications) return refuseMessages();
    const isGranted = await requestPushPermission({ isStillWanted });
    if (isGranted !== undefined) setIsAllowed(isGranted);
  };

  return <SettingSwitch text={t('settings_push_notification')} value={isOn && isAllowed} onPress={toggle} />;
}
