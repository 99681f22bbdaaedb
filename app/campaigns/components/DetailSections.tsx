import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CAMPAIGN_TYPE_COUPON, type CampaignType } from '@/campaigns/records/campaign';
import { tagsOf, type DiscountTag, type DoubleTag } from '@/campaigns/records/card';
import { BaseText } from '@/components/base/BaseText';
import { GREY_FOR_LINE, MUSTARD_5, WHITE, YELLOW_LIGHT } from '@/components/base/colours';
import { CustomMarkDown } from '@/components/base/Markdown';
import { scaleFontSize, scaleSize } from '@/components/base/sizes';
import { theme } from '@/components/base/theme';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { useText } from '@/localisation/useText';

// The short blocks of a campaign's page. Each draws nothing for a campaign that it does not suit.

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

/** So many are company; fewer are not counted in public. */
const shownFrom = 30;

export function CampaignDetailCarbonSaved({ isEarning, carbonRewardText, joined = 0 }: CarbonSavedProps) {
  const t = useText();
  const isJoinedShown = joined >= shownFrom;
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

const styles = StyleSheet.create({
  basic: { marginTop: theme.spacing[20], marginHorizontal: side, gap: theme.spacing[8], alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  centredText: { textAlign: 'center' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(6) },
  tag: { paddingVertical: scaleSize(3), paddingHorizontal: theme.spacing[8], borderRadius: scaleSize(4) },
  tagText: { fontFamily: theme.fontBold, fontSize: scaleFontSize(12) },
  name: { fontFamily: theme.fontBold, fontSize: scaleFontSize(20), color: theme.primaryFontColor },
  endDate: { fontFamily: theme.fontRegular, fontSize: scaleFontSize(14), color: theme.descriptionSecondary },

  carbon: { flexDirection: 'row', alignItems: 'center', marginTop: theme.spacing[12], marginHorizontal: side },
  carbonIcon: { width: scaleSize(28), height: scaleSize(28), marginRight: scaleSize(6) },
  carbonText: { fontFamily: theme.fontBold, fontSize: scaleFontSize(18), color: theme.carbonColor },
  separator: {
    width: 1,
    height: scaleSize(20),
    marginHorizontal: theme.spacing[12],
    backgroundColor: GREY_FOR_LINE,
  },
  peopleIcon: { width: scaleSize(20), height: scaleSize(20), marginRight: scaleSize(6) },
  joined: { fontFamily: theme.fontRegular, fontSize: scaleFontSize(14), color: theme.secondaryFontColor },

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
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.12)',
  },
  stockIcon: { width: scaleSize(36), height: scaleSize(36) },
  stockTexts: { flex: 1, gap: scaleSize(2) },
  stockTitle: { fontFamily: theme.fontSemiBold, fontSize: scaleFontSize(14), color: theme.secondaryFontColor },
  stockTime: { fontFamily: theme.fontRegular, fontSize: scaleFontSize(11), color: theme.descriptionSecondary },
  stockCount: { fontFamily: theme.fontBold, fontSize: scaleFontSize(24), color: theme.primaryFontColor },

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
});
