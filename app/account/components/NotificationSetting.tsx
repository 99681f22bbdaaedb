import { useEffect, useEffectEvent, useState } from 'react';
import { SettingSwitch } from '@/account/components/SettingRows';
import { checkPermission, requestPermission } from '@/core/push';
import { createAction, readState, useDispatch, useStore, type Action } from '@/core/store';
import { useText } from '@/localisation/useText';
import { currentAppState, onAppStateChange } from '@/platform/appState';

/** On while the member wishes push messages and the phone lets them through. */
export function NotificationSetting() {
  const t = useText();
  const dispatch = useDispatch();
  const isWished = useStore((state) => state.settings.pushNotifications);
  const [isAllowed, setIsAllowed] = useState(isWished);

  // The phone's answer takes a moment; the member may have switched off by then.
  const dispatchIfWished = (action: Action) => {
    if (readState().settings.pushNotifications) dispatch(action);
  };
  const refuseMessages = () =>
    dispatch(createAction('users/patchAppInstallation')({ is_willing_to_receive_notifications: false }));

  // The wish outlives a refusal: once the phone allows messages again, they come without another tap here.
  const check = useEffectEvent(() => {
    if (!isWished) return;
    checkPermission(dispatchIfWished, (isGranted) => {
      setIsAllowed(isGranted);
      if (!isGranted) refuseMessages();
    });
  });
  useEffect(() => {
    check();
    let previous = currentAppState();
    return onAppStateChange((next) => {
      if (next === 'active' && previous !== 'active') check();
      previous = next;
    });
  }, []);

  const toggle = (pushNotifications: boolean) => {
    dispatch(createAction('settings/updateNotifications')({ pushNotifications }));
    if (pushNotifications) requestPermission(dispatchIfWished, true, undefined, setIsAllowed);
    else refuseMessages();
  };

  return <SettingSwitch text={t('settings_push_notification')} value={isWished && isAllowed} onPress={toggle} />;
}
