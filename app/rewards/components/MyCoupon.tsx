import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { DARK_GREY_1, DESCRIPTION_GREY_THIRD, LIGHT_GREY, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { medium, semiBold, theme } from '@/kit/look/theme';
import { getRefreshableFlatList } from '@/kit/RefreshableList';
import { useText } from '@/localisation/useText';
import { tabRole } from '@/platform/tabRole';
import { CouponCard } from '@/rewards/components/CouponCard';
import { openCoupon, refreshCoupons } from '@/rewards/flows';

const MyCouponRefreshList = getRefreshableFlatList('MyCoupon');

const loadMore = () => dispatch(createAction('myCoupon/loadMoreCoupon')());

/** The member's coupons, in three tabs: available, not yet available, and used or expired. */
export function MyCoupon() {
  const { bottom } = useSafeAreaInsets();
  // Undefined until the first page has loaded, because an empty list would say that there are no coupons.
  const coupons = useStore(({ myCoupon }) => (myCoupon.nextLink === null ? undefined : myCoupon.coupons));
  const tab = useStore((state) => state.myCoupon.currentTabIndex);
  const { MyCouponIsRefreshing: isRefreshing, MyCouponHasError: hasError } = useStore(
    (state) => state.pullrefreshandloadmore,
  );

  const tabBarSpace = bottom + scaleSize(92);
  // An empty or failed list has dark texts, so it needs a white background.
  const hasTextPage = hasError || (coupons?.length === 0 && !isRefreshing);
  return (
    <View style={styles.page}>
      <View style={[styles.page, hasTextPage && [styles.textPage, { marginBottom: tabBarSpace }]]}>
        <MyCouponRefreshList
          // Mounts a new list for each tab, which starts at the top with a loading indicator.
          key={tab}
          dataSource={coupons}
          keyExtractor={({ card }) => String(card.id)}
          numColumns={2}
          pullRefreshAction={refreshCoupons}
          loadMoreAction={loadMore}
          ignoreDelay
          columnWrapperStyle={styles.columns}
          contentContainerStyle={!!coupons?.length && [styles.content, { paddingBottom: tabBarSpace }]}
          renderRow={({ card }) => (
            <TouchableOpacity
              accessibilityRole="button"
              activeOpacity={0.9}
              onPress={() => openCoupon(card)}
              style={styles.cell}
            >
              <CouponCard data={card} style={styles.card} />
            </TouchableOpacity>
          )}
        />
      </View>
      <StatusTabs />
    </View>
  );
}

const tabs = [
  { title: 'coupon.stockAvailable', minWidth: scaleSize(60) },
  { title: 'coupon.stockUnavailable', minWidth: scaleSize(75) },
  { title: 'coupon.usedAndExpired', minWidth: scaleSize(112) },
] as const;

function StatusTabs() {
  const t = useText();
  const { bottom } = useSafeAreaInsets();
  const current = useStore((state) => state.myCoupon.currentTabIndex);
  return (
    <View pointerEvents="box-none" style={[styles.tabRow, { bottom: bottom + theme.spacing[24] }]}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map(({ title, minWidth }, index) => (
          <TouchableOpacity
            key={title}
            accessibilityRole={tabRole}
            aria-selected={index === current}
            disabled={index === current}
            onPress={() => dispatch(createAction('myCoupon/changeTab')({ index }))}
            style={[styles.tab, { minWidth }]}
          >
            <BaseText style={[styles.tabText, index === current && styles.currentTabText]}>{t(title)}</BaseText>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  textPage: {
    marginHorizontal: theme.spacing[16],
    borderRadius: scaleSize(12),
    overflow: 'hidden',
    backgroundColor: WHITE,
  },
  content: { paddingTop: theme.spacing[8] },
  columns: { gap: theme.spacing[12], paddingHorizontal: theme.spacing[16], paddingBottom: theme.spacing[12] },
  cell: { flex: 1 },
  card: { flex: 1 },

  tabRow: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  tabs: {
    flexDirection: 'row',
    height: scaleSize(44),
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(22),
    backgroundColor: DARK_GREY_1,
    boxShadow: theme.shadow.floating,
  },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: theme.spacing[8] },
  tabText: { ...medium(12), color: DESCRIPTION_GREY_THIRD },
  currentTabText: { ...semiBold(12), color: LIGHT_GREY },
});
