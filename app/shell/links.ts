import { parseUrl, type ParsedUrl } from '@/core/address';
import { logScreen } from '@/core/analytics';
import { BRISEL_CAMPAIGN, BRISEL_PHASE_END, FAQ_LINK } from '@/core/configuration';
import { openOutside, urlBelongsToApp, urlInAppLink, type LinkOptions } from '@/core/links';
import { findRoute, navigate, push } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { showSimpleToast } from '@/core/toasts';
import {
  BarcodeGuideContent,
  GreenDiningGuideContent,
  GreenShoppingGuideContent,
  PhotoTakingGuideContent,
  PlantMilkGuideContent,
} from '@/discovery/records/guides';
import { t } from '@/localisation/i18n';
import { loadMissions } from '@/missions/flows';
import { MISSION_ANCHOR_INDEX, type MissionCategory } from '@/missions/records/triggers';
import { qrCodeDeeplink } from '@/scanner/flows/qrCodes';
import type { TabName } from '@/shell/tabs';

// Links come from outside the app and cannot be trusted. They can only open pages and, with a campaign's code, take
// part in that campaign. No link redeems a coupon, joins a community or signs the member out by itself.

const afterTabMs = 100;
const openTab = (screen: TabName) => navigate('MainNavigator', { screen });
const afterTab = (step: () => void) => void setTimeout(step, afterTabMs);
const skipSplashAd = () => dispatch(createAction('splashAd/updateState')({ skipSplashAd: true }));
const isMember = () => readState().users.isLogin;
const isSponsorCampaignOn = () => Date.now() < Date.parse(BRISEL_PHASE_END);

/** The path without `prefix` and without slashes at its end. */
const withoutPrefix = (path: string, prefix: string): string => path.replace(prefix, '').replace(/\/+$/, '');

type Query = ParsedUrl['query'];

const openCampaign = (campaignID: string, swiperName: string | undefined, open: typeof push | typeof navigate) => {
  if (BRISEL_CAMPAIGN && campaignID === BRISEL_CAMPAIGN && isSponsorCampaignOn())
    open('BriselCampaignLoading', { swiperName });
  else push('CampaignDetail', { campaignID });
};

const openNews = (newsFeedId: string | undefined, communityId: string | undefined) => {
  if (newsFeedId) dispatch(createAction('community/deeplinkToNewFeedDetail')({ newsFeedId, communityId }));
};

const guides = [
  BarcodeGuideContent,
  PhotoTakingGuideContent,
  GreenDiningGuideContent,
  PlantMilkGuideContent,
  GreenShoppingGuideContent,
];

const openGuide = (type: string | undefined) => {
  const guide = guides.find((content) => content.type === type);
  if (!guide) {
    navigate('GuidePreviewV2');
    return;
  }
  dispatch(createAction('guidePreview/getGuidesList')());
  if (guide.type === 'barcode' || guide.type === 'photo_taking') dispatch(createAction('guidePreview/getBrands')());
  push('GuidePreviewImage', { type: guide.type, swiperIndex: guide.index });
};

const openBarcodeMode = () => {
  const openCamera = readState().scanner.scanType === 'BARCODE' ? findRoute('Scanner') : undefined;
  // If the mode is already open, keep its parameters: new ones would restart it and discard the scanned products.
  navigate('Scanner', openCamera ? openCamera.params : { scanType: 'BARCODE' });
};

const openMissions = (category: string | undefined) => {
  loadMissions();
  const scrollToAnchor = Object.hasOwn(MISSION_ANCHOR_INDEX, category ?? '')
    ? MISSION_ANCHOR_INDEX[category as MissionCategory]
    : undefined;
  dispatch(createAction('missionList/updateState')({ scrollToAnchor }));
  navigate('MissionList', { skipInitialLoading: true });
};

type LinkAction = (query: Query, path: string) => void;

const publicLinks: Record<string, LinkAction> = {
  campaignDetail: (query) => {
    const id = query('id');
    if (id) openCampaign(id, query('section'), navigate);
  },
  'brisel-campaign': (query) => openCampaign(BRISEL_CAMPAIGN, query('section'), navigate),
  profile: () => openTab('ProfileContainer'),
  rewards: () => openTab('OfferPage'),
  settings: () => {
    openTab('ProfileContainer');
    push('AppSetting');
  },
  gettingStarted: () => navigate('GettingStarted'),
  exploreNearby: () => {
    openTab('MapContainer');
    afterTab(() => push('LocationFilterResult', { seeNearby: true }));
  },
  exploreRecycling: () => {
    dispatch(
      createAction('activityLogs/logUserEvent')({
        action: 'SELECT_ACTIVITY',
        name: 'Recycling',
        id: 1,
        from: 'Discover',
      }),
    );
    logScreen('recycling');
    openTab('MapContainer');
    // Set this after the tab has opened: a results page that was open resets the filter when it closes.
    dispatch(createAction('discover/updateState')({ filterType: 'Recycling' }));
    afterTab(() => push('LocationFilterResult'));
  },
  faq: () => navigate('ProfileWebView', { link: FAQ_LINK, title: t('settings_customer_service_support') }),
  howToEarnLFPoints: () => navigate('HowToEarnPoints'),
  news_feeds: (query) => openNews(query('id'), query('communityId')),
  tips: (query) => push('LocationInstructions', { category: query('category') }),
};

const memberLinks: Record<string, LinkAction> = {
  myCard: () => navigate('MyResouceModal'),
  myCoupon: () => navigate('MyResouceModal', { index: 1 }),
  myActivityLog: () => navigate('MyLFPoints'),
  couponDetail: (query) => {
    const couponID = query('id');
    if (!couponID) return;
    dispatch(createAction('myCoupon/prepareDetailData')({ couponID }));
    push('CouponDetail', { couponID });
  },
  inboxMessage: (query) => {
    const [inboxMessageId, scheduledMessageId] = [query('id'), query('scheduledMessageId')];
    if (inboxMessageId || scheduledMessageId) {
      dispatch(createAction('inboxMessages/getMessageDetail')({ inboxMessageId, scheduledMessageId }));
    }
  },
  rewardStatus: (_, path) => (path.includes('point') ? push('MyLFPoints') : push('MyResouceModal', { index: 1 })),
  camera: () => navigate('Scanner', { scanType: 'RECYCLING' }),
  scanner: () => navigate('Scanner', { scanType: 'RECYCLING', isQrReceiptScanner: true }),
  barcodeScanner: openBarcodeMode,
  receipt: () => afterTab(() => navigate('Scanner', { scanType: 'GREEN_DINING', isQrReceiptScanner: true })),
  collectRewards: () => navigate('TramexRides'),
  guide: (query) => openGuide(query('type')),
  mission: (query) => openMissions(query('category')),
  community: (query) => {
    navigate('LoadingPage');
    dispatch(createAction('community/deeplinkToCommunity')({ category: query('category') }));
  },
  stepProgress: () => navigate('StepProgress'),
  linkOctopus: () => navigate('LinkMyOctopusV2'),
  friendsReferral: () => navigate('ReferralPage'),
  myAchievements: () => navigate('MyAchievements'),
};

const openAppLink = (page: string, query: Query, path: string): void => {
  if (page !== 'profile' && page !== 'rewards') skipSplashAd();
  if (Object.hasOwn(publicLinks, page)) publicLinks[page](query, path);
  else if (!isMember()) navigate('Login');
  else if (Object.hasOwn(memberLinks, page)) memberLinks[page](query, path);
};

const followProfiling = (path: string): void => {
  if (!isMember()) {
    push('Login', { goToMissionList: true });
    return;
  }
  const part = Number(withoutPrefix(path, '/progressive/'));
  if (part === 1 || part === 2) dispatch(createAction('progressive/openPart')({ isPartTwo: part === 2 }));
};

const followReferral = (refererCode: string | undefined): void => {
  if (!refererCode) return;
  dispatch(createAction('users/updateState')({ refererCode }));
  if (isMember()) navigate('ReferralPage');
  else navigate('Login', { goToReferralPage: true });
};

const openCommunity = (communityId: string): void => {
  if (!communityId) return;
  if (!isMember()) {
    push('Login', { goToCommunity: true, communityId });
    return;
  }
  navigate('LoadingPage');
  dispatch(createAction('community/goToCommunityOverview')({ communityId }));
};

/** Follows a web link to the app's own host. The first rule that matches wins. */
const followHostLink = (link: string, { path, query }: ParsedUrl, isDeepLink: boolean): void => {
  skipSplashAd();
  const isExtraRewards = path.includes('/extra-rewards-campaign/');
  if (isExtraRewards || path.includes('/campaign/')) {
    if (query('detail.code') !== undefined && isDeepLink) {
      if (isMember()) qrCodeDeeplink(link, { isDeepLink: true });
      else push('Login');
      return;
    }
    const campaignID = withoutPrefix(path, '/campaign/');
    // An extra reward has no page of its own: without a code there is nothing to open.
    if (isExtraRewards) showSimpleToast(t('error_try_again'));
    else if (campaignID) openCampaign(campaignID, query('section'), push);
  } else if (path.includes('/brisel-campaign')) openCampaign(BRISEL_CAMPAIGN, query('section'), push);
  else if (path.includes('/community/')) openCommunity(withoutPrefix(path, '/community/'));
  else if (path.includes('/news_feeds/')) openNews(withoutPrefix(path, '/news_feeds/'), query('communityId'));
  else if (query('from') === 'tips') push('LocationInstructions', { category: query('category') });
  else if (path.includes('/progressive')) followProfiling(path);
  else if (query('page') === 'campaignDetail' && query('referCode'))
    push('CampaignDetail', { campaignID: query('referCode')! });
  else if (path.includes('/home/')) followReferral(query('referCode'));
  else {
    const page = path.split('/').find(Boolean);
    if (page) openAppLink(page, query, path);
  }
};

/** Opens the screen that a link leads to. A link that does not belong to the app opens outside it. */
export const followLink = (link: string, { isDeepLink = false }: LinkOptions = {}): void => {
  if (!link) return;
  if (!urlBelongsToApp(link)) {
    openOutside(link);
    return;
  }
  try {
    const address = parseUrl(link);
    if (!address) throw new Error('This is not a URL');
    if (urlInAppLink(address.protocol)) openAppLink(address.host, address.query, address.path);
    else followHostLink(link, address, isDeepLink);
  } catch {
    showSimpleToast(t('error_try_again'));
  }
};
