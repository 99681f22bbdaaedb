import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CampaignCard } from '@/campaigns/components/CampaignCard';
import { CouponPrice } from '@/campaigns/components/CouponPoints';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { clickCampaignCard } from '@/campaigns/flows';
import { CAMPAIGN_TYPE_COUPON, CAMPAIGN_TYPE_GENERAL_MESSAGE, type CampaignType } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

/** The card of a campaign in the "What's new" section of the home tab. */
export const HomeFeaturedCampaignV2 = memo(function HomeFeaturedCampaignV2({
  campaign,
}: {
  campaign?: CampaignCardData;
}) {
  if (!campaign) return null;
  const { type, valueConfig, requiredPoints, discountRequiredPoints } = campaign;
  return (
    <CampaignCard
      campaign={campaign}
      onPress={() => clickCampaignCard(campaign, 'homepage_card_ad_link')}
      style={styles.card}
      pictureStyle={styles.picture}
      textsStyle={styles.texts}
      nameStyle={styles.name}
      sign={<TypeDisplay type={type} />}
    >
      <View style={styles.reward}>
        <RewardRow
          isLarge
          pointRewardText={valueConfig.pointRewardText}
          carbonRewardText={valueConfig.carbonRewardText}
        />
        {type === CAMPAIGN_TYPE_COUPON && (
          <CouponPrice requiredPoints={requiredPoints} discountRequiredPoints={discountRequiredPoints} />
        )}
      </View>
    </CampaignCard>
  );
});

/** The icon on the picture: a coupon if the campaign sells one for points, or a coin if it gives points. */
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
  card: { ...campaignCardSize, marginTop: theme.spacing[24] },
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
  texts: { flex: 1, gap: scaleSize(2), paddingHorizontal: theme.spacing[8], paddingTop: theme.spacing[8] },
  // Always two lines high, so that the rewards of all cards are at the same height.
  name: { minHeight: scaleSize(36) },
  reward: { flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(6) },
});
