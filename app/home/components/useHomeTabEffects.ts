import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { onAppForeground } from '@/core/appForeground';
import { createAction, dispatch, dispatchAndWait, readState, useStore, type Action } from '@/core/store';
import { openAdWhenIdle, openInvitation } from '@/home/flows/splashAd';
import { onNetworkChange } from '@/platform/network';

export type DragEvents = { onScrollBeginDrag: () => void; onScrollEndDrag: () => void };

const inFlight = new Set<string>();
/**
 * Does not dispatch an action whose effect is still running. That would cancel its request and send it again, so on a
 * slow connection no response would arrive while the member keeps switching tabs.
 */
const dispatchIfIdle = (action: Action) => {
  if (inFlight.has(action.type)) return;
  inFlight.add(action.type);
  dispatchAndWait(action).then(() => inFlight.delete(action.type));
};

/** Requests all data of the home tab that is still missing. */
const fetchMissing = (dispatchAction: (action: Action) => void) => {
  const { campaignList, missionList, users, whatToDoNext } = readState();
  if (users.isLogin && !users.userInfo.id) dispatchAction(createAction('users/fetchUserProfileBundle')());
  if (!campaignList.whatsNewEarnSection.length || !campaignList.whatsNewRedeemSection.length) {
    dispatchAction(createAction('campaignList/homeWhatsNewListRefresh')());
  }
  if (!whatToDoNext.whatToDoNext.length) dispatchAction(createAction('whatToDoNext/getWhatToDoNext')());
  if (!missionList.basicList.length) {
    const forHome = { updateHomeMissionList: true };
    dispatchAction(createAction('missionList/getFeaturedBasicMissionList')(forHome));
    dispatchAction(createAction('missionList/getHabitualMissions')(forHome));
    dispatchAction(createAction('missionList/getGroupMissions')(forHome));
  }
};

const leave = () => {
  dispatch(createAction('splashAd/updateState')({ skipSplashAd: true }));
  // Loads the missions in advance for the mission page, unless the home tab's own request for them is in flight.
  if (!inFlight.has('missionList/getFeaturedBasicMissionList'))
    dispatch(createAction('missionList/getMissionsBundle')());
  dispatch(createAction('missionList/getMissionProgress')());
};

/**
 * Does what happens by itself when the member opens the home tab, stays on it or leaves it: it loads missing data, and
 * opens the advertisement or the invitation to the questionnaire, but never both at once. The scroll views must call
 * the returned handlers, because a drag restarts the wait for the advertisement.
 */
export const useHomeTabEffects = (): DragEvents => {
  const adTimer = useRef<ReturnType<typeof openAdWhenIdle>>(undefined);
  useEffect(() => {
    const timer = openAdWhenIdle();
    adTimer.current = timer;
    const stop = onAppForeground(() => {
      timer.letGo();
      const { splashAd, progressive } = readState();
      if (progressive.showOpenProfilingPopup && splashAd.haveOpenUrl) openInvitation();
      dispatch(createAction('TramexHome/getHomeData')());
    });
    const stopWatching = onNetworkChange((isOnline) => {
      if (!isOnline) return;
      // The requests in flight have failed with the connection. Send them again, even if their effects still run.
      if (readState().startUp.hasAskedForAppData) fetchMissing(dispatch);
      else dispatch(createAction('TramexHome/getHomeData')());
    });
    return () => {
      timer.end();
      stop();
      stopWatching();
    };
  }, []);

  const isInvitedWithoutAd = useStore(
    ({ splashAd, progressive }) =>
      progressive.showOpenProfilingPopup &&
      splashAd.haveCalledSplashAd &&
      !splashAd.skipSplashAd &&
      !splashAd.splashAdDetail.id,
  );
  useEffect(() => {
    if (!isInvitedWithoutAd) return;
    adTimer.current?.end();
    openInvitation();
  }, [isInvitedWithoutAd]);

  useFocusEffect(
    useCallback(() => {
      const { splashAd, progressive } = readState();
      if (progressive.showOpenProfilingPopup && splashAd.haveViewCampaign) openInvitation();
      // The start of the app loads everything, so this is only for later visits. `skipSplashAd` tells them apart: it is
      // set when the member leaves the tab, and it is kept when the tab is mounted again.
      if (splashAd.skipSplashAd) fetchMissing(dispatchIfIdle);
      return leave;
    }, []),
  );

  return useMemo<DragEvents>(
    () => ({ onScrollBeginDrag: () => adTimer.current?.drag(), onScrollEndDrag: () => adTimer.current?.letGo() }),
    [],
  );
};
