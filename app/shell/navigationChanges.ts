import type { NavigationState, PartialState } from '@react-navigation/native';
import { logScreen } from '@/core/analytics';
import { BRISEL_CAMPAIGN } from '@/core/configuration';
import { navigate, navReplace } from '@/core/navigation';
import { createAction, dispatch, type Action } from '@/core/store';
import { MissionTrigger, type TriggerName } from '@/missions/records/triggers';

type State = NavigationState | PartialState<NavigationState> | undefined;
type Route = { name: string; params?: Record<string, unknown>; state?: State };

/** The route that the member sees, also inside a nested navigator. */
const getActiveRoute = (state: State): Route | undefined => {
  const route = state?.routes[state.index ?? state.routes.length - 1] as Route | undefined;
  return route?.state ? getActiveRoute(route.state) : route;
};
export const getActiveRouteName = (state: State): string | undefined => getActiveRoute(state)?.name;
export const getActiveRouteParams = (state: State) => getActiveRoute(state)?.params;

const screenAnalytics: Record<string, string> = {
  TramexHomeContainer: 'landing/home',
  MapContainer: 'landing/discover',
  OfferPage: 'landing/rewards',
  ProfileContainer: 'landing/profile',
  MyAccountListPage: 'my_account',
  AppLanguageSetting: 'settings/language',
  AboutListPage: 'about',
  UpdatePersonalDetails: 'my_account/update_personal_details',
  ChangePassword: 'my_account/change_password',
  DirectMarketing: 'my_account/direct_marketing',
  MyAchievements: 'my_achievements',
  MyLFPoints: 'profile/my_lf_points',
  Login: 'login',
  EarningCampaignContainer: 'campaign/listing',
  TramexRides: 'tramex_ride/progress_page',
  StepProgress: 'steps/progress_page',
  MissionList: 'mission/listing',
  MissionCompletePopup: 'mission/triggered/completed_prompt',
  DiscoverBrandList: 'brand/listing',
  SignUpCongrats: 'onboarding/congrats',
  WhatToDoNextSettingsPage: 'home/manage_bubbles',
  ReferralPage: 'friends_referral/detail_page',
  BriselLFPointsPopup: 'brisel/my_lf_points',
  RemindRecyclingPopup: 'brisel/relay_challenge_invalid_collection_min_requirement',
  BindPopup: 'brisel/relay_challenge_invalid_collection_bind_brisel',
  AppRatingPrompt: 'app_rating/bottom_sheet',
};

const points = createAction('users/fetchPointAccount');
const carbon = createAction('users/fetchCarbonAccount');
const pointStatus = createAction('users/fetchPointStatus');
const sponsorPoints = createAction('users/fetchKolvPlusPointAccount');
const details = createAction('users/fetchUserInfo');

/** The account data that each screen shows. It is fetched when the member opens the screen. */
const accountsOnArrival: Record<string, (() => Action)[]> = {
  TramexHomeContainer: [points, carbon],
  OfferPage: [points],
  ProfileContainer: [points],
  MyLFPoints: [points, pointStatus],
  MyAchievements: [carbon],
  BuyCouponModal: [points],
  MyResouceModal: [points],
  BriselCampaignDetail: [sponsorPoints, details],
};

const triggerOf = (page: string) =>
  (Object.keys(MissionTrigger) as TriggerName[]).find((name) => MissionTrigger[name].page === page);

const completeTrigger = (trigger: TriggerName) => {
  dispatch(sponsorPoints());
  const afterAction = () => {
    if (!MissionTrigger[trigger].hidePopup) navigate('MissionCompletePopup');
  };
  dispatch(createAction('missionList/completeMission')({ trigger, afterAction }));
};

const isSponsorCampaign = (route: Route): boolean =>
  route.name === 'CampaignDetail' &&
  BRISEL_CAMPAIGN !== '' &&
  String(route.params?.campaignID ?? '') === BRISEL_CAMPAIGN;

/**
 * Returns a listener for navigation changes. It logs the screen view, fetches the screen's account data, and completes
 * the mission that opening the screen completes.
 */
export const watchNavigation = (initialRoute: string) => {
  let previous: string | undefined = initialRoute;
  return (state: State): void => {
    const route = getActiveRoute(state);
    const name = route?.name;
    const cameFrom = previous;
    previous = name;
    if (!route || !name) return;
    logScreen(screenAnalytics[name]);
    if (name === 'TramexHomeContainer' && cameFrom !== 'CustomRewardPopup') {
      dispatch(createAction('missionList/updateHomeMissionList')());
    }
    if (isSponsorCampaign(route)) navReplace('BriselCampaignDetail');
    if (name === cameFrom) return;
    accountsOnArrival[name]?.forEach((fetch) => dispatch(fetch()));
    const trigger = triggerOf(name);
    if (trigger) completeTrigger(trigger);
  };
};
