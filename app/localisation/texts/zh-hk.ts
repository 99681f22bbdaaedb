import { activityLog } from '@/localisation/texts/zh-hk/activityLog';
import { brisel } from '@/localisation/texts/zh-hk/brisel';
import { campaignDetail } from '@/localisation/texts/zh-hk/campaignDetail';
import { coupon } from '@/localisation/texts/zh-hk/coupon';
import { discover } from '@/localisation/texts/zh-hk/discover';
import { discoverV2 } from '@/localisation/texts/zh-hk/discoverV2';
import { home } from '@/localisation/texts/zh-hk/home';
import { inbox } from '@/localisation/texts/zh-hk/inbox';
import { mission } from '@/localisation/texts/zh-hk/mission';
import { ocl } from '@/localisation/texts/zh-hk/ocl';
import { offer } from '@/localisation/texts/zh-hk/offer';
import { onBoarding } from '@/localisation/texts/zh-hk/onBoarding';
import { progressive } from '@/localisation/texts/zh-hk/progressive';
import { rating } from '@/localisation/texts/zh-hk/rating';
import { record } from '@/localisation/texts/zh-hk/record';
import { rideCampaign } from '@/localisation/texts/zh-hk/rideCampaign';
import { root } from '@/localisation/texts/zh-hk/root';
import { stepCampaign } from '@/localisation/texts/zh-hk/stepCampaign';

export const texts = {
  ...root,
  campaignDetail,
  offer,
  coupon,
  discover,
  discoverV2,
  activityLog,
  onBoarding,
  stepCampaign,
  rideCampaign,
  inbox,
  mission,
  progressive,
  rating,
  ocl,
  home,
  brisel,
  record,
};
