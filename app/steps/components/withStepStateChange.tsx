import { useEffect, useRef, useState, type ComponentType } from 'react';
import { shallowEqual } from 'react-redux';
import { useIsOnTop } from '@/core/navigation';
import { createAction, dispatch, useStore, type RootState } from '@/core/store';
import { onReturnToApp } from '@/core/appReturn';
import { recheckAuth, requestSteps } from '@/steps/flows/health';

const readStepState = ({ users: { userInfo }, stepCampaignModel }: RootState) => ({
  trackingActivity: userInfo.trackingActivity,
  loginDate: userInfo.loginDate,
  isAuthorized: stepCampaignModel.isAuthorized,
  authChecked: stepCampaignModel.authChecked,
  iOSHealthRequested: stepCampaignModel.iOSHealthRequested,
  androidHealthRequested: stepCampaignModel.androidHealthRequested,
});

export type StepState = ReturnType<typeof readStepState>;

/** The member counts steps, and the phone has not refused them as far as is known. */
export const isCountingSteps = ({ trackingActivity, authChecked, isAuthorized }: StepState): boolean =>
  !!trackingActivity && (!authChecked || isAuthorized);

/**
 * Sends the week's steps in whenever the component's screen comes to the top or the member comes back to it, and tells
 * it how the counting stands.
 */
export const withStepStateChange = <P extends object>(Shown: ComponentType<P & StepState>) =>
  function StepScreen(props: P) {
    return <Shown {...props} {...useStepState()} />;
  };

function useStepState(): StepState {
  const state = useStore(readStepState, shallowEqual);
  const { trackingActivity, loginDate, isAuthorized } = state;
  const isOnTop = useIsOnTop();
  const isCounting = isCountingSteps(state);

  // Counting may have been switched on with another phone: then this one is to be asked too.
  useEffect(() => {
    if (isCounting) dispatch(createAction('stepCampaignModel/updateState')({ androidHealthRequested: true }));
  }, [isCounting]);

  // Whoever comes back to the app has walked meanwhile, and a new week may have begun.
  const [returns, setReturns] = useState(0);
  useEffect(() => onReturnToApp(() => setReturns((count) => count + 1)), []);

  /** A phone that keeps failing is asked twice, and then not before the member comes back. */
  const triesLeft = useRef(0);
  /** One that gives no steps is asked once: the server, which may not have heard of it, goes on saying that they count. */
  const hasRefused = useRef(false);
  useEffect(() => {
    triesLeft.current = 2;
    hasRefused.current = false;
  }, [isOnTop, returns]);

  useEffect(() => {
    if (!isOnTop || !trackingActivity || !loginDate) return;
    if (hasRefused.current && !isAuthorized) return;
    recheckAuth().then((isGiven) => {
      hasRefused.current = isGiven === false;
    });
    if (!isAuthorized || !triesLeft.current) return;
    triesLeft.current -= 1;
    requestSteps(loginDate).then((isRead) => {
      if (isRead) triesLeft.current = 2;
    });
  }, [isOnTop, returns, trackingActivity, loginDate, isAuthorized]);

  return state;
}
