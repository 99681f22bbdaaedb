import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CouponPoints } from '@/campaigns/components/CouponPoints';
import { CAMPAIGN_LINK_BUTTON_TYPE, CAMPAIGN_TYPE_COUPON, type CampaignType } from '@/campaigns/records/campaign';
import { type DiscountTag, type DoubleTag, tagsOf } from '@/campaigns/records/card';
import type { CampaignDetailData } from '@/campaigns/records/detail';
import { logContentItem, logEvent } from '@/core/analytics';
import { handleOpenLink } from '@/core/links';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { GREY_FOR_LINE, MUSTARD_5, WHITE, YELLOW_LIGHT } from '@/kit/look/colours';
import { bottomSheetContentPadding, bottomSheetPanelInsets, scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { useText } from '@/localisation/useText';

// The short sections of a campaign's page. Each renders nothing if it does not apply to the campaign.

type BasicInfoProps = {
  campaignType?: CampaignType;
  name?: string;
  endDate?: string | null;
  hideEndDateForce?: boolean;
  doubleTagConfig?: Partial<DoubleTag> | null;
  discountTagConfig?: DiscountTag | null;
};

export function BasicInfo(props: BasicInfoProps) {
  const { campaignType, name, endDate, hideEndDateForce, doubleTagConfig, discountTagConfig } = props;
  const tags = tagsOf(doubleTagConfig, discountTagConfig);
  const isCentred = campaignType === CAMPAIGN_TYPE_COUPON;
  return (
    <View style={[styles.basic, isCentred && styles.centred]}>
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map(({ text, background, color }) => (
            <View key={text} style={[styles.tag, { backgroundColor: background }]}>
              <BaseText style={[styles.tagText, { color }]}>{text}</BaseText>
            </View>
          ))}
        </View>
      )}
      <BaseText role="heading" style={[styles.name, isCentred && styles.centredText]}>
        {name}
      </BaseText>
      {!hideEndDateForce && !!endDate && <BaseText style={styles.endDate}>{endDate}</BaseText>}
    </View>
  );
}

type CarbonSavedProps = { isEarning?: boolean; carbonRewardText?: string | null; joined?: number };

/** Hides the number of participants below this, because a small number puts people off. */
const minParticipants = 30;

export function CampaignDetailCarbonSaved({ isEarning, carbonRewardText, joined = 0 }: CarbonSavedProps) {
  const t = useText();
  const isJoinedShown = joined >= minParticipants;
  if (!isEarning || (!carbonRewardText && !isJoinedShown)) return null;
  return (
    <View style={styles.carbon}>
      {!!carbonRewardText && (
        <>
          <Image source={require('@assets/images/carbonSavingIcon.png')} style={styles.carbonIcon} />
          <BaseText style={styles.carbonText}>{carbonRewardText}</BaseText>
        </>
      )}
      {!!carbonRewardText && isJoinedShown && <View style={styles.separator} />}
      {isJoinedShown && (
        <>
          <Image source={require('@assets/images/peopleJoined.png')} style={styles.peopleIcon} />
          <BaseText style={styles.joined}>{t('peopleJoined', { people: joined })}</BaseText>
        </>
      )}
    </View>
  );
}

type CouponLeftProps = { isCoupon?: boolean; showStock?: boolean; leftStock?: number | null; lastUpdateTime?: string };

export function CouponLeft({ isCoupon, showStock, leftStock, lastUpdateTime }: CouponLeftProps) {
  const t = useText();
  if (!isCoupon || !showStock) return null;
  return (
    <View style={styles.stock}>
      <Image source={require('@assets/images/couponStock.png')} style={styles.stockIcon} />
      <View style={styles.stockTexts}>
        <BaseText style={styles.stockTitle}>{t('campaignDetail.couponLeft')}</BaseText>
        <BaseText style={styles.stockTime}>{`${t('campaignDetail.lastUpdated')} ${lastUpdateTime}`}</BaseText>
      </View>
      <BaseText style={styles.stockCount}>{enLocaleNumberFormatter(leftStock)}</BaseText>
    </View>
  );
}

type SummaryProps = { summary?: string | null; containerStyle?: StyleProp<ViewStyle> };

export function Summary({ summary, containerStyle }: SummaryProps) {
  if (!summary) return null;
  return (
    <View style={[styles.summary, containerStyle]}>
      <Image source={require('@assets/images/campaignSummary.png')} style={styles.star} />
      <View style={styles.summaryText}>
        <CustomMarkDown>{summary}</CustomMarkDown>
      </View>
    </View>
  );
}

const side = theme.spacing[16];

export function CampaignTag({ campaignType, tag }: { campaignType?: CampaignType; tag?: string[] }) {
  if (!tag?.length) return null;
  return (
    <View style={[styles.frameTags, campaignType === CAMPAIGN_TYPE_COUPON && styles.centredTags]}>
      {tag.slice(0, 4).map((text, index) => (
        <View key={index} style={styles.frameTag}>
          <BaseText style={styles.frameTagText}>{text}</BaseText>
        </View>
      ))}
    </View>
  );
}

type RequiredCouponPointsProps = Parameters<typeof CouponPoints>[0];

export function RequiredCouponPoints(props: RequiredCouponPointsProps) {
  const { isCoupon, requiredPoints, discountRequiredPoints, smallSize, noImage } = props;
  if (!isCoupon) return null;
  return (
    <View style={styles.points}>
      <CouponPoints
        isCoupon={isCoupon}
        requiredPoints={requiredPoints}
        discountRequiredPoints={discountRequiredPoints}
        smallSize={smallSize}
        noImage={noImage}
      />
    </View>
  );
}

type CampaignSeeMoreProps = {
  data: CampaignDetailData;
  /** Pinned to the bottom of the page. Used for messages, which have no action bar. */
  sticky?: boolean;
};

/** The button that opens the campaign's link. */
export function CampaignSeeMore({ data, sticky = false }: CampaignSeeMoreProps) {
  const insets = useSafeAreaInsets();
  const { campaignId, adLink, linkButtonType, isPinned } = data.adLink;
  if (linkButtonType !== CAMPAIGN_LINK_BUTTON_TYPE.detailPage || !adLink) return null;
  if (sticky && !isPinned) return null;
  // A spacer, so that the pinned button does not cover the end of the content.
  if (!sticky && isPinned) return <View style={{ height: bottomSheetContentPadding(insets, scaleSize(66)) }} />;

  const press = () => {
    logEvent('campaign_action_button_click', { id: campaignId });
    logContentItem('user_click', 'campaign_detail_ad_link');
    handleOpenLink(adLink);
  };
  return (
    <View style={sticky ? [styles.pinned, bottomSheetPanelInsets(insets, scaleSize(20))] : styles.inContent}>
      <CustomButton text="campaignDetail.seeMore" onPress={press} />
    </View>
  );
}

const styles = StyleSheet.create({
  basic: { marginTop: theme.spacing[20], marginHorizontal: side, gap: theme.spacing[8], alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  centredText: { textAlign: 'center' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(6) },
  tag: { paddingVertical: scaleSize(3), paddingHorizontal: theme.spacing[8], borderRadius: scaleSize(4) },
  tagText: { ...bold(12) },
  name: { ...bold(20), color: theme.primaryFontColor },
  endDate: { ...regular(14), color: theme.descriptionSecondary },

  carbon: { flexDirection: 'row', alignItems: 'center', marginTop: theme.spacing[12], marginHorizontal: side },
  carbonIcon: { width: scaleSize(28), height: scaleSize(28), marginRight: scaleSize(6) },
  carbonText: { ...bold(18), color: theme.carbonColor },
  separator: {
    width: 1,
    height: scaleSize(20),
    marginHorizontal: theme.spacing[12],
    backgroundColor: GREY_FOR_LINE,
  },
  peopleIcon: { width: scaleSize(20), height: scaleSize(20), marginRight: scaleSize(6) },
  joined: { ...regular(14), color: theme.secondaryFontColor },

  stock: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    marginTop: theme.spacing[20],
    marginHorizontal: side,
    paddingVertical: theme.spacing[12],
    paddingHorizontal: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  stockIcon: { width: scaleSize(36), height: scaleSize(36) },
  stockTexts: { flex: 1, gap: scaleSize(2) },
  stockTitle: { ...semiBold(14), color: theme.secondaryFontColor },
  stockTime: { ...regular(11), color: theme.descriptionSecondary },
  stockCount: { ...bold(24), color: theme.primaryFontColor },

  summary: {
    flexDirection: 'row',
    gap: theme.spacing[8],
    marginTop: theme.spacing[20],
    marginHorizontal: side,
    padding: theme.spacing[12],
    borderRadius: scaleSize(12),
    borderWidth: 1,
    borderColor: MUSTARD_5,
    backgroundColor: YELLOW_LIGHT,
  },
  star: { width: scaleSize(20), height: scaleSize(20) },
  summaryText: { flex: 1 },

  frameTags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: theme.spacing[8],
    marginTop: theme.spacing[16],
    marginHorizontal: theme.spacing[16],
  },
  centredTags: { justifyContent: 'center' },
  frameTag: {
    paddingVertical: scaleSize(3),
    paddingHorizontal: scaleSize(10),
    borderWidth: 1,
    borderRadius: scaleSize(100),
    borderColor: theme.description,
  },
  frameTagText: { ...regular(12), color: theme.description },

  points: { marginTop: theme.spacing[12] },

  inContent: { marginTop: scaleSize(25) },
  pinned: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: scaleSize(20),
    backgroundColor: WHITE,
  },
});
