import { useEffect, useEffectEvent, useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { CampaignCardData } from '@/campaigns/records/card';
import { logEvent, logScreen } from '@/core/analytics';
import { Carousel } from '@/kit/Carousel';
import { scaleSize } from '@/kit/look/sizes';

/** The two campaign sections of the home tab, in the order of their tabs. */
export const CampaignHomeSection = [
  { name: 'home_earn', value: 'EARN_SECTION', ga_name: 'home/earn/campaign_list' },
  { name: 'home_redeem', value: 'REDEEM_SECTION', ga_name: 'home/redeem/campaign_list' },
] as const;
export type HomeSection = (typeof CampaignHomeSection)[number]['value'];

type BaseSlideCampaignsProps = {
  from: HomeSection | 'discover';
  /** At most eight campaigns. */
  campaignList?: CampaignCardData[];
  renderItem: (card: { item: CampaignCardData; index: number }) => ReactElement;
  /** A placeholder while there are no campaigns. */
  renderLoadingItem?: () => ReactNode;
  /** The width of a card, including the gap before it. */
  itemWidth?: number;
  extraStyle?: StyleProp<ViewStyle>;
  onScrollBeginDrag?: () => void;
  onScrollEndDrag?: () => void;
  /** The section that is visible. The home tab renders both carousels, but hides one. */
  homeSectionSelected?: HomeSection;
};

const ordinals = ['1st', '2nd', '3rd', '4th', '5th', '6th', '7th', '8th'];

/** An endless carousel of campaigns. */
export function BaseSlideCampaigns(props: BaseSlideCampaignsProps) {
  const { from, campaignList = [], renderItem, renderLoadingItem, itemWidth = scaleSize(267), extraStyle } = props;
  const { onScrollBeginDrag, onScrollEndDrag, homeSectionSelected = 'EARN_SECTION' } = props;
  const [page, setPage] = useState(0);
  const count = campaignList.length;
  const currentPage = page < count ? page : 0;

  const section = CampaignHomeSection.find(({ value }) => value === from);
  const listName = section?.ga_name ?? 'discover/campaign_list';
  const logCardScreen = (index: number) => logScreen(`${listName}/${ordinals[index]}_card`);
  const logImpression = (index: number) => {
    const id = campaignList[index]?.campaignId;
    if (!id) return;
    logEvent('campaign_impression', { id });
    if (!section || from === homeSectionSelected) logCardScreen(index);
  };
  const logFirst = useEffectEvent(() => logImpression(currentPage));
  useEffect(() => logFirst(), [count]);
  const logSection = useEffectEvent(() => {
    if (count && from === homeSectionSelected) logCardScreen(currentPage);
  });
  useEffect(() => logSection(), [from, homeSectionSelected]);

  const handlePageChange = (index: number) => {
    onScrollEndDrag?.();
    setPage(index);
    logImpression(index);
    const item_id = campaignList[index]?.campaignId;
    if (item_id) logEvent('view_list_item', { content_type: 'user_scroll', item_id, list_name: listName });
  };

  if (!count) return renderLoadingItem?.();
  return (
    <Carousel
      loop
      data={campaignList}
      width={itemWidth}
      page={currentPage}
      onSwipeStart={onScrollBeginDrag}
      onSettle={handlePageChange}
      renderPage={(item, index) => renderItem({ item, index })}
      style={[styles.carousel, extraStyle]}
    />
  );
}

const styles = StyleSheet.create({ carousel: { minHeight: scaleSize(276) } });
