import { memo } from 'react';
import { Image, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { CampaignCard } from '@/campaigns/components/CampaignCard';
import { RewardRow } from '@/campaigns/components/RewardRow';
import type { CampaignCardData } from '@/campaigns/records/card';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type CardItemV2Props = {
  campaign?: CampaignCardData;
  imageStyle?: StyleProp<ImageStyle>;
  itemDetailInfoSectionStyle?: StyleProp<ViewStyle>;
};

/** Shows the number of participants only above this, because a small number puts people off. */
const fewPeople = 30;

/** A campaign's card that is as wide as the page, with its picture, partners and reward. */
export const CardItemV2 = memo(function CardItemV2({
  campaign,
  imageStyle,
  itemDetailInfoSectionStyle,
}: CardItemV2Props) {
  const t = useText();
  if (!campaign) return null;
  const { participatePeople = 0 } = campaign;
  return (
    <CampaignCard
      campaign={campaign}
      style={styles.card}
      pictureStyle={[styles.picture, imageStyle]}
      textsStyle={[styles.texts, itemDetailInfoSectionStyle]}
    >
      <View style={styles.foot}>
        <RewardRow {...campaign.valueConfig} />
        {participatePeople > fewPeople && (
          <View style={styles.people}>
            <Image source={require('@assets/images/peopleJoined.png')} style={styles.peopleIcon} />
            <BaseText style={styles.peopleText}>{t('peopleJoined', { people: participatePeople })}</BaseText>
          </View>
        )}
      </View>
    </CampaignCard>
  );
});

const width = scaleSize(343);
const corner = scaleSize(5);

const styles = StyleSheet.create({
  card: { width, marginBottom: theme.spacing[24], borderRadius: corner },
  picture: { width, height: scaleSize(226), borderRadius: corner },
  texts: { padding: theme.spacing[8] },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  people: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  peopleIcon: { width: scaleSize(16), height: scaleSize(16) },
  peopleText: { ...regular(12), color: theme.description },
});
