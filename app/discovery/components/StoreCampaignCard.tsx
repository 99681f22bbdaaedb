import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CampaignCard } from '@/campaigns/components/CampaignCard';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { CAMPAIGN_TYPE_COUPON } from '@/campaigns/records/campaign';
import type { CampaignCardData } from '@/campaigns/records/card';
import { scaleSize } from '@/kit/look/sizes';

/** A campaign that runs at a store or with a partner, as large as the card of a coupon. */
export const StoreCampaignCard = memo(function StoreCampaignCard({ campaign }: { campaign?: CampaignCardData }) {
  if (!campaign || campaign.type === CAMPAIGN_TYPE_COUPON) return null;
  const { rewardCoupon: coupons, hasPlusSymbol } = campaign.valueConfig;
  return (
    <CampaignCard isSmall campaign={campaign}>
      <View style={styles.rewards}>
        {/* The number alone: there is less room than on other cards. */}
        <RewardRow
          {...campaign.valueConfig}
          couponRewardText={coupons ? `${coupons}${hasPlusSymbol ? '+' : ''}` : undefined}
        />
      </View>
    </CampaignCard>
  );
});

const styles = StyleSheet.create({ rewards: { marginTop: 'auto', marginBottom: scaleSize(14) } });
