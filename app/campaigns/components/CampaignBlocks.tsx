import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CouponPoints } from '@/campaigns/components/CouponPoints';
import { CAMPAIGN_LINK_BUTTON_TYPE, CAMPAIGN_TYPE_COUPON, type CampaignType } from '@/campaigns/records/campaign';
import type { CampaignDetailData } from '@/campaigns/records/detail';
import { BaseText } from '@/components/base/BaseText';
import { CustomButton } from '@/components/base/Buttons';
import { WHITE } from '@/components/base/colours';
import { bottomSheetContentPadding, bottomSheetPanelInsets, scaleFontSize, scaleSize } from '@/components/base/sizes';
import { theme } from '@/components/base/theme';
import { logContentItem, logEvent } from '@/core/analytics';
import { handleOpenLink } from '@/core/links';

export function CampaignTag({ campaignType, tag }: { campaignType?: CampaignType; tag?: string[] }) {
  if (!tag?.length) return null;
  return (
    <View style={[styles.tags, campaignType === CAMPAIGN_TYPE_COUPON && styles.centred]}>
      {tag.slice(0, 4).map((text, index) => (
        <View key={index} style={styles.tag}>
          <BaseText style={styles.tagText}>{text}</BaseText>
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
      <CouponPoints {...{ isCoupon, requiredPoints, discountRequiredPoints, smallSize, noImage }} />
    </View>
  );
}

type CampaignSeeMoreProps = {
  data: CampaignDetailData;
  /** Stands over the lower edge of the page, where a message has no action bar. */
  sticky?: boolean;
};

/** Follows the link that a campaign advertises. */
export function CampaignSeeMore({ data, sticky = false }: CampaignSeeMoreProps) {
  const insets = useSafeAreaInsets();
  const { campaignId, adLink, linkButtonType, isPinned } = data.adLink;
  if (linkButtonType !== CAMPAIGN_LINK_BUTTON_TYPE.detailPage || !adLink) return null;
  if (sticky && !isPinned) return null;
  // The end of the content scrolls clear of the pinned button.
  if (!sticky && isPinned) return <View style={{ height: bottomSheetContentPadding(insets, scaleSize(66)) }} />;

  const press = () => {
    logEvent('campaign_action_button_click', { id: campaignId });
    logContentItem('user_click', 'campaign_detail_ad_link');
    handleOpenLink(adLink);
  };
  return (
    <View style={sticky ? [styles.pinned, bottomSheetPanelInsets(insets, scaleSize(20))] : styles.inContent}>
      <CustomButton text="campaignDetail.seeMore" onPress={press} extraButtonText={styles.more} />
    </View>
  );
}

const styles = StyleSheet.create({
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: theme.spacing[8],
    marginTop: theme.spacing[16],
    marginHorizontal: theme.spacing[16],
  },
  centred: { justifyContent: 'center' },
  tag: {
    paddingVertical: scaleSize(3),
    paddingHorizontal: scaleSize(10),
    borderWidth: 1,
    borderRadius: scaleSize(100),
    borderColor: theme.description,
  },
  tagText: { fontFamily: theme.fontRegular, fontSize: scaleFontSize(12), color: theme.description },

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
  more: { fontSize: scaleFontSize(14) },
});
