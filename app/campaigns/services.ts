import type { ServerCampaign } from '@/campaigns/records/campaign';
import { APIHelper, path } from '@/core/requests';

type Id = string | number | null | undefined;
type Fields = Record<string, unknown>;

const list = (pageLink: string | null | undefined, firstPage: string | null) =>
  APIHelper.getList<ServerCampaign>({ link: pageLink || firstPage });

const firstPageQuery = 'page[number]=1&page[size]=20';
const earningTypes = 'filter[type_in]=EARNING_CAMPAIGN,GENERAL_MESSAGE_CAMPAIGN';

const newAtHome = (section: 'EARN_SECTION' | 'REDEEM_SECTION') =>
  '/campaigns?sort=-is_exclusive,-last_modified_date&filter[display_in_home]=true&page[number]=1&page[size]=8' +
  `&filter[home_section_in]=${section}`;
export const getHomeWhatsNewListEarnSection = () => list(null, newAtHome('EARN_SECTION'));
export const getHomeWhatsNewListRedeemSection = () => list(null, newAtHome('REDEEM_SECTION'));

// These queries repeat a filter on purpose: they are sent exactly like this.
export const getSpecialFeaturedAllListData = (pageLink?: string | null) =>
  list(
    pageLink,
    `/campaigns?sort=display_priority&filter[is_featured]=true&${firstPageQuery}&${earningTypes}&filter[is_featured]=true`,
  );
export const getHomeFeaturedData = (pageLink?: string | null) =>
  list(
    pageLink,
    `/campaigns?filter[is_featured]=true&sort=display_priority&${firstPageQuery}&${earningTypes}&filter[is_featured]=true`,
  );
export const getOnlyForYouAllListData = (pageLink?: string | null) =>
  list(
    pageLink,
    '/campaigns?sort=-display_start_date,-start_date,end_date,name,-id' +
      `&filter[is_only_for_you]=true&${firstPageQuery}&${earningTypes}&filter[is_only_for_you]=true`,
  );
export const getHomeOnlyForYouData = () => getOnlyForYouAllListData();

const offersQuery =
  'campaigns?sort=-coupon_stock_available,-is_exclusive,-is_featured,coupon_display_priority,-display_start_date,' +
  `-start_date,end_date,name,-id&${firstPageQuery}&filter[type_in]=COUPON_CAMPAIGN`;
export const getLatestOffer = (pageLink?: string | null) => list(pageLink, `/${offersQuery}`);
export const getOfferWithCategory = (categoryId: Id, pageLink?: string | null) =>
  list(pageLink, ofCategory(categoryId, offersQuery));

const earningQuery = `campaigns?sort=-last_modified_date&${firstPageQuery}&${earningTypes}`;
/** Without a category, gets the campaigns of all categories. */
export const getEarningCampaign = (categoryId?: Id, pageLink?: string | null) =>
  list(pageLink, categoryId ? ofCategory(categoryId, earningQuery) : `/${earningQuery}`);

const ofCategory = (id: Id, query: string) => {
  const category = path`/campaign_categories/${id}/`;
  return category && category + query;
};

/** `campaignType` can be a list of types, separated by commas. */
export const getBrandRelatedCampaigns = (brandId: number, campaignType: string, pageLink?: string | null) =>
  list(
    pageLink,
    `/campaigns?sort=-last_modified_date&${firstPageQuery}&filter[type_in]=${campaignType}&filter[brand]=${brandId}`,
  );

const categories = (types: string) =>
  APIHelper.getList({ link: `/campaign_categories?sort=display_priority,-id&filter[category_type_in]=${types}` });
export const getOfferCategories = () => categories('REWARD_CAMPAIGN,BOTH');
export const getEarningTabs = () => categories('EARNING_CAMPAIGN,BOTH');

export const getCampaignDetail = (id: Id) => APIHelper.get<ServerCampaign>({ link: path`/campaigns/${id}` });
export const getAFCParticipatedPeople = () => APIHelper.get({ link: '/afc_participated_people' });

export const participateCampaign = (uid: Id, body: Fields) =>
  APIHelper.post({ link: path`/customers/${uid}/campaign_participation_records`, input: body });
/** For photos, receipts, and QR codes that list the recycled items. */
export const participateCampaignV2 = (uid: Id, body: Fields) =>
  APIHelper.post({ link: path`/customers/${uid}/campaign_participation_records_v2`, input: body });
/** Finds the store at the member's position, and the campaign that rewards recycling there. */
export const getStoreWithLocation = (coordinates: object | undefined, uid: Id, storeId?: Id) =>
  APIHelper.post({ link: path`/customers/${uid}/check_store`, input: { ...coordinates, store_id: storeId } });

/** Gets the value of a partner programme's QR code. Fails for every other code. */
export const getZIDRewardInfo = (uid: Id, body: Fields) =>
  APIHelper.post({ link: path`/customers/${uid}/security_qrcode_campaign_info`, input: body });
export const participateSecurityQRCodeCampaign = (uid: Id, body: Fields) =>
  APIHelper.post({ link: path`/customers/${uid}/participation_security_qrcode`, input: body });

export const getExtraRewardsCampaign = ({ customerId, payload }: { customerId: Id; payload: Id }) =>
  APIHelper.get({ link: path`/customers/${customerId}/extra_rewards_campaign/${payload}` });

/** The server logs when a member opens and leaves a campaign's page. */
export const CAMPAIGN_LOG_ACTIONS = { ACTION_VIEW: 'view', ACTION_LEAVE: 'leave' } as const;
export const triggerCampaignLog = (campaignId: Id, body: Fields) =>
  APIHelper.post({ link: path`/customers/log_campaign/${campaignId}`, input: body });
