import type { RouteName, Routes } from '../app/core/navigation.ts';
import type { Phone } from '../e2e/phone.ts';

const page = 'https://www.example.com/';
const nothing = [undefined];
const link = (address: string) => `leafora://${address}`;

/**
 * How each route is opened: with parameters, or with a link if the link also prepares the page. An empty list leaves
 * the route out.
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
  SplashAdPopup: nothing,

  Login: nothing,
  AppSetting: nothing,
  AppLanguageSetting: nothing,
  DirectMarketing: nothing,
  ChangePassword: nothing,
  MyAccountListPage: nothing,
  UpdatePersonalDetails: nothing,
  AboutListPage: nothing,
  ProfileWebView: [{ link: page, title: 'Questions' }],
  CustomerSupport: nothing,
  AppRatingPrompt: nothing,

  CampaignDetail: [30, 31, 601, 701, 702, 703, 705, 706, 801, 804, 721].map((campaignID) => ({ campaignID })),
  BriselCampaignLoading: nothing,
  BriselCampaignDetail: nothing,
  BriselLFPointsPopup: nothing,
  RemindRecyclingPopup: nothing,
  BindPopup: nothing,
  BuyCouponModal: [
    { data: { campaignID: 801, enableStoreSelection: false, title: 'Free coffee', points: 100 } },
    { data: { campaignID: 804, enableStoreSelection: true, title: 'Free lunch', points: 100 } },
  ],
  EarningCampaignContainer: nothing,
  CheckLocationConfirmationPopup: [
    {
      campaignID: 703,
      location_name: 'Sha Tin Park',
      currentLocation: { coords: { latitude: 22.3, longitude: 114.2 }, timestamp: 0 },
      payload: { campaignID: 703 },
    },
  ],
  RemindLocationPopup: nothing,

  ReportWebView: [{ link: page }],
  GuidePreviewV2: nothing,
  GuidePreviewImage: [link('guide?type=plant_milk'), link('guide?type=receipt')],
  DiscoverStoreDetailV2: [{ store: { id: 501 } }],
  SelectedPage: [{ data: { text: 'Recycling', fromMain: true } }, { data: { text: 'Brand' } }],
  LocationFilterResult: [undefined, { seeNearby: true }],
  DiscoverBrandList: nothing,
  BrandDetail: [{ id: 1 }],
  LocationInstructions: [undefined, link('tips?category=3')],

  Scanner: [undefined, link('camera'), link('barcodeScanner'), link('receipt')],
  ScannerBarcodeSelectStore: [{ barcodeRecordId: 1, couponSetId: 1, quantity: 1 }],
  ScannerReceiptRewardPopup: nothing,
  ScannerReceiptBindingOctopusPopup: nothing,
  PhotoTakingPreview: [{ image: '/media/campaign-cup.png' }],
  RegistrationCodeRewardPopup: nothing,
  RegistrationCodeSelectStore: nothing,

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
  MissionCompletePopup: nothing,

  MyAchievements: nothing,
  MyLFPoints: nothing,
  HowToEarnPoints: nothing,
  TransactionRecordViewImage: [{ recordImage: '/media/campaign-cup.png' }],
  MyResouceModal: [{ index: 0 }, { index: 1 }],
  CouponDetail: [5490, 5491, 5492, 5493].map((id) => link(`couponDetail?id=${id}`)),
  UseCoupon: [{ couponID: 5490 }],
  CouponImage: [{ couponID: 5491 }],
  WhatToDoNextSettingsPage: nothing,

  StepProgress: nothing,
  TramexRides: nothing,
  LevelSummary: nothing,
  CollectRewards: [{ afcTotalPoints: 12, afcTotalCarbonSave: 1.5 }],
  LinkMyOctopusV2: nothing,
  OctopusTerms: [{ link: page, hasButton: true }],
  ZIDContainer: [{ campaignID: 702, points: 5, brand: 'A shop' }],
  ZIDErrorPage: [],

  TramexOnBoarding: nothing,
  TramexOnBoardingV3: nothing,
  SignUpCongrats: nothing,
  RegisterPopup: nothing,
  TutorialFlowModal: nothing,
  ChangeMascot: nothing,
  GettingStarted: nothing,
  Profilling: [undefined, { isPartTwo: true }],
  ProfillingSuccessPopup: nothing,
  OpenProfilingPopup: nothing,

  MessageListContainer: nothing,
  MessageDetail: [link('inboxMessage?id=55')],
  ReferralPage: nothing,
  JoinCommunity: nothing,
  CommunityTermsAndConditions: nothing,
  JoinCommunityPopup: nothing,
  CommunityOverview: [link('community?category=news')],
  NewsFeedDetail: [{ newsFeedId: 299, communityId: 11 }],
};

/** Every screen of the app, and how to open it. */
export const screens = Object.entries(openings).flatMap(([route, ways]) =>
  ways.map((opening: unknown) => ({
    name: opening ? `${route} ${typeof opening === 'string' ? opening : JSON.stringify(opening)}` : route,
    open: ({ controlPhone }: Pick<Phone, 'controlPhone'>) =>
      typeof opening === 'string'
        ? controlPhone('link', opening)
        : controlPhone('route', { name: route, params: opening as object }),
  })),
);
