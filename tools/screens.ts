import type { RouteName, Routes } from '../app/core/navigation.ts';
import type { Phone } from '../e2e/phone.ts';

const page = 'https://www.example.com/';
const withoutParams = [undefined];
const link = (address: string) => `leafora://${address}`;

/**
 * How each route is opened: with parameters, or with a link if the link also prepares the page. Each entry of a list
 * opens the route once, and an empty list leaves it out.
 */
const openings: { [N in RouteName]: (Routes[N] | string)[] } = {
  MainNavigator: [
    { screen: 'TramexHomeContainer' },
    { screen: 'MapContainer' },
    { screen: 'OfferPage' },
    { screen: 'ProfileContainer' },
  ],
  IndexPage: [],
  LoadingPage: [],
  CustomWebView: [{ link: page }],
  CustomPopupView: [],
  CustomRewardPopup: [{ title: 'Well done', point: 20, firstButtonText: 'Collect' }],
  StayInformedPopup: [{ type: 'recycling' }],
  SplashAdPopup: withoutParams,

  Login: withoutParams,
  AppSetting: withoutParams,
  AppLanguageSetting: withoutParams,
  DirectMarketing: withoutParams,
  ChangePassword: withoutParams,
  MyAccountListPage: withoutParams,
  UpdatePersonalDetails: withoutParams,
  AboutListPage: withoutParams,
  ProfileWebView: [{ link: page, title: 'Questions' }],
  CustomerSupport: withoutParams,
  AppRatingPrompt: withoutParams,

  CampaignDetail: [30, 31, 601, 701, 702, 703, 705, 706, 801, 804, 721].map((campaignID) => ({ campaignID })),
  BriselCampaignLoading: withoutParams,
  BriselCampaignDetail: withoutParams,
  BriselLFPointsPopup: withoutParams,
  RemindRecyclingPopup: withoutParams,
  BindPopup: withoutParams,
  BuyCouponModal: [
    { data: { campaignID: 801, enableStoreSelection: false, title: 'Free coffee', points: 100 } },
    { data: { campaignID: 804, enableStoreSelection: true, title: 'Free lunch', points: 100 } },
  ],
  EarningCampaignContainer: withoutParams,
  CheckLocationConfirmationPopup: [
    {
      campaignID: 703,
      location_name: 'Sha Tin Park',
      currentLocation: { coords: { latitude: 22.3, longitude: 114.2 }, timestamp: 0 },
      payload: { campaignID: 703 },
    },
  ],
  RemindLocationPopup: withoutParams,

  ReportWebView: [{ link: page }],
  GuidePreviewV2: withoutParams,
  GuidePreviewImage: [link('guide?type=plant_milk'), link('guide?type=receipt')],
  DiscoverStoreDetailV2: [{ store: { id: 501 } }],
  SelectedPage: [{ data: { text: 'Recycling', fromMain: true } }, { data: { text: 'Brand' } }],
  LocationFilterResult: [undefined, { seeNearby: true }],
  DiscoverBrandList: withoutParams,
  BrandDetail: [{ id: 1 }],
  LocationInstructions: [undefined, link('tips?category=3')],

  Scanner: [undefined, link('camera'), link('barcodeScanner'), link('receipt')],
  ScannerBarcodeSelectStore: [{ barcodeRecordId: 1, couponSetId: 1, quantity: 1 }],
  ScannerReceiptRewardPopup: withoutParams,
  ScannerReceiptBindingOctopusPopup: withoutParams,
  PhotoTakingPreview: [{ image: '/media/campaign-cup.png' }],
  RegistrationCodeRewardPopup: withoutParams,
  RegistrationCodeSelectStore: withoutParams,

  MissionList: [undefined, link('mission?category=HABITUAL')],
  LevelMissionDetail: [
    {
      mission: {
        id: 1,
        category: 'HABITUAL',
        collectable: false,
        completed: false,
        level: 1,
        achieved: 2,
        goal: 5,
        hasDescription: false,
      },
    },
  ],
  GroupMissionDetail: [{ missionId: 8301 }],
  MissionCompletePopup: withoutParams,

  MyAchievements: withoutParams,
  MyLFPoints: withoutParams,
  HowToEarnPoints: withoutParams,
  TransactionRecordViewImage: [{ recordImage: '/media/campaign-cup.png' }],
  MyResouceModal: [{ index: 0 }, { index: 1 }],
  CouponDetail: [5490, 5491, 5492, 5493].map((id) => link(`couponDetail?id=${id}`)),
  UseCoupon: [{ couponID: 5490 }],
  CouponImage: [{ couponID: 5491 }],
  WhatToDoNextSettingsPage: withoutParams,

  StepProgress: withoutParams,
  TramexRides: withoutParams,
  LevelSummary: withoutParams,
  CollectRewards: [{ afcTotalPoints: 12, afcTotalCarbonSave: 1.5 }],
  LinkMyOctopusV2: withoutParams,
  OctopusTerms: [{ link: page, hasButton: true }],
  ZIDContainer: [{ campaignID: 702, points: 5, brand: 'A shop' }],
  ZIDErrorPage: [],

  TramexOnBoarding: withoutParams,
  TramexOnBoardingV3: withoutParams,
  SignUpCongrats: withoutParams,
  RegisterPopup: withoutParams,
  TutorialFlowModal: withoutParams,
  ChangeMascot: withoutParams,
  GettingStarted: withoutParams,
  Profilling: [undefined, { isPartTwo: true }],
  ProfillingSuccessPopup: withoutParams,
  OpenProfilingPopup: withoutParams,

  MessageListContainer: withoutParams,
  MessageDetail: [link('inboxMessage?id=55')],
  ReferralPage: withoutParams,
  JoinCommunity: withoutParams,
  CommunityTermsAndConditions: withoutParams,
  JoinCommunityPopup: withoutParams,
  CommunityOverview: [link('community?category=news')],
  NewsFeedDetail: [{ newsFeedId: 299, communityId: 11 }],
};

/** Every screen of the app, and how to open it. */
export const screens = Object.entries(openings).flatMap(([route, routeOpenings]) =>
  routeOpenings.map((opening: unknown) => ({
    name: opening ? `${route} ${typeof opening === 'string' ? opening : JSON.stringify(opening)}` : route,
    open: ({ controlPhone }: Pick<Phone, 'controlPhone'>) =>
      typeof opening === 'string'
        ? controlPhone('link', opening)
        : controlPhone('route', { name: route, params: opening as object }),
  })),
);
