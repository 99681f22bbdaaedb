import { useEffect, useRef, useState, type ComponentType } from 'react';
import { shallowEqual } from 'react-redux';
import { useIsScreenFocused } from '@/core/navigation';
import { createAction, dispatch, useStore, type RootState } from '@/core/store';
import { onReturnToApp, recheckAuth, requestSteps } from '@/steps/flows/health';

const readStepState = ({ users: { userInfo }, stepCampaignModel }: RootState) => ({
  trackingActivity: userInfo.trackingActivity,
  loginDate: userInfo.loginDate,
  isAuthorized: stepCampaignModel.isAuthorized,
  authChecked: stepCampaignModel.authChecked,
  iOSHealthRequested: stepCampaignModel.iOSHealthRequested,
  androidHealthRequested: stepCampaignModel.androidHealthRequested,
});

export type StepState = ReturnType<typeof readStepState>;

/** Step counting is on, and as far as the app knows, the phone allows access to the steps. */
export const isCountingSteps = ({ trackingActivity, authChecked, isAuthorized }: StepState): boolean =>
  !!trackingActivity && (!authChecked || isAuthorized);

/**
 * Passes the state of step counting to the component. Also uploads the week's steps when the component's screen comes
 * to the top, and when the member returns to the app.
 */
export const withStepStateChange = <P extends object>(Component: ComponentType<P & StepState>) =>
  function StepScreen(props: P) {
    return <Component {...props} {...useStepState()} />;
  };

function useStepState(): StepState {
  const state = useStore(readStepState, shallowEqual);
  const { trackingActivity, loginDate, isAuthorized } = state;
  const isOnTop = useIsScreenFocused();
  const isCounting = isCountingSteps(state);

  // Counting may have been switched on with another phone. On Android the flag lets the app ask this phone for access,
  // too.
  useEffect(() => {
    if (isCounting) dispatch(createAction('stepCampaignModel/updateState')({ androidHealthRequested: true }));
  }, [isCounting]);

  // When the member returns to the app, there may be new steps, or a new week may have begun.
  const [returns, setReturns] = useState(0);
  useEffect(() => onReturnToApp(() => setReturns((count) => count + 1)), []);

  /** If the steps cannot be read, there is one more try. After that the app waits until the member returns. */
  const triesLeft = useRef(0);
  /**
   * The phone has denied access. If the server has not received that, it keeps reporting that counting is on, and
   * without this flag the app would check again each time.
   */
  const hasRefused = useRef(false);
  useEffect(() => {
    triesLeft.current = 2;
    hasRefused.current = false;
  }, [isOnTop, returns]);

  useEffect(() => {
    if (!isOnTop || !trackingActivity || !loginDate) return;
    if (hasRefused.current && !isAuthorized) return;
    recheckAuth().then((isGranted) => {
      hasRefused.current = isGranted === false;
    });
    if (!isAuthorized || !triesLeft.current) return;
    triesLeft.current -= 1;
    requestSteps(loginDate).then((isRead) => {
      if (isRead) triesLeft.current = 2;
    });
  }, [isOnTop, returns, trackingActivity, loginDate, isAuthorized]);

  return state;
}
