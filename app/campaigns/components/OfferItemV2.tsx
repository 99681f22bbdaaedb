import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { LeftDaysDisplay, TagDisplay } from '@/campaigns/components/CardBadges';
import { CouponPoints } from '@/campaigns/components/CouponPoints';
import { clickCampaignCard } from '@/campaigns/flows';
import { CAMPAIGN_TYPE_COUPON } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { logScreen } from '@/core/analytics';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** A coupon to be had for points, half as wide as the page. */
export const OfferItemV2 = memo(function OfferItemV2({ campaign }: { campaign?: CampaignCardData }) {
  const t = useText();
  if (campaign?.type !== CAMPAIGN_TYPE_COUPON) return null;
  const { requiredPoints, discountRequiredPoints, doubleTagConfig, discountTagConfig } = campaign;
  const open = () => {
    logScreen(`rewards/${campaign.campaignId}/detail_page`);
    clickCampaignCard(campaign);
  };
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={open} style={styles.card}>
      <View>
        <CustomFastImage source={{ uri: campaign.campaignPhoto }} imageStyle={styles.picture} />
        <TagDisplay smallSize {...{ doubleTagConfig, discountTagConfig }} />
        {!campaign.buyCouponData.stock && (
          <View style={styles.noStock}>
            <BaseText style={styles.noStockText}>{t('offer_out_of_stock')}</BaseText>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <BaseText numberOfLines={1} style={styles.brand}>
          {campaign.brandName}
        </BaseText>
        <BaseText numberOfLines={3} style={styles.name}>
          {campaign.campaignDescription}
        </BaseText>
        <View style={styles.price}>
          {requiredPoints === 0 ? (
            <BaseText style={styles.free}>{t('offer_free')}</BaseText>
          ) : (
            <CouponPoints isCoupon {...{ requiredPoints, discountRequiredPoints }} />
          )}
        </View>
      </View>
      <LeftDaysDisplay leftDays={campaign.leftDays} />
    </TouchableOpacity>
  );
});

export const offerItemSize = { width: scaleSize(162), height: scaleSize(222) };
export const offerPictureSize = { width: offerItemSize.width, height: scaleSize(108) };
const corner = scaleSize(8);

const styles = StyleSheet.create({
  card: {
    ...offerItemSize,
    marginLeft: theme.spacing[16],
    borderRadius: corner,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.12)',
  },
  picture: { ...offerPictureSize, borderTopLeftRadius: corner, borderTopRightRadius: corner },
  noStock: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: scaleSize(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.tagOutOfStock,
  },
  noStockText: { ...bold(12), color: theme.secondaryFontColor },
  texts: { flex: 1, gap: theme.spacing[4], paddingTop: theme.spacing[8], paddingHorizontal: theme.spacing[12] },
  brand: { ...bold(12), color: theme.secondaryFontColor },
  name: { ...semiBold(12), color: theme.secondaryFontColor },
  price: { marginTop: 'auto', marginBottom: theme.spacing[8] },
  free: { ...bold(18), color: theme.secondaryFontColor },
});
