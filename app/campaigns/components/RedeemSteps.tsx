import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { BuyCouponData } from '@/campaigns/records/actionBar';
import { navReplace } from '@/core/navigation';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { createAction, dispatch, useStore } from '@/core/store';
import { translated } from '@/core/translations';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { TouchableImage } from '@/kit/Buttons';
import { FOREST, PRIMARY_RED, WHITE } from '@/kit/look/colours';
import { bottomSheetContentPadding, scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { StoreRow } from '@/kit/StoreChoice';
import { CustomToastView } from '@/kit/Toasts';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type StoreStepProps = {
  chosen?: number;
  onChoose: (id: number | undefined) => void;
  /** Loads the stores again after a failed request. */
  onTryAgain: () => void;
  isExpanded: boolean;
  /** Called when the member starts to scroll a list that does not fit. */
  onExpand: () => void;
  onNext: () => void;
};

const toastMs = 3000;

/** The space between the sheet's buttons and the bottom of the screen. */
const useBottomSpace = () => bottomSheetContentPadding(useSafeAreaInsets(), scaleSize(22));

/** Step 1: the store where the member will use the coupons. */
export function StoreStep({ chosen, onChoose, onTryAgain, isExpanded, onExpand, onNext }: StoreStepProps) {
  const t = useText();
  const stores = useStore((state) => state.stores.campaignStore);
  const hasError = useStore((state) => state.stores.campaignStoreHasError);
  const [isLong, setIsLong] = useState(false);
  const [warnings, setWarnings] = useState(0);
  const paddingBottom = useBottomSpace();
  useEffect(() => {
    if (!warnings) return;
    const timer = setTimeout(() => setWarnings(0), toastMs);
    return () => clearTimeout(timer);
  }, [warnings]);

  if (!stores) {
    return hasError ? (
      <TramexNoNetworkPage onPress={onTryAgain} style={{ paddingBottom }} />
    ) : (
      <ActivityIndicator color={theme.secondaryIconColor} style={styles.fill} />
    );
  }
  // The selected store may belong to the previous campaign.
  const isChosen = stores.some(({ id }) => id === chosen);
  return (
    <>
      <ScrollView
        onContentSizeChange={(_, height) => setIsLong(height > scaleSize(291))}
        onScrollBeginDrag={isLong ? onExpand : undefined}
        style={styles.fill}
        contentContainerStyle={styles.stores}
      >
        {stores.map((store) => {
          const { name, address } = { ...store, ...translated(store) };
          return (
            <StoreRow
              key={store.id}
              name={name}
              address={address}
              isChosen={store.id === chosen}
              isAvailable={store.stock_count !== 0}
              onPress={() => onChoose(store.id === chosen ? undefined : store.id)}
            />
          );
        })}
      </ScrollView>
      <Bar hasFade={isLong && !isExpanded}>
        <NextButton isActive={isChosen} onPress={isChosen ? onNext : () => setWarnings(warnings + 1)} />
      </Bar>
      {warnings > 0 && <CustomToastView message={t('pickOneStoreToast')} />}
    </>
  );
}

type Choice = { data: BuyCouponData; count: number; availablePoints: number };

const amountsOf = ({ data, count, availablePoints }: Choice) => {
  // Members who cannot redeem any coupon still see the price of one.
  const price = Math.round(data.points * Math.max(count, 1));
  return { price, balance: Math.round(availablePoints) - price };
};

/** Step 2: the number of coupons. If the member's points are not enough, the balance is negative. */
export function QuantityStep(props: Choice & { onChange: (count: number) => void; onNext: () => void }) {
  const { data, count, onChange, onNext } = props;
  const t = useText();
  const stock = data.stock ?? 0;
  const canAdd = count < Math.min(data.limit ?? Infinity, stock);
  const canGoOn = amountsOf(props).balance >= 0 && data.limit !== 0 && stock > 0;
  return (
    <>
      <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
        <BaseText numberOfLines={3} style={styles.coupon}>
          {data.title}
        </BaseText>
        <View style={styles.row}>
          <BaseText style={styles.label}>{t('campaign_quantity')}</BaseText>
          <View style={styles.counter}>
            <TouchableImage
              imageResource={
                count > 1
                  ? require('@assets/images/redeem/minus.png')
                  : require('@assets/images/redeem/minusDisabled.png')
              }
              imageStyle={styles.countButton}
              accessibilityLabel="−"
              disabled={count <= 1}
              onPress={() => onChange(count - 1)}
            />
            <BaseText style={styles.count}>{String(count)}</BaseText>
            <TouchableImage
              imageResource={
                canAdd ? require('@assets/images/redeem/plus.png') : require('@assets/images/redeem/plusDisabled.png')
              }
              imageStyle={styles.countButton}
              accessibilityLabel="+"
              disabled={!canAdd}
              onPress={() => onChange(count + 1)}
            />
          </View>
        </View>
        <PointsPanel {...props} style={styles.greyPanel} />
      </ScrollView>
      <Bar>
        <NextButton isActive={canGoOn} onPress={canGoOn ? onNext : undefined} />
      </Bar>
    </>
  );
}

/** Step 3: a summary, and the button that spends the points. */
export function ConfirmationStep(props: Choice & { store?: number }) {
  const { data, count, store = null } = props;
  const t = useText();
  const redeem = () => {
    const { campaignID, isDiscountUser } = data;
    const payload = { campaignID, isDiscountUser, desiredStore: store, desiredQuantity: count };
    dispatch(createAction('buyCoupon/buyCoupon')(payload));
  };
  return (
    <>
      <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
        <BaseText numberOfLines={3} style={styles.coupon}>
          {data.title}
        </BaseText>
        <View style={styles.row}>
          <BaseText style={styles.label}>{t('campaign_quantity')}</BaseText>
          <BaseText style={styles.times}>{`x  ${count}`}</BaseText>
        </View>
        <PointsPanel {...props} />
      </ScrollView>
      <Bar>
        <ConfirmButton campaignID={data.campaignID} onPress={redeem} />
      </Bar>
    </>
  );
}

function PointsPanel({ style, ...choice }: Choice & { style?: object }) {
  const { price, balance } = amountsOf(choice);
  const colour = balance < 0 ? PRIMARY_RED : FOREST;
  return (
    <View style={[styles.panel, style]}>
      <PointsRow label="campaign_available_points" figure={choice.availablePoints} />
      <PointsRow label="campaign_required_points" figure={-price} style={styles.required} />
      <PointsRow label="campaign_balance" figure={balance} style={{ color: colour }} />
    </View>
  );
}

function PointsRow({ label, figure, style }: { label: TextKey; figure: number; style?: object }) {
  const t = useText();
  return (
    <View style={styles.row}>
      <BaseText style={[styles.figure, style]}>{t(label)}</BaseText>
      <BaseText style={[styles.figure, style]}>{enLocaleNumberFormatter(figure)}</BaseText>
    </View>
  );
}

/** The bar with the step's button at the bottom of the sheet. `hasFade` fades out the end of a list that does not fit. */
function Bar({ hasFade = false, children }: { hasFade?: boolean; children: ReactNode }) {
  const paddingBottom = useBottomSpace();
  return (
    <View style={[styles.bar, { paddingBottom }]}>
      {hasFade && (
        <LinearGradient pointerEvents="none" colors={['rgba(255, 255, 255, 0)', WHITE]} style={styles.fade} />
      )}
      {children}
    </View>
  );
}

function NextButton({ isActive, onPress }: { isActive: boolean; onPress?: () => void }) {
  const t = useText();
  return (
    <TouchableImage
      imageResource={
        isActive ? require('@assets/images/redeem/next.png') : require('@assets/images/redeem/nextDisabled.png')
      }
      imageStyle={styles.next}
      accessibilityLabel={t('quickGuide_button_next')}
      onPress={onPress}
    />
  );
}

const afterTickMs = 500;
/** Replaces the sheet. Otherwise it would stay open behind the coupons, and still show the points from before. */
const openCoupons = () => navReplace('MyResouceModal', { index: 1 });
const finishTickAnimation = () =>
  void setTimeout(() => dispatch(createAction('buyCoupon/updateState')({ confirmButtonStatus: 3 })), afterTickMs);

/** Redeems the coupons, shows the progress, and then opens the member's coupons. */
function ConfirmButton({ campaignID, onPress }: { campaignID: number; onPress: () => void }) {
  const t = useText();
  const status = useStore(({ buyCoupon }) => (buyCoupon.campaignID === campaignID ? buyCoupon.confirmButtonStatus : 0));
  const hasSucceeded = status >= 2;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      disabled={status === 1 || status === 2}
      onPress={status === 3 ? openCoupons : onPress}
      testID="redeem"
      style={[styles.confirm, hasSucceeded && styles.doneConfirm]}
    >
      {status === 1 && <Animation source={require('@assets/animation/loadingDots.json')} style={styles.animation} />}
      {status === 2 && (
        <Animation source={theme.tickAnimation} loop={false} onFinish={finishTickAnimation} style={styles.animation} />
      )}
      {(status === 0 || status === 3) && (
        <BaseText style={[styles.confirmText, hasSucceeded && styles.doneText]}>
          {t(hasSucceeded ? 'campaign_my_coupon' : 'campaign_confirm')}
        </BaseText>
      )}
    </TouchableOpacity>
  );
}

const side = theme.spacing[16];

const styles = StyleSheet.create({
  fill: { flex: 1 },
  stores: { gap: theme.spacing[12], paddingHorizontal: side, paddingVertical: theme.spacing[16] },
  content: { gap: theme.spacing[16], paddingHorizontal: side, paddingTop: theme.spacing[16] },
  coupon: { ...semiBold(16), color: theme.secondaryFontColor },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { ...regular(14), color: theme.secondaryFontColor },
  counter: { flexDirection: 'row', alignItems: 'center' },
  countButton: { width: scaleSize(36), height: scaleSize(36) },
  count: { ...bold(28), width: scaleSize(72), textAlign: 'center', color: theme.primaryFontColor },
  times: { ...bold(18), color: theme.primaryFontColor },

  panel: { gap: theme.spacing[12], paddingVertical: theme.spacing[12], borderRadius: scaleSize(12) },
  greyPanel: { paddingHorizontal: theme.spacing[16], backgroundColor: 'rgba(230, 230, 233, 0.7)' },
  figure: { ...regular(14), color: theme.secondaryFontColor },
  required: { ...semiBold(14) },

  bar: { alignItems: 'flex-end', paddingTop: theme.spacing[8], paddingHorizontal: side, backgroundColor: WHITE },
  fade: { position: 'absolute', left: 0, right: 0, top: -scaleSize(32), height: scaleSize(32) },
  next: { width: scaleSize(52), height: scaleSize(52) },
  confirm: {
    minWidth: scaleSize(140),
    height: scaleSize(52),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[24],
    borderRadius: scaleSize(26),
    backgroundColor: theme.primaryButtonColor,
  },
  doneConfirm: { borderWidth: 2, borderColor: FOREST, backgroundColor: WHITE },
  confirmText: { ...semiBold(15), color: theme.primaryButtonFontColor },
  doneText: { color: theme.secondaryButtonFontColor },
  animation: { width: scaleSize(60), height: scaleSize(40) },
});
