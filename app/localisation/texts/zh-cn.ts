import { campaignDetail } from '@/localisation/texts/zh-cn/campaignDetail';
import { coupon } from '@/localisation/texts/zh-cn/coupon';
import { offer } from '@/localisation/texts/zh-cn/offer';
import { root } from '@/localisation/texts/zh-cn/root';

export const texts = {
  ...root,
  campaignDetail,
  offer,
  coupon,
};
