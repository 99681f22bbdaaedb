import { navigate } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { currentAppState } from '@/platform/appState';

const tickMs = 100;
const defaultDelaySeconds = 10;

/** Opens the splash advertisement after the home tab has not been scrolled for the advertisement's `loadingDelay`. */
export const openAdWhenIdle = () => {
  let ticks = 0;
  let isDragged = false;
  const tick = () => {
    const { splashAd, rewardCode } = readState();
    if (isDragged || currentAppState() !== 'active' || rewardCode.checkingRegistrationCodeCoupon) return;
    const { id, loadingDelay } = splashAd.splashAdDetail;
    if (ticks <= ((loadingDelay ?? defaultDelaySeconds) * 1000) / tickMs) {
      ticks += 1;
      return;
    }
    clearInterval(timer);
    if (splashAd.skipSplashAd || !id) return;
    navigate('SplashAdPopup');
    dispatch(createAction('splashAd/viewSplashAd')());
  };
  const timer = setInterval(tick, tickMs);
  const setDragged = (next: boolean) => () => {
    isDragged = next;
    ticks = 0;
  };
  return {
    drag: setDragged(true),
    letGo: setDragged(false),
    end: () => clearInterval(timer),
  };
};

/** Invites the member to answer the questionnaire. */
export const openInvitation = (): void =>
  navigate('OpenProfilingPopup', { isPartTwo: readState().progressive.isPartTwo });
