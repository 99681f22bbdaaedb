import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ConfirmationStep, QuantityStep, StoreStep } from '@/campaigns/components/RedeemSteps';
import { navGoBack, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { LiveText } from '@/kit/LiveText';
import { bottomSheetContentPadding, deviceHeight, scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';

const titles = { 1: 'campaign_pick_store', 2: 'campaign_coupon_quantity', 3: 'campaign_confirmation' } as const;

/** Redeems points for coupons in three steps: store (only for coupons that need one), quantity and confirmation. */
export function BuyCampaignModal({ route }: ScreenProps<'BuyCouponModal'>) {
  const isLogin = useStore((state) => state.users.isLogin);
  useEffect(() => {
    if (isLogin) return;
    navGoBack();
    dispatch(createAction('users/startLogin')());
  }, [isLogin]);
  return isLogin ? <RedeemSheet data={route.params.data} /> : null;
}

function RedeemSheet({ data }: ScreenProps<'BuyCouponModal'>['route']['params']) {
  const { campaignID, enableStoreSelection, limit } = data;
  const t = useText();
  // If the member reopens the sheet while a redemption is in flight, it shows the confirmed values.
  const [confirmed] = useState(() => {
    const { buyCoupon: button } = readState();
    return button.campaignID === campaignID && button.confirmButtonStatus === 1 ? button.confirmed : undefined;
  });
  const firstStep = enableStoreSelection ? 1 : 2;
  const [step, setStep] = useState<1 | 2 | 3>(confirmed ? 3 : firstStep);
  const [store, setStore] = useState(confirmed?.store ?? undefined);
  const [count, setCount] = useState(confirmed?.count ?? (limit === 0 ? 0 : 1));
  // The points on the sheet stay as they were when it opened, even after the redemption. Only if they were not loaded
  // yet, which happens after a sign-in, they are set later.
  const points = useStore((state) => state.users.availablePoints);
  const [availablePoints, setAvailablePoints] = useState(confirmed?.availablePoints ?? points);
  if (!availablePoints && points) setAvailablePoints(points);
  const { height, isHigh, grow, shrink } = useSheetHeight();

  const loadStores = () => dispatch(createAction('stores/getCampaignStores')({ id: campaignID }));
  const open = useEffectEvent(() => {
    dispatch(createAction('buyCoupon/resetCouponModal')());
    dispatch(createAction('stores/updateState')({ campaignStore: undefined }));
    loadStores();
  });
  useEffect(() => open(), []);

  const openNextStep = () => {
    shrink();
    setStep(step === 1 ? 2 : 3);
  };
  const choice = { data, count, availablePoints };
  return (
    <Sheet
      veil="transparent"
      hasHandle={step === 1}
      bottomSpace={0}
      onClose={navGoBack}
      onPressOutside={navGoBack}
      style={styles.sheet}
    >
      <Animated.View style={height}>
        <LiveText role="heading" style={styles.title}>
          {t(titles[step])}
        </LiveText>
        {step === 1 && (
          <StoreStep
            chosen={store}
            onChoose={setStore}
            onTryAgain={loadStores}
            isExpanded={isHigh}
            onExpand={grow}
            onNext={openNextStep}
          />
        )}
        {step === 2 && <QuantityStep {...choice} onChange={setCount} onNext={openNextStep} />}
        {step === 3 && <ConfirmationStep {...choice} store={store} />}
      </Animated.View>
    </Sheet>
  );
}

/** The sheet has two heights. The larger one is for a long list of stores. */
const useSheetHeight = () => {
  const { setOptions } = useNavigation();
  const bottomSpace = bottomSheetContentPadding(useSafeAreaInsets(), scaleSize(22));
  const [low, high] = [scaleSize(421) + bottomSpace, scaleSize(558) + bottomSpace];
  const height = useSharedValue(low);
  const [isHigh, setIsHigh] = useState(false);

  useEffect(() => {
    height.set(withTiming(isHigh ? high : low, { duration: isHigh ? 150 : 100 }));
    // Only a drag that starts above the sheet or at its top edge closes it. Further down, a drag scrolls the stores.
    const gestureResponseDistance = deviceHeight - (isHigh ? high : low) + scaleSize(20);
    setOptions({ gestureResponseDistance } as object);
  }, [isHigh, high, low, height, setOptions]);

  return {
    height: useAnimatedStyle(() => ({ height: height.get() })),
    isHigh,
    grow: () => setIsHigh(true),
    shrink: () => setIsHigh(false),
  };
};

const styles = StyleSheet.create({
  sheet: {
    paddingTop: 0,
    paddingHorizontal: 0,
    paddingBottom: 0,
    borderTopLeftRadius: scaleSize(12),
    borderTopRightRadius: scaleSize(12),
    boxShadow: '0px -2px 16px rgba(2, 67, 44, 0.2)',
  },
  title: {
    ...bold(24),
    // Keeps the title below the close icon, because a long title would touch it.
    paddingTop: scaleSize(44),
    paddingHorizontal: theme.spacing[16],
    color: theme.primaryFontColor,
  },
});
