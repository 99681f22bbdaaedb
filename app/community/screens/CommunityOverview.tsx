import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommunitySummary } from '@/community/components/CommunitySummary';
import { CommunityTargetList } from '@/community/components/CommunityTargetList';
import { CommunityTotalCarbonSavings } from '@/community/components/CommunityTotals';
import { LeaveCommunity } from '@/community/components/LeaveCommunity';
import { NewsFeedTitle, NoNews, SingleNewsFeed } from '@/community/components/NewsRows';
import { loadNews } from '@/community/flows';
import { ownId } from '@/community/records/community';
import type { NewsFeed } from '@/community/records/news';
import { logScreen } from '@/core/analytics';
import { navigate, navReplace, useIsScreenFocused, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { MissingPage } from '@/kit/BlankPages';
import { LoadingCover } from '@/kit/LoadingPage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

/** The sections above the news, in this order. */
const sections = [CommunityTotalCarbonSavings, CommunityTargetList, NewsFeedTitle] as const;
type Section = (typeof sections)[number] | typeof NoNews;
const targetsIndex = sections.indexOf(CommunityTargetList);

const editHall = (forceUpdate = false) => {
  logScreen('community/edit_hall_page');
  navigate('JoinCommunityPopup', { isUpdate: true, forceUpdate });
};

const loadMore = () => {
  const { newsFeedList, endList, loading, loadingMore } = readState().newsFeedModel;
  if (endList || loading || loadingMore || !newsFeedList.length) return;
  dispatch(createAction('newsFeedModel/getNewsFeedListMore')());
};

const loadCommunity = () => dispatch(createAction('community/getCustomerCommunity')({ isOverview: true }));

const retryMs = 700;

/** The page of the member's community. A link may open a news item on top of it. */
export function CommunityOverview({ route: { params } }: ScreenProps<'CommunityOverview'>) {
  const { category, deeplinkNewFeedId: newsFeedId, deeplinkCommunityId: communityId } = params ?? {};
  const t = useText();
  const isCommunityLoaded = useStore(({ community }) => community.communityDetail.id !== undefined);
  const status = useStore((state) => state.community.overviewStatus);
  // A failed refresh does not replace totals that have loaded before.
  const hasFailed = useStore(({ community }) => status === 'failed' && community.totalCustomerJoined === null);
  const isOnTop = useIsScreenFocused();

  const handleOpen = useEffectEvent(() => {
    loadCommunity();
    if (newsFeedId) navigate('NewsFeedDetail', { newsFeedId, fromDeepLink: true, communityId });
  });
  useEffect(() => handleOpen(), []);
  useOnReconnect(hasFailed, loadCommunity);

  // A member who is no longer in a community can join one instead.
  const hasNoCommunity = useStore((state) => status === 'loaded' && ownId(state) == null);
  useEffect(() => {
    if (hasNoCommunity && isOnTop) navReplace('JoinCommunity');
  }, [hasNoCommunity, isOnTop]);

  if (isCommunityLoaded && !hasFailed) return <Overview category={category} />;
  return (
    <Page title={t('my_community')}>{hasFailed ? <MissingPage onPress={loadCommunity} /> : <LoadingCover />}</Page>
  );
}

/** Shows the community's totals, targets and news. */
function Overview({ category }: { category?: string | null }) {
  const { top } = useSafeAreaInsets();
  const { id, showHall, communityHall } = useStore((state) => state.community.communityDetail);
  const news = useStore((state) => state.newsFeedModel.newsFeedList);
  const list = useRef<FlatList>(null);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Ask for the hall only when this page is on top, because a link may have opened a news item over it.
  const isOnTop = useIsScreenFocused();
  const wasAskedForHall = useRef(false);
  useEffect(() => {
    if (!isOnTop || !showHall || communityHall || wasAskedForHall.current) return;
    wasAskedForHall.current = true;
    editHall(true);
  }, [isOnTop, showHall, communityHall]);

  useEffect(() => loadNews(), [id]);

  useEffect(() => logScreen(`community/${id}/overview`), [id]);

  const showTargets = () => list.current?.scrollToIndex({ index: targetsIndex, animated: true });
  // The list may be too short to scroll to the targets until all sections have loaded, so scroll again then.
  const haveSectionsLoaded = useStore(
    ({ missionList, newsFeedModel }) => missionList.communityTargetStatus !== 'loading' && !newsFeedModel.loading,
  );
  const hasMemberScrolled = useRef(false);
  useEffect(() => {
    if (category === 'GROUP' && !hasMemberScrolled.current) showTargets();
    return () => clearTimeout(retry.current);
  }, [id, category, haveSectionsLoaded]);

  return (
    <Page header={<CommunitySummary editHall={() => editHall()} />} style={styles.page}>
      <View style={[styles.sheet, { marginTop: Math.min(top - sheetOverlap, 0) }]}>
        <FlatList<Section | NewsFeed>
          ref={list}
          data={[...sections, ...(news.length ? news : [NoNews])]}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item: Row }) => (typeof Row === 'function' ? <Row /> : <SingleNewsFeed detail={Row} />)}
          onScrollToIndexFailed={() => {
            retry.current = setTimeout(showTargets, retryMs);
          }}
          onScrollBeginDrag={() => {
            hasMemberScrolled.current = true;
          }}
          onEndReached={loadMore}
          onEndReachedThreshold={0.01}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        />
      </View>
      <LeaveCommunity />
    </Page>
  );
}

const sheetOverlap = scaleSize(48);
const corner = scaleSize(20);

const styles = StyleSheet.create({
  page: { backgroundColor: theme.secondaryBackgroundColor },
  // Overlaps the bottom of the header picture with its rounded corners.
  sheet: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: theme.secondaryBackgroundColor,
  },
  content: { paddingVertical: theme.spacing[16] },
});
