import { memo } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { LeftDaysDisplay, TagDisplay } from '@/campaigns/components/CardBadges';
import { CouponPoints } from '@/campaigns/components/CouponPoints';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { clickCampaignCard } from '@/campaigns/flows';
import {
  CAMPAIGN_LINK_BUTTON_TYPE,
  CAMPAIGN_TYPE_COUPON,
  CAMPAIGN_TYPE_GENERAL_MESSAGE,
  type CampaignType,
} from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { logContentItem } from '@/core/analytics';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

/** A campaign among the home tab's news. */
export const HomeFeaturedCampaignV2 = memo(function HomeFeaturedCampaignV2({
  campaign,
}: {
  campaign?: CampaignCardData;
}) {
  if (!campaign) return null;
  const { type, doubleTagConfig, discountTagConfig, valueConfig, requiredPoints, discountRequiredPoints } = campaign;
  const open = () => {
    if (campaign.linkButtonType === CAMPAIGN_LINK_BUTTON_TYPE.directly && campaign.adLink) {
      logContentItem('user_click', 'homepage_card_ad_link');
    }
    clickCampaignCard(campaign);
  };
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={open} style={styles.card}>
      <View>
        <CustomFastImage source={{ uri: campaign.campaignPhoto }} imageStyle={styles.picture} />
        <TagDisplay {...{ doubleTagConfig, discountTagConfig }} />
        <TypeDisplay type={type} />
      </View>
      <View style={styles.texts}>
        <BaseText numberOfLines={1} style={styles.brands}>
          {campaign.allBrandsNameDisplay}
        </BaseText>
        <BaseText numberOfLines={2} style={styles.name}>
          {campaign.campaignDescription}
        </BaseText>
        <View style={styles.reward}>
          <RewardRow
            isLarge
            pointRewardText={valueConfig.pointRewardText}
            carbonRewardText={valueConfig.carbonRewardText}
          />
          <CouponPoints isCoupon={type === CAMPAIGN_TYPE_COUPON} {...{ requiredPoints, discountRequiredPoints }} />
        </View>
      </View>
      <LeftDaysDisplay leftDays={campaign.leftDays} />
    </TouchableOpacity>
  );
});

/** Tells in the picture whether a campaign gives points or takes them for a coupon. */
export function TypeDisplay({ type }: { type?: CampaignType }) {
  if (!type || type === CAMPAIGN_TYPE_GENERAL_MESSAGE) return null;
  return (
    <Image
      source={
        type === CAMPAIGN_TYPE_COUPON
          ? require('@assets/images/cardCouponWithBorder.png')
          : require('@assets/images/carbonCouponPointWithBorder.png')
      }
      style={styles.type}
    />
  );
}

export const campaignCardSize = { width: scaleSize(206), height: scaleSize(245) };
const corner = scaleSize(8);

const styles = StyleSheet.create({
  card: {
    ...campaignCardSize,
    marginTop: theme.spacing[24],
    marginLeft: theme.spacing[16],
    borderRadius: corner,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.12)',
  },
  picture: {
    width: campaignCardSize.width,
    height: scaleSize(136),
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
  },
  type: {
    position: 'absolute',
    left: theme.spacing[12],
    bottom: theme.spacing[12],
    width: scaleSize(34),
    height: scaleSize(34),
  },
  texts: { flex: 1, paddingHorizontal: theme.spacing[8], paddingTop: theme.spacing[8] },
  brands: { ...theme.P1, color: theme.secondaryFontColor },
  name: { ...theme.P2, minHeight: scaleSize(36), marginTop: scaleSize(2), color: theme.secondaryFontColor },
  reward: { flexDirection: 'row', alignItems: 'center', marginTop: theme.spacing[8] },
});
