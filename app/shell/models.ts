import { userInfoTemp } from '@/account/models/userInfoTemp';
import { users } from '@/account/models/users';
import { barcode } from '@/barcode/models/barcode';
import { buyCoupon } from '@/campaigns/models/buyCoupon';
import { campaignAllList } from '@/campaigns/models/campaignAllList';
import { campaignDetail } from '@/campaigns/models/campaignDetail';
import { campaignList } from '@/campaigns/models/campaignList';
import { earningCampaignList } from '@/campaigns/models/earningCampaignList';
import { tramexEarningCampaign } from '@/campaigns/models/tramexEarningCampaign';
import { community } from '@/community/models/community';
import { inboxMessages } from '@/community/models/inboxMessages';
import { newsFeedModel } from '@/community/models/newsFeedModel';
import { referral } from '@/community/models/referral';
import { location } from '@/core/models/location';
import { openTries } from '@/core/models/openTries';
import { paging } from '@/core/models/paging';
import { settings } from '@/core/models/settings';
import type { AnyModel } from '@/core/store';
import { discover } from '@/discovery/models/discover';
import { guidePreview } from '@/discovery/models/guidePreview';
import { stores } from '@/discovery/models/stores';
import { whatToDoNext } from '@/home/models/whatToDoNext';
import { missionList } from '@/missions/models/missionList';
import { progressive } from '@/onboarding/models/progressive';
import { activityLogs } from '@/points/models/activityLogs';
import { records } from '@/points/models/records';
import { myCoupon } from '@/rewards/models/myCoupon';
import { offerContainer } from '@/rewards/models/offerContainer';
import { offerList } from '@/rewards/models/offerList';
import { extraRewardsCampaign } from '@/scanner/models/extraRewardsCampaign';
import { photoTakingPreview } from '@/scanner/models/photoTakingPreview';
import { receiptModel } from '@/scanner/models/receiptModel';
import { rewardCode } from '@/scanner/models/rewardCode';
import { scanner } from '@/scanner/models/scanner';
import { uploadFile } from '@/scanner/models/uploadFile';
import { featureStates } from '@/shell/models/featureStates';
import { splashAd } from '@/shell/models/splashAd';
import { startUp } from '@/shell/models/startUp';
import { TramexHome } from '@/shell/models/TramexHome';
import { stepCampaignModel } from '@/steps/models/stepCampaignModel';

export const models: AnyModel[] = [
  campaignList,
  campaignAllList,
  settings,
  users,
  offerContainer,
  offerList,
  inboxMessages,
  paging,
  openTries,
  location,
  campaignDetail,
  myCoupon,
  buyCoupon,
  userInfoTemp,
  activityLogs,
  stores,
  records,
  uploadFile,
  discover,
  TramexHome,
  tramexEarningCampaign,
  earningCampaignList,
  photoTakingPreview,
  stepCampaignModel,
  guidePreview,
  missionList,
  community,
  newsFeedModel,
  startUp,
  progressive,
  barcode,
  receiptModel,
  splashAd,
  rewardCode,
  referral,
  whatToDoNext,
  extraRewardsCampaign,
  scanner,
  featureStates,
];
