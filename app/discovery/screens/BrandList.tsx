import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, Image, StyleSheet, TouchableOpacity } from 'react-native';
import { NetWorkAndDataState } from '@/core/requestStatus';
import { createAction, dispatch, useStore } from '@/core/store';
import { BrandItem } from '@/discovery/components/BrandItem';
import { Activities, BrandActivityType, BrandActivityTypeList } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { NoDataBlankPage, TramexNoNetworkPage } from '@/kit/BlankPages';
import { KeepStateWhileClosing } from '@/kit/KeepStateWhileClosing';
import { SECONDARY_WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { getRefreshableFlatList } from '@/kit/RefreshableList';
import { useText } from '@/localisation/useText';

const BrandPages = getRefreshableFlatList('BrandList');

const reset = () => dispatch(createAction('discover/resetBrandList')());

/** All partners, or only those that offer the selected activities. */
export function BrandList() {
  const t = useText();
  const [listFilter, setListFilter] = useState<BrandActivityType[]>([]);
  const load = useCallback(() => dispatch(createAction('discover/getBrands')({ listFilter })), [listFilter]);
  useEffect(() => load(), [load]);
  return (
    <KeepStateWhileClosing onLeave={reset}>
      <Page title={t('discoverV2.brands')} hasBottomInset={false}>
        <ActivityStrip selected={listFilter} onChange={setListFilter} />
        <Brands load={load} />
      </Page>
    </KeepStateWhileClosing>
  );
}

type ActivityStripProps = { selected: BrandActivityType[]; onChange: (types: BrandActivityType[]) => void };

function ActivityStrip({ selected, onChange }: ActivityStripProps) {
  const t = useText();
  const strip = useRef<FlatList<BrandActivityType>>(null);
  const press = (type: BrandActivityType, index: number) => {
    // Scrolls to the chip before the selected one, to show that the row goes on at both sides.
    strip.current?.scrollToIndex({ index: Math.max(index - 1, 0), animated: true });
    onChange(selected.includes(type) ? selected.filter((selectedType) => selectedType !== type) : [...selected, type]);
  };
  return (
    <FlatList
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      data={BrandActivityTypeList}
      keyExtractor={(type) => type}
      onScrollToIndexFailed={() => undefined}
      renderItem={({ item: type, index }) => (
        <TouchableOpacity
          accessibilityRole="checkbox"
          aria-checked={selected.includes(type)}
          activeOpacity={0.8}
          onPress={() => press(type, index)}
          style={[styles.chip, selected.includes(type) && styles.selectedChip]}
        >
          <Image source={Activities[BrandActivityType[type]].image} style={styles.icon} />
          <BaseText style={styles.text}>{t(`discoverV2.${BrandActivityType[type]}`)}</BaseText>
        </TouchableOpacity>
      )}
      style={styles.strip}
      contentContainerStyle={styles.chips}
    />
  );
}

/** The next page is requested no earlier than this after the request for the first one. */
const nextPagePauseMs = 2000;

function Brands({ load }: { load: () => void }) {
  const brands = useStore((state) => state.discover.brandList);
  const isLoading = useStore((state) => state.discover.brandListLoading);
  const networkState = useStore((state) => state.discover.brandListNetWorkWithDataState);
  const loadStartedAt = useRef(0);
  useEffect(() => {
    if (isLoading) loadStartedAt.current = Date.now();
  }, [isLoading]);
  const loadMore = () => {
    if (Date.now() - loadStartedAt.current > nextPagePauseMs) dispatch(createAction('discover/getBrandsMore')());
  };

  if (networkState === NetWorkAndDataState.noNetWorkWithNoData) return <TramexNoNetworkPage onPress={load} />;
  if (networkState === NetWorkAndDataState.netWorkWithNoData) return <NoDataBlankPage />;
  if (isLoading) return <ActivityIndicator color={theme.primaryIconColor} style={styles.loading} />;
  return (
    <BrandPages
      dataSource={brands}
      numColumns={2}
      renderRow={(brand) => <BrandItem brand={brand} />}
      pullRefreshAction={load}
      loadMoreAction={loadMore}
    />
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginTop: theme.spacing[16] },
  chips: { gap: theme.spacing[8], paddingHorizontal: theme.spacing[16] },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[8],
    paddingVertical: theme.spacing[8],
    paddingHorizontal: theme.spacing[16],
    borderWidth: 2,
    borderRadius: scaleSize(22),
    borderColor: SECONDARY_WHITE,
  },
  selectedChip: { borderColor: theme.primaryButtonColor },
  icon: { width: scaleSize(21), height: scaleSize(21) },
  text: { ...theme.P1, color: theme.primaryFontColor },
  loading: { flex: 1 },
});
