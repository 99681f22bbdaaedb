import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { goBack, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { LiveText } from '@/kit/LiveText';
import { NAVY_BLUE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';
import { CouponCodeField } from '@/rewards/components/CouponCodeField';
import { useCouponResult, useIsBeingUsed } from '@/rewards/components/useCouponResult';
import { openAfterPin, showUseResult } from '@/rewards/flows';
import { USE_COUPON_STATUS } from '@/rewards/records';

const pinLength = 6;

/** The page where the shop's staff enter their PIN on the member's phone. It is sent after the last digit. */
export function UseCoupon({ route: { params } }: ScreenProps<'UseCoupon'>) {
  const { couponID, codeImageCoupon = false, afterAction } = params;
  const t = useText();
  const [value, setValue] = useState('');
  const [hasError, setHasError] = useState(false);
  const isBeingUsed = useIsBeingUsed(couponID);

  useEffect(() => {
    dispatch(createAction('myCoupon/updateUseCouponStatus')({ status: USE_COUPON_STATUS.TYPING }));
  }, []);

  useCouponResult(couponID, (status) => {
    const { INVALID, NO_NETWORK, SUCCESS } = USE_COUPON_STATUS;
    if (status === INVALID) return setHasError(true);
    if (status === NO_NETWORK) return showUseResult(status);
    setValue('');
    showUseResult(status, status === SUCCESS ? () => openAfterPin(codeImageCoupon, afterAction) : goBack);
  });

  const type = (pin: string) => {
    setValue(pin);
    setHasError(false);
    if (pin.length === pinLength && couponID !== undefined) {
      dispatch(createAction('myCoupon/useCoupon')({ couponID, code: pin }));
    }
  };
  return (
    <Page header={<MainNavBar headerLeft={<HeaderLeftBack />} />}>
      <View style={styles.content}>
        <BaseText role="heading" style={styles.title}>
          {t('coupon.useCoupon')}
        </BaseText>
        <BaseText style={styles.text}>{t('coupon.useCouponDesc')}</BaseText>
        <CouponCodeField
          autoFocus
          accessibilityLabel={t('coupon.useCouponDesc')}
          value={value}
          onChangeText={type}
          cellCount={pinLength}
          error={hasError}
        />
        {hasError && <LiveText style={styles.error}>{t('coupon.codeInvalid')}</LiveText>}
        {isBeingUsed && <ActivityIndicator color={theme.primaryIconColor} />}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: theme.spacing[16], paddingTop: theme.spacing[32], paddingHorizontal: theme.spacing[16] },
  title: { ...bold(24), textAlign: 'center', color: NAVY_BLUE },
  text: {
    ...regular(14),
    lineHeight: scaleSize(20),
    marginBottom: theme.spacing[16],
    textAlign: 'center',
    color: theme.description,
  },
  error: { ...regular(14), textAlign: 'center', color: theme.formErrorColor },
});
