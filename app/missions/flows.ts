import { logContentItem, logScreen } from '@/core/analytics';
import { WEB_DOMAIN } from '@/core/configuration';
import { navigate, navigationReset, push } from '@/core/navigation';
import { createAction, dispatch, dispatchAndWait, readState, type Action } from '@/core/store';
import { delay } from '@/core/time';
import { FilterType } from '@/discovery/records/stores';
import { t } from '@/localisation/i18n';
import {
  CAMPAIGN_LINKED,
  GROUP,
  HABITUAL,
  type AnyMission,
  type GroupMissionRecord,
  type LevelMissionRecord,
  type MissionRecord,
  type MissionRewards,
} from '@/missions/records/missions';
import { MissionTrigger } from '@/missions/records/triggers';
import { openShareSheet } from '@/platform/shareSheet';

/** True while a card's request is in flight. The cards of a screen share it, to send one request at a time. */
export type PressGuard = { current: boolean };

const setPendingMission = (pendingMissionId: number | null) =>
  dispatch(createAction('missionList/updateState')({ pendingMissionId }));

/**
 * Sends one change at a time, and shows a loading indicator in the mission's button until it ends. Further taps
 * are ignored until then, also on other screens and after the page has been opened again.
 */
const sendOneAtATime = async (
  id: number | undefined,
  guard: PressGuard,
  change: (id: number) => Action,
): Promise<void> => {
  if (id === undefined || guard.current || readState().missionList.pendingMissionId !== null) return;
  guard.current = true;
  setPendingMission(id);
  await dispatchAndWait(change(id));
  guard.current = false;
  setPendingMission(null);
};

/** Loads everything on the mission page, which shows a loading indicator meanwhile. */
export const loadMissions = (): void => {
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  dispatch(createAction('missionList/getMissionProgress')());
  dispatch(createAction('missionList/getHabitualMissions')({ haveLoading: true }));
  dispatch(createAction('missionList/getGroupMissions')({ haveLoading: true }));
};

type OnCollected = (rewards?: MissionRewards) => void;

const collect = (mission: AnyMission, guard: PressGuard, successAction: OnCollected): void =>
  void sendOneAtATime(mission.id, guard, (id) =>
    createAction('missionList/collectMission')({ id, mission, successAction }),
  );

export const collectBasicMission = (mission: MissionRecord, guard: PressGuard): void =>
  collect(mission, guard, () => {
    const { point, coupon } = mission;
    logScreen('mission/collect_reward_message');
    push('CustomRewardPopup', {
      title: t('mission.collectTitle'),
      content: t('mission.collectContent'),
      point,
      coupon,
      firstButtonText: t('popup_got_it'),
    });
  });

export const collectLevelMission = (mission: LevelMissionRecord, guard: PressGuard): void =>
  collect(mission, guard, (rewards) => {
    const isLevelUp = !rewards?.reach_max_level;
    logScreen('mission/collect_reward_message');
    logScreen(`mission/level_mission_${isLevelUp ? '' : 'final_'}collect_reward_prompt`);
    push('CustomRewardPopup', {
      title: t(isLevelUp ? 'mission.levelUpTitle' : 'mission.levelMissionCompleteTitle'),
      content: t(isLevelUp ? 'mission.levelUpContent' : 'mission.levelMissionCompleteContent'),
      point: rewards?.points ?? 0,
      coupon: rewards?.coupons ?? 0,
      firstButtonText: t('popup_got_it'),
      isLevelUp,
      fromLevelMission: true,
    });
  });

/** A mission with all levels completed has no details to show. */
export const openLevelMission = (mission: LevelMissionRecord): void => {
  if (mission.completed) return;
  logScreen(`mission/${mission.id}/level_mission_detail_prompt`);
  navigate('LevelMissionDetail', { mission });
};

const popupPauseMs = 100;

const collectGroupMission = (mission: GroupMissionRecord, guard: PressGuard): void =>
  collect(mission, guard, () => {
    const { communityOnly, point, coupon } = mission;
    logScreen(communityOnly ? 'community_target/collect_reward_prompt' : 'mission/collect_reward_message');
    const customRewardPopupProps = {
      title: t(communityOnly ? 'community_target_reward_title' : 'mission.groupMissionRewardTitle'),
      content: t('mission.groupMissionRewardContent'),
      point,
      coupon,
      firstButtonText: t('popup_got_it'),
      fromGroupMission: true,
    };
    const afterAction = async (showRating?: boolean) => {
      await delay(popupPauseMs);
      push('CollectRewards', { customRewardPopupProps, showRating });
    };
    dispatch(createAction('users/fetchNpsStatus')({ afterAction }));
  });

/** Collects the reward of a mission of any category. */
export const collectMission = (mission: AnyMission, guard: PressGuard): void => {
  if (mission.category === HABITUAL) collectLevelMission(mission, guard);
  else if (mission.category === GROUP) collectGroupMission(mission, guard);
  else collectBasicMission(mission, guard);
};

/** Shares a link to the mission page, or to a community's page. */
export const share = (communityOnly = false, communityId: number | string | null = null): void => {
  logContentItem('user_click', 'mission_share');
  const page = communityOnly ? `community/${encodeURIComponent(String(communityId))}` : 'mission';
  const url = `${WEB_DOMAIN}/${page}?fromDeepLink=true`;
  openShareSheet({ title: 'Leafora', message: t('mission.shareLinkMessage'), url });
};

/** Handles the button of a group mission: join, share or collect. */
export const pressGroupMission = (mission: GroupMissionRecord, guard: PressGuard): void => {
  const { groupMissionId, communityOnly, community, buttonStatus } = mission;
  if (buttonStatus.value === 'collect') collectGroupMission(mission, guard);
  else if (buttonStatus.value === 'join') {
    sendOneAtATime(groupMissionId, guard, (id) => createAction('missionList/joinGroupMission')({ id, mission }));
  } else if (buttonStatus.value === 'share' && !guard.current) {
    logContentItem('user_click', communityOnly ? 'community_target_share_button' : 'group_mission_share_button');
    share(communityOnly, community);
  }
};

/** Opens the page where a basic or featured mission can be done. */
export const goToMission = ({ category, linkedCampaignId, trigger }: MissionRecord): void => {
  if (category === CAMPAIGN_LINKED) {
    if (linkedCampaignId) navigate('CampaignDetail', { campaignID: linkedCampaignId });
    return;
  }
  const target = trigger && MissionTrigger[trigger];
  if (!target) return;
  const { page, defaultPage = page, defaultScreen, extraValue } = target;
  if (defaultPage === 'MainNavigator') {
    navigationReset({ routes: [{ name: 'MainNavigator', params: { screen: defaultScreen } }] });
    return;
  }
  if (trigger === 'RECYCLING_TIPS') {
    dispatch(createAction('discover/updateState')({ filterType: FilterType.Recycling }));
  }
  // The member is on the mission page already, so no navigation event completes this mission.
  if (trigger === 'MISSION_LIST') dispatch(createAction('missionList/completeMission')({ trigger }));
  // The cast is safe, because only `LocationFilterResult` has parameters here.
  navigate(defaultPage as 'LocationFilterResult', extraValue);
};

/** "Learn more" on a mission's sheet: opens the mission's campaign if it has one. */
export const openMissionCampaign = (campaignID?: number | null): void => {
  if (campaignID) navigate('CampaignDetail', { campaignID });
};
