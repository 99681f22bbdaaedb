import { ACTION_BUTTON_STATUS, type ActionButtonStatus } from '@/campaigns/records/actionBar';
import { sponsorAppLink } from '@/campaigns/records/brisel';
import {
  BARCODE,
  CAMPAIGN_LINK_BUTTON_TYPE,
  CAMPAIGN_TYPE_COUPON,
  CAMPAIGN_TYPE_EARNING,
  EARNING_RULE_ACTIVE_TRACKING,
  EARNING_RULE_GENERAL_PURCHASE,
  EARNING_RULE_GPS,
  EARNING_RULE_HABIT,
  EARNING_RULE_QR_CODE,
  EARNING_RULE_REFER,
  EARNING_RULE_WATER_FILLING,
  PHOTO_TAKING,
  QR_CODE_RECYCLING_EXTRA_REWARDS,
  type EarningRule,
} from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { logContentItem, logEvent, logScreen } from '@/core/analytics';
import { BRISEL_CAMPAIGN, BRISEL_PHASE_END, WEB_DOMAIN } from '@/core/configuration';
import { handleOpenLink } from '@/core/links';
import { findPosition } from '@/core/location';
import { navigate, push, type Routes } from '@/core/navigation';
import { offerPhoneSettings } from '@/core/permissions';
import { createAction, dispatch, dispatchAndWait, readState, type RootState } from '@/core/store';
import { showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { openUrl } from '@/platform/links';
import { openShareSheet } from '@/platform/shareSheet';

/** Opens the campaign of a pressed card. `adEvent` is logged if the card opens its link directly. */
export const clickCampaignCard = (card: Partial<CampaignCardData>, adEvent?: string): void => {
  const { campaignId, linkButtonType, adLink } = card;
  if (linkButtonType === CAMPAIGN_LINK_BUTTON_TYPE.directly && adLink) {
    if (adEvent) logContentItem('user_click', adEvent);
    logEvent('campaign_ad_click', { id: campaignId });
    handleOpenLink(adLink);
  } else if (campaignId && String(campaignId) === BRISEL_CAMPAIGN && Date.now() < Date.parse(BRISEL_PHASE_END)) {
    push('BriselCampaignLoading');
  } else if (campaignId) push('CampaignDetail', { campaignID: campaignId });
};

type Id = number | string;
type ScanType = NonNullable<Routes['Scanner']>['scanType'];
type GroupMissionRecord = RootState['missionList']['briselMissionList'][number];

/**
 * Checks the member in at the phone's position. A habit checks in at another campaign, its `target`, but the button of
 * `campaignID` shows the progress. Further presses are ignored while a check-in is in progress.
 */
export const checkIn = async (campaignID: Id, target: Id = campaignID): Promise<void> => {
  const status = readState().campaignDetail.campaigns[campaignID]?.actionBar?.status;
  if (status === ACTION_BUTTON_STATUS.LOADING || status === ACTION_BUTTON_STATUS.TICK) return;
  const setStatus = (next: ActionButtonStatus) =>
    dispatch(createAction('campaignDetail/updateActionBarState')({ campaignID, data: { status: next } }));
  setStatus(ACTION_BUTTON_STATUS.LOADING);
  const { position, missing } = await findPosition();
  if (!position) {
    if (missing === 'blocked') await offerPhoneSettings('location');
    setStatus(ACTION_BUTTON_STATUS.NORMAL);
    return;
  }
  const { latitude, longitude } = position.coords;
  dispatch(createAction('campaignDetail/verifyGPS')({ campaignID: target, shownBy: campaignID, latitude, longitude }));
};

const scanTypes: { [Rule in EarningRule]?: ScanType } = {
  [EARNING_RULE_QR_CODE]: 'RECYCLING',
  [QR_CODE_RECYCLING_EXTRA_REWARDS]: 'RECYCLING',
  [PHOTO_TAKING]: 'RECYCLING',
  [EARNING_RULE_WATER_FILLING]: 'RECYCLING',
  [EARNING_RULE_GENERAL_PURCHASE]: 'GREEN_DINING',
  [BARCODE]: 'BARCODE',
};

/** Handles a press on the button of a campaign's page. */
export const participate = (campaignID: Id): void => {
  const { campaignDetail, users } = readState();
  const { data, actionBar = {}, buyCouponData } = campaignDetail.campaigns[campaignID] ?? {};
  const { earningRuleType: rule, habitTargetEarningType, habitTargetCampaignID, status, endDate } = actionBar;
  if (!users.isLogin) dispatch(createAction('users/startLogin')());
  else if (endDate && endDate < Date.now()) showSimpleToast(t('campaignDetail.expireToast'));
  else if (data?.isAFCCampaign) navigate('TramexRides');
  else if (data?.campaignType === CAMPAIGN_TYPE_COUPON) {
    if (buyCouponData) navigate('BuyCouponModal', { data: buyCouponData });
  } else if (status === ACTION_BUTTON_STATUS.MYCOUPON) navigate('MyResouceModal', { index: 1 });
  else {
    const isHabit = rule === EARNING_RULE_HABIT;
    const action = isHabit ? habitTargetEarningType : rule;
    const scanType = action && scanTypes[action];
    const isQrReceiptScanner = rule === EARNING_RULE_QR_CODE || rule === QR_CODE_RECYCLING_EXTRA_REWARDS;
    if (scanType) navigate('Scanner', { scanType, isQrReceiptScanner });
    else if (action === EARNING_RULE_GPS) checkIn(campaignID, (isHabit && habitTargetCampaignID) || campaignID);
    else if (action === EARNING_RULE_REFER) navigate('ReferralPage');
    else if (action === EARNING_RULE_ACTIVE_TRACKING) navigate('StepProgress');
  }
};

const tickPauseMs = 500;

/**
 * Called after the tick animation. Disables the button, because a check-in counts only once. If the reward was coupons
 * only, the button opens the member's coupons instead.
 */
export const finishCheckIn = (campaignID: Id): void => {
  const { data, actionBar } = readState().campaignDetail.campaigns[campaignID] ?? {};
  const isCouponOnly = data?.campaignType === CAMPAIGN_TYPE_EARNING && actionBar?.rewardType === 'COUPON';
  const status = isCouponOnly ? ACTION_BUTTON_STATUS.MYCOUPON : ACTION_BUTTON_STATUS.DISABLE;
  setTimeout(
    () => dispatch(createAction('campaignDetail/updateActionBarState')({ campaignID, data: { status } })),
    tickPauseMs,
  );
};

export const shareCampaign = (campaignID: Id): Promise<void> => {
  logEvent('share_campaign', { id: campaignID });
  const { data } = readState().campaignDetail.campaigns[campaignID] ?? {};
  return openShareSheet({
    title: 'Leafora offer',
    message: `Leafora - ${data?.basic.name}. ${t('campaignDetail.checkItNow')} `,
    url: `${WEB_DOMAIN}/campaign/${encodeURIComponent(campaignID)}?fromDeepLink=true`,
  });
};

/** Collects the reward of a milestone. The member must have bound their account and recycled a bottle themselves. */
export const collectMilestone = (milestone: GroupMissionRecord, track: (promise: Promise<unknown>) => void): void => {
  const { groupMissionId, buttonStatus, point, coupon } = milestone;
  if (!readState().users.userInfo.isKolvPlusUser) navigate('BindPopup');
  else if (buttonStatus.value === 'collectDisabled') navigate('RemindRecyclingPopup');
  else if (buttonStatus.value === 'collect' && groupMissionId !== undefined) {
    logScreen('brisel/relay_challenge_reward_collected');
    const successAction = () => {
      logScreen('mission/collect_reward_message');
      push('CustomRewardPopup', {
        title: t('mission.groupMissionRewardTitle'),
        content: t('mission.groupMissionRewardContent'),
        point,
        coupon,
        firstButtonText: t('popup_got_it'),
        fromGroupMission: true,
      });
    };
    const payload = {
      id: groupMissionId,
      mission: milestone,
      updateHomeMissionList: false,
      isBrisel: true,
      successAction,
    };
    track(dispatchAndWait(createAction('missionList/collectMission')(payload)));
  }
};

/** Does nothing if the sponsor's app is not installed. */
export const openSponsorApp = (): void => {
  const link = sponsorAppLink();
  if (link) openUrl(link).catch(() => undefined);
};
