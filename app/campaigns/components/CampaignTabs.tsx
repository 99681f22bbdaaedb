import { useEffect, useState, type ReactElement } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { CampaignCardData } from '@/campaigns/records/card';
import { pageNameOf, type TabList, type TabListsName } from '@/campaigns/records/tabLists';
import { createAction, dispatch, useStore } from '@/core/store';
import { theme } from '@/kit/look/theme';
import { RefreshableList } from '@/kit/RefreshableList';
import { TabView } from '@/kit/TabView';

type CampaignTabsProps = {
  tabs: { tabRoute: { title: string }; list: TabList }[];
  renderList: (list: TabList) => ReactElement;
  onChange?: (index: number) => void;
};

/** Campaigns under category tabs. A tab loads when it is first shown, and again after a change of the language. */
export function CampaignTabs({ tabs, renderList, onChange }: CampaignTabsProps) {
  const language = useStore((state) => state.settings.language);
  const [page, setPage] = useState(0);
  if (!tabs.length) return <ActivityIndicator color={theme.secondaryIconColor} style={styles.loading} />;
  return (
    <TabView
      tabs={tabs.map(({ tabRoute: { title }, list }) => ({
        // Not the title, because two categories can have the same name.
        key: `${language} ${list.categoryId}`,
        title,
        render: () => renderList(list),
      }))}
      // There may be fewer categories than before.
      page={Math.min(page, tabs.length - 1)}
      onChange={(next) => {
        setPage(next);
        onChange?.(next);
      }}
    />
  );
}

type CampaignTabListProps = {
  model: TabListsName;
  list: TabList;
  renderRow: (campaign: CampaignCardData) => ReactElement;
  columns?: number;
  emptyKind?: 'rewards';
  /** A placeholder for the first rows while they load. */
  skeleton?: ReactElement;
};

/** The campaigns of one tab. They load again after a sign-in or sign-out, because they depend on the member. */
export function CampaignTabList(props: CampaignTabListProps) {
  const { model, list, renderRow, columns = 1, emptyKind, skeleton } = props;
  const isLogin = useStore((state) => state.users.isLogin);
  const campaigns = useStore((state) => state[model].offerDataMap[list.storeDataKey]);
  const pageName = pageNameOf(model, list);
  const isRefreshing = useStore((state) => state.pullrefreshandloadmore[`${pageName}IsRefreshing`]);
  const hasError = useStore((state) => state.pullrefreshandloadmore[`${pageName}HasError`]);
  const load = () => dispatch(createAction(`${model}/loadOfferList`)(list));
  // eslint-disable-next-line react-hooks/exhaustive-deps -- `list` never changes while the tab is mounted
  useEffect(load, [isLogin]);

  const isWaiting = !hasError && (!campaigns || (isRefreshing && !campaigns.length));
  return (
    <RefreshableList
      pageName={pageName}
      dataSource={campaigns}
      renderRow={renderRow}
      keyExtractor={({ campaignId }) => String(campaignId)}
      numColumns={columns}
      emptyKind={emptyKind}
      pullRefreshAction={load}
      loadMoreAction={() => dispatch(createAction(`${model}/offerListLoadMore`)(list))}
      ListHeaderComponent={isWaiting ? skeleton : undefined}
      columnWrapperStyle={columns > 1 ? styles.columns : undefined}
      contentContainerStyle={styles.rows}
    />
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  columns: { marginBottom: theme.spacing[20] },
  rows: { paddingTop: theme.spacing[8], paddingBottom: theme.spacing[32] },
});
