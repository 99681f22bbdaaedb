import { activityLog } from '@/localisation/texts/en/activityLog';
import { brisel } from '@/localisation/texts/en/brisel';
import { campaignDetail } from '@/localisation/texts/en/campaignDetail';
import { coupon } from '@/localisation/texts/en/coupon';
import { discover } from '@/localisation/texts/en/discover';
import { discoverV2 } from '@/localisation/texts/en/discoverV2';
import { home } from '@/localisation/texts/en/home';
import { inbox } from '@/localisation/texts/en/inbox';
import { mission } from '@/localisation/texts/en/mission';
import { ocl } from '@/localisation/texts/en/ocl';
import { offer } from '@/localisation/texts/en/offer';
import { onBoarding } from '@/localisation/texts/en/onBoarding';
import { progressive } from '@/localisation/texts/en/progressive';
import { rating } from '@/localisation/texts/en/rating';
import { record } from '@/localisation/texts/en/record';
import { rideCampaign } from '@/localisation/texts/en/rideCampaign';
import { root } from '@/localisation/texts/en/root';
import { stepCampaign } from '@/localisation/texts/en/stepCampaign';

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
