import { memo } from 'react';
import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { LeftDaysDisplay, TagDisplay } from '@/campaigns/components/CardBadges';
import { RewardRow } from '@/campaigns/components/RewardRow';
import { clickCampaignCard } from '@/campaigns/flows';
import type { CampaignCardData } from '@/campaigns/records/card';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type CardItemV2Props = {
  campaign?: CampaignCardData;
  imageStyle?: StyleProp<ImageStyle>;
  itemDetailInfoSectionStyle?: StyleProp<ViewStyle>;
};

/** More than so many are company; fewer are not counted in public. */
const fewPeople = 30;

/** A campaign as wide as the page: its picture, its partners and its reward. */
export const CardItemV2 = memo(
  function CardItemV2({ campaign, imageStyle, itemDetailInfoSectionStyle }: CardItemV2Props) {
    const t = useText();
    if (!campaign) return null;
    const { participatePeople = 0, doubleTagConfig, discountTagConfig, leftDays } = campaign;
    return (
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        onPress={() => clickCampaignCard(campaign)}
        style={styles.card}
      >
        <CustomFastImage source={{ uri: campaign.campaignPhoto }} imageStyle={[styles.picture, imageStyle]} />
        <TagDisplay doubleTagConfig={doubleTagConfig} discountTagConfig={discountTagConfig} />
        <View style={[styles.texts, itemDetailInfoSectionStyle]}>
          <BaseText numberOfLines={1} style={styles.brands}>
            {campaign.allBrandsNameDisplay}
          </BaseText>
          <BaseText numberOfLines={2} style={styles.name}>
            {campaign.campaignDescription}
          </BaseText>
          <View style={styles.foot}>
            <RewardRow {...campaign.valueConfig} />
            {participatePeople > fewPeople && (
              <View style={styles.people}>
                <Image source={require('@assets/images/peopleJoined.png')} style={styles.peopleIcon} />
                <BaseText style={styles.peopleText}>{t('peopleJoined', { people: participatePeople })}</BaseText>
              </View>
            )}
          </View>
        </View>
        <LeftDaysDisplay leftDays={leftDays} />
      </TouchableOpacity>
    );
  },
  (before, after) => before.campaign?.campaignId === after.campaign?.campaignId,
);

const width = scaleSize(343);
const corner = scaleSize(5);

const styles = StyleSheet.create({
  card: {
    width,
    marginLeft: theme.spacing[16],
    marginBottom: theme.spacing[24],
    borderRadius: corner,
    backgroundColor: WHITE,
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.12)',
  },
  picture: { width, height: scaleSize(226), borderRadius: corner },
  texts: { gap: theme.spacing[4], padding: theme.spacing[8] },
  brands: { ...theme.P1, color: theme.secondaryFontColor },
  name: { ...theme.P2, color: theme.secondaryFontColor },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  people: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  peopleIcon: { width: scaleSize(16), height: scaleSize(16) },
  peopleText: { ...regular(12), color: theme.description },
});
