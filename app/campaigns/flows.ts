import { ACTION_BUTTON_STATUS, type ActionButtonStatus } from '@/campaigns/records/actionBar';
import { CAMPAIGN_LINK_BUTTON_TYPE } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { logEvent } from '@/core/analytics';
import { BRISEL_CAMPAIGN, BRISEL_PHASE_END } from '@/core/configuration';
import { handleOpenLink } from '@/core/links';
import { getLocation } from '@/core/location';
import { push } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import type { Position } from '@/platform/position';

/** What every campaign card does when it is pressed. */
export const clickCampaignCard = (card: Partial<CampaignCardData>): void => {
  const { campaignId, linkButtonType, adLink } = card;
  if (linkButtonType === CAMPAIGN_LINK_BUTTON_TYPE.directly && adLink) {
    logEvent('campaign_ad_click', { id: campaignId });
    handleOpenLink(adLink);
  } else if (campaignId && String(campaignId) === BRISEL_CAMPAIGN && Date.now() < Date.parse(BRISEL_PHASE_END)) {
    push('BriselCampaignLoading');
  } else if (campaignId) push('CampaignDetail', { campaignID: campaignId });
};

type Id = number | string;

/**
 * Checks the member in where the phone says that they are. A habit checks in at another campaign, its target; the
 * button of the campaign on screen shows how it goes. While one runs, a further press does nothing.
 */
export const checkIn = async (campaignID: Id, target: Id = campaignID): Promise<void> => {
  const status = readState().campaignDetail.campaigns[campaignID]?.actionBar?.status;
  if (status === ACTION_BUTTON_STATUS.LOADING || status === ACTION_BUTTON_STATUS.TICK) return;
  const show = (next: ActionButtonStatus) =>
    dispatch(createAction('campaignDetail/updateActionBarState')({ campaignID, data: { status: next } }));
  show(ACTION_BUTTON_STATUS.LOADING);
  let found = undefined as Position | undefined;
  // A refused permission calls nothing back: only the end of the search tells of it.
  await getLocation((position) => {
    found = position;
  });
  if (!found) {
    show(ACTION_BUTTON_STATUS.NORMAL);
    return;
  }
  const { latitude, longitude } = found.coords;
  dispatch(createAction('campaignDetail/verifyGPS')({ campaignID: target, shownBy: campaignID, latitude, longitude }));
};
