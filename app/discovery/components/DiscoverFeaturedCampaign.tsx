import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { LeftDaysDisplay, TagDisplay } from '@/campaigns/components/CardBadges';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { clickCampaignCard } from '@/campaigns/flows';
import { CAMPAIGN_LINK_BUTTON_TYPE } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { logContentItem } from '@/core/analytics';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

/** A campaign among the happenings of the discover tab. */
export const DiscoverFeaturedCampaign = memo(function DiscoverFeaturedCampaign({
  campaign,
}: {
  campaign?: CampaignCardData;
}) {
  if (!campaign) return null;
  const { doubleTagConfig, discountTagConfig } = campaign;
  const open = () => {
    if (campaign.linkButtonType === CAMPAIGN_LINK_BUTTON_TYPE.directly && campaign.adLink) {
      logContentItem('user_click', 'discover_campaign_card_ad_link');
    }
    clickCampaignCard(campaign);
  };
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={open} style={styles.card}>
      <CustomFastImage source={{ uri: campaign.campaignPhoto }} imageStyle={styles.picture} />
      <TagDisplay {...{ doubleTagConfig, discountTagConfig }} />
      <View style={styles.texts}>
        <BaseText numberOfLines={1} style={styles.brands}>
          {campaign.allBrandsNameDisplay}
        </BaseText>
        <BaseText numberOfLines={2} style={styles.name}>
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

const width = scaleSize(251);
const corner = scaleSize(12);

const styles = StyleSheet.create({
  card: {
    width,
    marginTop: theme.spacing[16],
    marginLeft: theme.spacing[16],
    borderRadius: corner,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.12)',
  },
  picture: { width, height: scaleSize(166), borderTopLeftRadius: corner, borderTopRightRadius: corner },
  texts: { gap: theme.spacing[4], padding: theme.spacing[12] },
  brands: { ...theme.P1, color: theme.secondaryFontColor },
  name: { ...theme.P2, minHeight: scaleSize(36), color: theme.secondaryFontColor },
  rewards: { minHeight: scaleSize(20), justifyContent: 'center' },
});
