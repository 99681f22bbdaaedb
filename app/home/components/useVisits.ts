import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { onReturnToApp } from '@/core/appReturn';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { openInvitation, waitForRest } from '@/home/flows/rest';
import { onNetworkChange } from '@/platform/network';

export type DragEvents = { onScrollBeginDrag: () => void; onScrollEndDrag: () => void };

/** What has not come is asked for again. */
const fetchMissing = () => {
  const { campaignList, missionList, users, whatToDoNext } = readState();
  if (users.isLogin && !users.userInfo.id) dispatch(createAction('users/fetchUserProfileBundle')());
  if (!campaignList.whatsNewEarnSection.length || !campaignList.whatsNewRedeemSection.length) {
    dispatch(createAction('campaignList/homeWhatsNewListRefresh')());
  }
  if (!whatToDoNext.whatToDoNext.length) dispatch(createAction('whatToDoNext/getWhatToDoNext')());
  if (!missionList.basicList.length) {
    const forHome = { updateHomeMissionList: true };
    dispatch(createAction('missionList/getFeaturedBasicMissionList')(forHome));
    dispatch(createAction('missionList/getHabitualMissions')(forHome));
    dispatch(createAction('missionList/getGroupMissions')(forHome));
  }
};

const leave = () => {
  dispatch(createAction('splashAd/updateState')({ skipSplashAd: true }));
  // The mission page opens with what has come by then.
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
      if (readState().startUp.hasAskedForAppData) fetchMissing();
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
      if (splashAd.skipSplashAd) fetchMissing();
      return leave;
    }, []),
  );

  return useMemo<DragEvents>(
    () => ({ onScrollBeginDrag: () => rest.current?.drag(), onScrollEndDrag: () => rest.current?.letGo() }),
    [],
  );
};
