import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { LeftDaysDisplay, TagDisplay } from '@/campaigns/components/CardBadges';
import { offerItemSize, offerPictureSize } from '@/campaigns/components/OfferItemV2';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { clickCampaignCard } from '@/campaigns/flows';
import { CAMPAIGN_TYPE_COUPON } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';

/** A campaign that runs at a store or with a partner, as large as the card of a coupon. */
export const StoreCampaignCard = memo(function StoreCampaignCard({ campaign }: { campaign?: CampaignCardData }) {
  if (!campaign || campaign.type === CAMPAIGN_TYPE_COUPON) return null;
  const { doubleTagConfig, discountTagConfig } = campaign;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => clickCampaignCard(campaign)}
      style={styles.card}
    >
      <CustomFastImage source={{ uri: campaign.campaignPhoto }} imageStyle={styles.picture} />
      <TagDisplay smallSize {...{ doubleTagConfig, discountTagConfig }} />
      <View style={styles.texts}>
        <BaseText numberOfLines={1} style={styles.brand}>
          {campaign.brandName}
        </BaseText>
        <BaseText numberOfLines={3} style={styles.name}>
          {campaign.campaignDescription}
        </BaseText>
        <View style={styles.rewards}>
          <RewardRow {...campaign.valueConfig} />
        </View>
      </View>
      <LeftDaysDisplay leftDays={campaign.leftDays} />
    </TouchableOpacity>
  );
});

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
  texts: { flex: 1, gap: theme.spacing[4], paddingTop: theme.spacing[8], paddingHorizontal: theme.spacing[12] },
  brand: { ...bold(12), color: theme.secondaryFontColor },
  name: { ...semiBold(12), color: theme.secondaryFontColor },
  rewards: { marginTop: 'auto', marginBottom: scaleSize(14) },
});
