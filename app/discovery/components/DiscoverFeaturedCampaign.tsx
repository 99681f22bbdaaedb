import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CampaignCard } from '@/campaigns/components/CampaignCard';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { clickCampaignCard } from '@/campaigns/flows';
import type { CampaignCardData } from '@/campaigns/records/card';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

/** A campaign's card in the "Happenings" section of the discover tab. */
export const DiscoverFeaturedCampaign = memo(function DiscoverFeaturedCampaign({
  campaign,
}: {
  campaign?: CampaignCardData;
}) {
  if (!campaign) return null;
  return (
    <CampaignCard
      campaign={campaign}
      onPress={() => clickCampaignCard(campaign, 'discover_campaign_card_ad_link')}
      style={styles.card}
      pictureStyle={styles.picture}
      textsStyle={styles.texts}
      nameStyle={styles.name}
    >
      <View style={styles.rewards}>
        <RewardRow {...campaign.valueConfig} />
      </View>
    </CampaignCard>
  );
});

const width = scaleSize(251);
const corner = scaleSize(12);

const styles = StyleSheet.create({
  card: { width, marginTop: theme.spacing[16], borderRadius: corner },
  picture: { width, height: scaleSize(166), borderTopLeftRadius: corner, borderTopRightRadius: corner },
  texts: { padding: theme.spacing[12] },
  // Always two lines high, so that the rewards of neighbouring cards are level.
  name: { minHeight: scaleSize(36) },
  rewards: { minHeight: scaleSize(20), justifyContent: 'center' },
});
