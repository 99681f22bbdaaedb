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

/** Campaigns under tabs. A tab is loaded when it is first shown, and anew in another language. */
export function CampaignTabs({ tabs, renderList, onChange }: CampaignTabsProps) {
  const language = useStore((state) => state.settings.language);
  const [page, setPage] = useState(0);
  if (!tabs.length) return <ActivityIndicator color={theme.secondaryIconColor} style={styles.loading} />;
  return (
    <TabView
      tabs={tabs.map(({ tabRoute: { title }, list }) => ({
        // Two categories may have one name.
        key: `${language} ${list.categoryId}`,
        title,
        render: () => renderList(list),
      }))}
      // The categories may have become fewer.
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
  /** Keeps the place of the first rows until they have come. */
  skeleton?: ReactElement;
};

/** One tab's campaigns; another member sees others. */
export function CampaignTabList(props: CampaignTabListProps) {
  const { model, list, renderRow, columns = 1, emptyKind, skeleton } = props;
  const isLogin = useStore((state) => state.users.isLogin);
  const campaigns = useStore((state) => state[model].offerDataMap[list.storeDataKey]);
  const pageName = pageNameOf(model, list);
  const isRefreshing = useStore((state) => state.pullrefreshandloadmore[`${pageName}IsRefreshing`]);
  const hasError = useStore((state) => state.pullrefreshandloadmore[`${pageName}HasError`]);
  const load = () => dispatch(createAction(`${model}/loadOfferList`)(list));
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the list is the tab's own for as long as it is there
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
