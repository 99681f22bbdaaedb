import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CampaignCard } from '@/campaigns/components/CampaignCard';
import { CouponPrice } from '@/campaigns/components/CouponPoints';
import { clickCampaignCard } from '@/campaigns/flows';
import { CAMPAIGN_TYPE_COUPON } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { logScreen } from '@/core/analytics';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The card of a coupon that members can redeem. It is half as wide as the page. */
export const OfferItemV2 = memo(function OfferItemV2({ campaign }: { campaign?: CampaignCardData }) {
  const t = useText();
  if (campaign?.type !== CAMPAIGN_TYPE_COUPON) return null;
  const { requiredPoints, discountRequiredPoints } = campaign;
  const open = () => {
    logScreen(`rewards/${campaign.campaignId}/detail_page`);
    clickCampaignCard(campaign);
  };
  const noStock = !campaign.buyCouponData.stock && (
    <View style={styles.noStock}>
      <BaseText style={styles.noStockText}>{t('offer_out_of_stock')}</BaseText>
    </View>
  );
  return (
    <CampaignCard isSmall campaign={campaign} onPress={open} sign={noStock}>
      <View style={styles.price}>
        <CouponPrice requiredPoints={requiredPoints} discountRequiredPoints={discountRequiredPoints} />
      </View>
    </CampaignCard>
  );
});

const styles = StyleSheet.create({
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
  price: { marginTop: 'auto', marginBottom: theme.spacing[8] },
});
