import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { onReturnToApp } from '@/core/appReturn';
import { createAction, dispatch, finished, readState, useStore, type Action } from '@/core/store';
import { openInvitation, waitForRest } from '@/home/flows/rest';
import { onNetworkChange } from '@/platform/network';

export type DragEvents = { onScrollBeginDrag: () => void; onScrollEndDrag: () => void };

const underWay = new Set<string>();
/** Begun anew with each visit, a slow answer would never come. */
const askOnce = (action: Action) => {
  if (underWay.has(action.type)) return;
  underWay.add(action.type);
  finished(action).then(() => underWay.delete(action.type));
};

/** What has not come is asked for again. */
const fetchMissing = (ask: (action: Action) => void) => {
  const { campaignList, missionList, users, whatToDoNext } = readState();
  if (users.isLogin && !users.userInfo.id) ask(createAction('users/fetchUserProfileBundle')());
  if (!campaignList.whatsNewEarnSection.length || !campaignList.whatsNewRedeemSection.length) {
    ask(createAction('campaignList/homeWhatsNewListRefresh')());
  }
  if (!whatToDoNext.whatToDoNext.length) ask(createAction('whatToDoNext/getWhatToDoNext')());
  if (!missionList.basicList.length) {
    const forHome = { updateHomeMissionList: true };
    ask(createAction('missionList/getFeaturedBasicMissionList')(forHome));
    ask(createAction('missionList/getHabitualMissions')(forHome));
    ask(createAction('missionList/getGroupMissions')(forHome));
  }
};

const leave = () => {
  dispatch(createAction('splashAd/updateState')({ skipSplashAd: true }));
  // The mission page opens with what has come by then. What was asked for here is for that page too.
  if (!underWay.has('missionList/getFeaturedBasicMissionList'))
    dispatch(createAction('missionList/getMissionsBundle')());
  dispatch(createAction('missionList/getMissionProgress')());
};

/**
 * What the home tab does by itself while the member stays, leaves and comes back. Advertisement and invitation never
 * lie over each other. Gives what is to be told of each drag.
 */
export const useVisits = (): DragEvents => {
  const rest = useRef<ReturnType<typeof waitForRest>>(undefined);
  useEffect(() => {
    const waiting = waitForRest();
    rest.current = waiting;
    const stop = onReturnToApp(() => {
      waiting.letGo();
      const { splashAd, progressive } = readState();
      if (progressive.showOpenProfilingPopup && splashAd.haveOpenUrl) openInvitation();
      dispatch(createAction('TramexHome/getHomeData')());
    });
    const stopWatching = onNetworkChange((isOnline) => {
      if (!isOnline) return;
      // What was on its way has gone down with the connection.
      if (readState().startUp.hasAskedForAppData) fetchMissing(dispatch);
      else dispatch(createAction('TramexHome/getHomeData')());
    });
    return () => {
      waiting.end();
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
    rest.current?.end();
    openInvitation();
  }, [isInvitedWithoutAd]);

  useFocusEffect(
    useCallback(() => {
      const { splashAd, progressive } = readState();
      if (progressive.showOpenProfilingPopup && splashAd.haveViewCampaign) openInvitation();
      // The start brings everything by itself. Whoever has been elsewhere since may find the tab made anew.
      if (splashAd.skipSplashAd) fetchMissing(askOnce);
      return leave;
    }, []),
  );

  return useMemo<DragEvents>(
    () => ({ onScrollBeginDrag: () => rest.current?.drag(), onScrollEndDrag: () => rest.current?.letGo() }),
    [],
  );
};
