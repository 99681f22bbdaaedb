import { useEffect } from 'react';
import { navigate } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { SettingSwitch } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';
import { onReturnToApp, recheckAuth, startTracking, stopTracking } from '@/steps/flows/health';

/** The switch that turns step counting on and off. */
export function StepSetting() {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const isOn = useStore(
    ({ users, stepCampaignModel }) => !!users.userInfo.trackingActivity && stepCampaignModel.isAuthorized,
  );

  // Checks again when the member's profile has loaded, because only that tells whether counting is on.
  const isRecordLoaded = useStore((state) => !!state.users.userInfo.id);
  useEffect(() => {
    recheckAuth();
    return onReturnToApp(recheckAuth);
  }, [isRecordLoaded]);

  const toggle = (isWanted: boolean) => {
    if (!isLogin) return navigate('Login');
    if (!isWanted) return stopTracking();
    // The choice is saved first, because the member may have to leave for the app store to install the health service.
    dispatch(createAction('users/updateUserInfo')({ params: { has_agreed_track_step_count_activity: true } }));
    startTracking();
  };
  return <SettingSwitch text={t('stepCampaign.Track My Step Activity')} value={isOn} onPress={toggle} />;
}
