import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SingleReward } from '@/barcode/components/SingleReward';
import { countAllQuantity, countAllRewards } from '@/barcode/records/rewards';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { getBottomInset, scaleSize, type Insets } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The padding below the rows, so that the footer covers none of them. */
export const footHeight = (insets: Insets): number => scaleSize(204) + getBottomInset(insets);

type ListFootProps = {
  /** The position of the list's sheet, with which the footer slides in and out. */
  position: SharedValue<number>;
  canSend: boolean;
};

const send = () => dispatch(createAction('barcode/submitBarcode')());

/** The footer of the scanned list, with its total rewards and the submit button. */
export function ListFoot({ position, canSend }: ListFootProps) {
  const t = useText();
  const bottom = getBottomInset(useSafeAreaInsets());
  const list = useStore((state) => state.barcode.barcodeList);
  const items = useStore((state) => state.barcode.latestRecyclingItems);
  const subcategories = useStore((state) => state.barcode.latestStoreSubcategories);
  const bonusCampaign = useStore((state) => state.extraRewardsCampaign.bonusCampaign);
  const bonusRates = bonusCampaign?.earning_rule_conversion_rate;
  const { points, carbon } = countAllRewards(list, { items, subcategories, bonusRates });

  const slideStyle = useAnimatedStyle(() => ({
    opacity: interpolate(position.get(), [0.7, 0.8], [0, 1], 'clamp'),
    transform: [{ translateY: interpolate(position.get(), [0.6, 0.7], [hiddenBelow, 0], 'clamp') }],
  }));
  return (
    <Animated.View style={[styles.container, { bottom }, slideStyle]}>
      <BottomActionBar style={styles.foot}>
        <BaseText style={styles.total}>{t('barcode_total_recyclables', { total: countAllQuantity(list) })}</BaseText>
        {bonusCampaign && <BaseText style={styles.bonus}>{t('barcode_extra_rewards')}</BaseText>}
        <View style={styles.row}>
          <View style={styles.rewards}>
            <BaseText style={styles.title}>{t('barcode_rewards_to_earn')}</BaseText>
            <View style={styles.amounts}>
              <SingleReward isPoint value={points} hasSign={false} textStyle={styles.amount} />
              <SingleReward value={carbon} hasSign={false} textStyle={styles.amount} />
            </View>
          </View>
          <CustomButtonWithDebounce
            text="barcode_submit"
            disabled={!canSend}
            onPress={send}
            extraContainer={styles.button}
            extraButtonTouchable={styles.buttonArea}
          />
        </View>
      </BottomActionBar>
    </Animated.View>
  );
}

const hiddenBelow = scaleSize(250);

const styles = StyleSheet.create({
  container: { position: 'absolute', left: 0, right: 0 },
  foot: {
    gap: theme.spacing[12],
    paddingTop: theme.spacing[12],
    paddingBottom: theme.spacing[24],
    paddingHorizontal: theme.spacing[16],
  },
  total: { ...theme.P2, color: theme.secondaryFontColor },
  bonus: {
    padding: theme.spacing[8],
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    ...theme.S3,
    color: theme.primaryFontColor,
    backgroundColor: theme.seventhBackgroundColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  rewards: { flex: 1, gap: theme.spacing[4] },
  title: { ...theme.S3, color: theme.description },
  amounts: { flexDirection: 'row', gap: theme.spacing[16] },
  amount: { color: theme.primaryFontColor },
  button: { width: 'auto' },
  buttonArea: { paddingHorizontal: theme.spacing[32] },
});
