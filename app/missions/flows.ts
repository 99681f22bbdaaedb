import { logContentItem, logScreen } from '@/core/analytics';
import { WEB_DOMAIN } from '@/core/configuration';
import { navigate, navigationReset, push } from '@/core/navigation';
import { createAction, dispatch, finished, readState, type Action } from '@/core/store';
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

/** Set while a card's request is under way. The cards of a screen share it: they ask for one thing at a time. */
export type PressGuard = { current: boolean };

const showAsked = (askedMission: number | null) => dispatch(createAction('missionList/updateState')({ askedMission }));

/**
 * Keeps the guard until the change has ended, and the mission's button shows it. A press meanwhile does nothing, also on
 * another screen, or on the same one opened anew.
 */
const once = async (id: number | undefined, guard: PressGuard, change: (id: number) => Action): Promise<void> => {
  if (id === undefined || guard.current || readState().missionList.askedMission !== null) return;
  guard.current = true;
  showAsked(id);
  await finished(change(id));
  guard.current = false;
  showAsked(null);
};

/** Everything that the mission page shows, which is covered meanwhile. */
export const loadMissions = (): void => {
  dispatch(createAction('missionList/getFeaturedBasicMissionList')());
  dispatch(createAction('missionList/getMissionProgress')());
  dispatch(createAction('missionList/getHabitualMissions')({ haveLoading: true }));
  dispatch(createAction('missionList/getGroupMissions')({ haveLoading: true }));
};

type OnCollected = (rewards?: MissionRewards) => void;

const collect = (mission: AnyMission, guard: PressGuard, successAction: OnCollected): void =>
  void once(mission.id, guard, (id) => createAction('missionList/collectMission')({ id, mission, successAction }));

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

/** A finished mission has no more to tell. */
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

/** For a card that takes missions of every kind. */
export const collectMission = (mission: AnyMission, guard: PressGuard): void => {
  if (mission.category === HABITUAL) collectLevelMission(mission, guard);
  else if (mission.category === GROUP) collectGroupMission(mission, guard);
  else collectBasicMission(mission, guard);
};

/** Invites others to the mission page, or to the page of a community. */
export const share = (communityOnly = false, communityId: number | string | null = null): void => {
  logContentItem('user_click', 'mission_share');
  const page = communityOnly ? `community/${encodeURIComponent(String(communityId))}` : 'mission';
  const url = `${WEB_DOMAIN}/${page}?fromDeepLink=true`;
  openShareSheet({ title: 'Leafora', message: t('mission.shareLinkMessage'), url });
};

/** What the button of a group mission does: join, share or collect. */
export const pressGroupMission = (mission: GroupMissionRecord, guard: PressGuard): void => {
  const { groupMissionId, communityOnly, community, buttonStatus } = mission;
  if (buttonStatus.value === 'collect') collectGroupMission(mission, guard);
  else if (buttonStatus.value === 'join') {
    once(groupMissionId, guard, (id) => createAction('missionList/joinGroupMission')({ id, mission }));
  } else if (buttonStatus.value === 'share' && !guard.current) {
    logContentItem('user_click', communityOnly ? 'community_target_share_button' : 'group_mission_share_button');
    share(communityOnly, community);
  }
};

/** Leads to where a basic or featured mission is done. */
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
  // The member is on that page already: its arrival was not heard.
  if (trigger === 'MISSION_LIST') dispatch(createAction('missionList/completeMission')({ trigger }));
  // Of these pages only the map search takes parameters.
  navigate(defaultPage as 'LocationFilterResult', extraValue);
};

/** "Learn more" on a mission's sheet: the campaign behind it, when there is one. */
export const openMissionCampaign = (campaignID?: number | null): void => {
  if (campaignID) navigate('CampaignDetail', { campaignID });
};
