import { StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from '@/core/store';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { NoNetWorkBlankPage } from '@/kit/BlankPages';
import { FOREST, WHITE, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { tabRole } from '@/platform/tabRole';
import { EmptyPage } from '@/points/components/EmptyPage';
import { historyState } from '@/points/models/activityLogs';
import type { JourneyType } from '@/points/records/transactionTypes';

// The parts above the records of the member's green journey, which is the history of their points.

/** The filters in the order of their buttons. */
export const TRANSACTION_RECORDS_TYPE_TITLE = {
  ALL: 'lf_points_my_green_journey_all',
  EARN: 'lf_points_my_green_journey_earn',
  REDEEM: 'lf_points_my_green_journey_redeem',
} as const satisfies Record<JourneyType, TextKey>;

export function FilterBar({ onPress }: { onPress: (filter: JourneyType) => void }) {
  const t = useText();
  const chosen = useStore((state) => state.activityLogs.greenJourneyType);
  return (
    <View style={styles.bar}>
      <BaseText style={styles.title}>{t('lf_points_my_green_journey')}</BaseText>
      <View role="tablist" style={styles.buttons}>
        {(Object.keys(TRANSACTION_RECORDS_TYPE_TITLE) as JourneyType[]).map((filter) => (
          <TouchableOpacity
            key={filter}
            accessibilityRole={tabRole}
            aria-selected={filter === chosen}
            activeOpacity={0.8}
            hitSlop={{ top: theme.spacing[8], bottom: theme.spacing[8] }}
            onPress={() => onPress(filter)}
            style={[styles.button, filter === chosen && styles.chosenButton]}
          >
            <BaseText numberOfLines={1} style={[styles.label, filter === chosen && styles.chosenLabel]}>
              {t(TRANSACTION_RECORDS_TYPE_TITLE[filter])}
            </BaseText>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

const emptyPages = {
  ALL: {
    emptyPageText: 'lf_points_my_green_journey_all_empty',
    emptyPageButton: 'EarningCampaignContainer',
    emptyPageButtonText: 'lf_points_my_green_journey_all_empty_button',
  },
  EARN: {
    emptyPageText: 'lf_points_my_green_journey_earn_empty',
    emptyPageButton: 'EarningCampaignContainer',
    emptyPageButtonText: 'lf_points_my_green_journey_earn_empty_button',
  },
  REDEEM: {
    emptyPageText: 'lf_points_my_green_journey_redeem_empty',
    emptyPageButton: 'OfferPage',
    emptyPageButtonText: 'lf_points_my_green_journey_redeem_empty_button',
  },
} as const;

/** Shown instead of the records while they load, after a failed request, or if there are none. */
export function JourneyState({ onRetry }: { onRetry: () => void }) {
  const state = useStore(({ activityLogs }) => historyState(activityLogs));
  const filter = useStore(({ activityLogs }) => activityLogs.greenJourneyType);
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  if (state === 'records') return null;
  if (state === 'empty' || state === 'failed') {
    return (
      <View style={styles.empty}>
        {state === 'empty' ? (
          <EmptyPage {...emptyPages[filter]} />
        ) : (
          <NoNetWorkBlankPage
            icon={require('@assets/images/emptyNoNetworkIcon.png')}
            iconStyle={styles.failure}
            buttonStyle={styles.retry}
            onPress={onRetry}
          />
        )}
      </View>
    );
  }
  return (
    <View style={[styles.loading, { height: height - top - theme.navBarHeight - scaleSize(80) }]}>
      <Animation source={require('@assets/animation/loading.json')} style={styles.animation} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: theme.spacing[12],
    paddingVertical: theme.spacing[16],
    paddingHorizontal: theme.spacing[16],
    borderTopLeftRadius: scaleSize(20),
    borderTopRightRadius: scaleSize(20),
    backgroundColor: WHITE,
  },
  title: { ...theme.H3, color: theme.primaryFontColor },
  buttons: { flexDirection: 'row', gap: theme.spacing[8] },
  button: {
    flex: 1,
    height: scaleSize(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scaleSize(16),
    borderColor: FOREST,
  },
  chosenButton: { backgroundColor: theme.primaryButtonColor },
  label: { ...theme.P1, color: theme.secondaryButtonFontColor },
  chosenLabel: { color: theme.primaryButtonFontColor },

  loading: { alignItems: 'center', paddingTop: scaleSize(60), backgroundColor: YELLOW_LIGHT },
  animation: { width: scaleSize(64), height: scaleSize(64) },
  empty: { height: scaleSize(350), backgroundColor: WHITE },
  failure: { width: scaleSize(100), height: scaleSize(100), marginTop: 0, marginBottom: theme.spacing[8] },
  retry: { marginTop: -theme.spacing[12] },
});
