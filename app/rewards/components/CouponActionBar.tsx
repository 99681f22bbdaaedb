import { Image, StyleSheet } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import {
  COUPON_FORMAT_CODE_IMAGE,
  COUPON_FORMAT_STORE_CODE,
  COUPON_FORMAT_TRAMEX_MOBILE_CODE,
  type CouponDetailData,
} from '@/rewards/records';

type Base = CouponDetailData['base'];
type CouponActionBarProps = Use & {
  /** The request to use the coupon is in flight. */
  isBeingUsed?: boolean;
  onPress: () => void;
};

/** Whether the coupon's page has a button: the coupon can still be used, or its code image can be opened again. */
export const hasAction = ({ format, isExpired, isUsed, usedAt }: Base): boolean => {
  if (format === COUPON_FORMAT_TRAMEX_MOBILE_CODE) return true;
  if (isExpired || isUsed) return false;
  return !usedAt || !['COUPON_CODE', 'COUPON_QR_CODE', 'STORE_CODE'].includes(format ?? '');
};

type Use = Pick<Base, 'format' | 'useStoreCode' | 'usedAt'>;

/** Whether the member has to show the coupon to the shop's staff, who then enter their PIN. */
const isForStaff = ({ format, useStoreCode, usedAt }: Use) =>
  useStoreCode && !usedAt && (format === COUPON_FORMAT_STORE_CODE || format === COUPON_FORMAT_CODE_IMAGE);

const labelOf = (coupon: Use): TextKey => {
  if (coupon.usedAt && coupon.format === COUPON_FORMAT_TRAMEX_MOBILE_CODE) return 'coupon.viewMyReward';
  if (coupon.usedAt && coupon.format === COUPON_FORMAT_CODE_IMAGE) return 'coupon.viewCouponImage';
  return isForStaff(coupon) ? 'coupon.useCouponText' : 'coupon.useCoupon';
};

export function CouponActionBar({ isBeingUsed = false, onPress, ...coupon }: CouponActionBarProps) {
  const t = useText();
  const hasHint = isForStaff(coupon);
  return (
    <BottomActionBar style={styles.bar}>
      {hasHint && (
        <>
          <Image source={require('@assets/images/show.png')} style={styles.show} />
          <BaseText style={styles.hint}>{t('coupon.detailHelpText')}</BaseText>
        </>
      )}
      <CustomButtonWithDebounce
        text={labelOf(coupon)}
        disabled={isBeingUsed}
        isWaiting={isBeingUsed}
        onPress={onPress}
        extraContainer={styles.button}
        extraButtonTouchable={styles.buttonArea}
      />
    </BottomActionBar>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(72),
    marginBottom: theme.spacing[8],
    gap: theme.spacing[8],
    paddingHorizontal: theme.spacing[16],
  },
  show: { width: scaleSize(64), height: scaleSize(64) },
  hint: { ...regular(10), width: scaleSize(137), lineHeight: scaleSize(14), color: theme.secondaryFontColor },
  button: { flex: 1 },
  buttonArea: { height: scaleSize(46), paddingVertical: 0 },
});
