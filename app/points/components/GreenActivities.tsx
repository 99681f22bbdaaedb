import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { isPlural } from '@/core/numbers';
import { productTypeList } from '@/core/recyclables';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { GREY_FOR_LINE, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { EmptyPage } from '@/points/components/EmptyPage';
import { MyAchievementsPieChart } from '@/points/components/MyAchievementsPieChart';
import { constituents, getSingleChartRateData, greenMeals } from '@/points/records/achievements';

export const fetchGreenActivities = () => {
  dispatch(createAction('activityLogs/fetchCarbonPercentageOfConstituent')());
  dispatch(createAction('activityLogs/fetchTransactionsComposition')());
  dispatch(createAction('activityLogs/fetchTransactionsGreenMeals')());
};

/** A chart of the activities that make up the member's carbon saving. */
export function GreenActivities() {
  const t = useText();
  const isEmpty = useStore((state) => state.activityLogs.emptyGreenActivities);
  const shares = useStore((state) => state.activityLogs.carbonPercentageOfConstituent);
  const sliceNumber = useStore((state) => state.activityLogs.sliceNumber);
  const status = useStore((state) => state.activityLogs.greenActivitiesStatus);
  // A member who has saved carbon must not see the empty page, so wait for the server's response first.
  const areSharesMissing = useStore((state) => !!state.users.carbonInfo.total) && status !== 'loaded';
  if (areSharesMissing) {
    return (
      <View style={[styles.card, styles.unknown]}>
        {status === 'failed' ? (
          <TramexNoNetworkPage onPress={fetchGreenActivities} />
        ) : (
          <ActivityIndicator color={theme.secondaryIconColor} />
        )}
      </View>
    );
  }
  return (
    <View style={[styles.card, { height: scaleSize(isEmpty ? 300 : 305) }]}>
      <BaseText role="heading" style={styles.title}>
        {t('my_achievements_green_activities')}
      </BaseText>
      {isEmpty ? (
        <EmptyPage
          emptyPageText="my_achievements_empty_content"
          emptyPageButtonText="my_achievements_empty_button"
          emptyPageButton="EarningCampaignContainer"
        />
      ) : (
        <View style={styles.chart}>
          <MyAchievementsPieChart chartData={shares} sliceNumber={sliceNumber} />
          <View style={styles.legend}>
            {constituents.map(({ title, image, color }, i) => (
              <View key={title} style={styles.share}>
                <View style={[styles.disc, { borderColor: color }]}>
                  <Image source={image} style={styles.shareIcon} />
                </View>
                <View style={styles.grow}>
                  <BaseText style={styles.small}>{t(title)}</BaseText>
                  <BaseText style={styles.rate}>{getSingleChartRateData(shares[i])}</BaseText>
                </View>
              </View>
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

export function TotalRecyclables() {
  const hasLoaded = useStore((state) => state.activityLogs.recycleItemsStatus === 'loaded');
  const total = useStore((state) => state.activityLogs.totalRecycleItem);
  const amounts = useStore((state) => state.activityLogs.recycleItems);
  if (!hasLoaded) return null;
  return (
    <ExpandableTotal
      image={require('@assets/images/myAchievements/recycling.png')}
      title="my_achievements_total_recycables"
      unit="my_achievements_item"
      analyticsId="my_achievements_total_recyclables_expand"
      kinds={productTypeList}
      areCountable
      total={total}
      amounts={amounts}
    />
  );
}

export function TotalGreenMeals() {
  const hasLoaded = useStore((state) => state.activityLogs.greenMealsStatus === 'loaded');
  const total = useStore((state) => state.activityLogs.totalGreenMeals);
  const amounts = useStore((state) => state.activityLogs.greenMealItems);
  if (!hasLoaded) return null;
  return (
    <ExpandableTotal
      image={require('@assets/images/myAchievements/green_dining.png')}
      title="my_achievements_total_vegetarian_meals"
      unit="my_achievements_time"
      analyticsId="my_achievements_total_vegetarian_meals_expand"
      kinds={greenMeals}
      total={total}
      amounts={amounts}
    />
  );
}

type ExpandableTotalProps = {
  image: number;
  title: TextKey;
  unit: TextKey;
  analyticsId: string;
  total: number;
  kinds: readonly { title: TextKey; image: number }[];
  /** In the same order as `kinds`. */
  amounts: readonly { number: number }[];
  /** Whether the names of the kinds get a plural ending. */
  areCountable?: boolean;
};

function ExpandableTotal(props: ExpandableTotalProps) {
  const { image, title, unit, analyticsId, total, kinds, amounts, areCountable = false } = props;
  const t = useText();
  const language = useStore((state) => state.settings.language);
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    logContentItem('user_click', analyticsId);
    setIsOpen(!isOpen);
  };
  return (
    <View style={styles.card}>
      <View style={styles.totalRow}>
        <Image source={image} style={styles.picture} />
        <View style={styles.grow}>
          <BaseText style={styles.name}>{t(title)}</BaseText>
          <BaseText style={styles.total}>
            {`${total} `}
            <BaseText style={styles.unit}>{t(unit) + isPlural(language, true, total)}</BaseText>
          </BaseText>
        </View>
        {total !== 0 && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t(title)}
            aria-expanded={isOpen}
            onPress={toggle}
            style={styles.toggle}
          >
            <ExpandArrow isOpen={isOpen} />
          </TouchableOpacity>
        )}
      </View>
      {total !== 0 && isOpen && (
        <View style={styles.kinds}>
          {kinds.map((kind, i) => {
            const amount = amounts[i]?.number ?? 0;
            return (
              <View key={kind.title} style={styles.totalRow}>
                <View style={styles.grow}>
                  <BaseText style={styles.small}>{t(kind.title) + isPlural(language, areCountable, amount)}</BaseText>
                  <BaseText style={styles.rate}>{amount || '-'}</BaseText>
                </View>
                <Image source={kind.image} resizeMode="contain" style={styles.picture} />
              </View>
            );
          })}
        </View>
      )}
    </View>
  );
}

const discSize = scaleSize(28);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: theme.spacing[16],
    marginTop: theme.spacing[12],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  title: { ...theme.H4, color: theme.primaryFontColor },
  grow: { flex: 1, gap: scaleSize(2) },

  unknown: { minHeight: scaleSize(300), justifyContent: 'center' },
  chart: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  legend: { flex: 1, gap: theme.spacing[8] },
  share: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  disc: {
    width: discSize,
    height: discSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: discSize / 2,
    borderWidth: 2,
  },
  shareIcon: { width: scaleSize(16), height: scaleSize(16) },
  small: { ...regular(12), color: theme.secondaryFontColor },
  rate: { ...bold(14), color: theme.primaryFontColor },

  totalRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  picture: { width: scaleSize(44), height: scaleSize(34), resizeMode: 'contain' },
  name: { ...semiBold(14), color: theme.secondaryFontColor },
  total: { ...bold(20), color: theme.primaryFontColor },
  unit: { ...semiBold(14), color: theme.primaryFontColor },
  toggle: { width: scaleSize(44), height: scaleSize(44), alignItems: 'center', justifyContent: 'center' },
  kinds: {
    gap: theme.spacing[12],
    marginTop: theme.spacing[12],
    paddingTop: theme.spacing[12],
    borderTopWidth: 1,
    borderColor: GREY_FOR_LINE,
  },
});
