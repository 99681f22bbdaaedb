import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CampaignCard } from '@/campaigns/components/CampaignCard';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { CAMPAIGN_TYPE_COUPON } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { scaleSize } from '@/kit/look/sizes';

/** The small card of a campaign on a store's or partner's page. It has the size of a coupon card. */
export const StoreCampaignCard = memo(function StoreCampaignCard({ campaign }: { campaign?: CampaignCardData }) {
  if (!campaign || campaign.type === CAMPAIGN_TYPE_COUPON) return null;
  const { rewardCoupon: coupons, hasPlusSymbol } = campaign.valueConfig;
  return (
    <CampaignCard isSmall campaign={campaign}>
      <View style={styles.rewards}>
        {/* Only the number of coupons, because this card has less space than others. */}
        <RewardRow
          {...campaign.valueConfig}
          couponRewardText={coupons ? `${coupons}${hasPlusSymbol ? '+' : ''}` : undefined}
        />
      </View>
    </CampaignCard>
  );
});

const styles = StyleSheet.create({ rewards: { marginTop: 'auto', marginBottom: scaleSize(14) } });
