import { Image, StyleSheet, View } from 'react-native';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type CouponPointsProps = {
  isCoupon?: boolean;
  requiredPoints?: number | null;
  /** The member's discounted price, if there is one. */
  discountRequiredPoints?: number | null;
  smallSize?: boolean;
  noImage?: boolean;
};

/** The price of a coupon in points. A discounted price is followed by the original one, struck through. */
export function CouponPoints(props: CouponPointsProps) {
  const { isCoupon, requiredPoints, discountRequiredPoints, smallSize = true, noImage = false } = props;
  if (!isCoupon) return null;
  const isDiscounted = discountRequiredPoints != null;
  const size = smallSize ? small : large;
  return (
    <View style={[styles.row, size.row]}>
      {!noImage && <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={size.icon} />}
      <BaseText style={[styles.amount, size.amount, isDiscounted && styles.discounted]}>
        {enLocaleNumberFormatter(isDiscounted ? discountRequiredPoints : requiredPoints)}
      </BaseText>
      {isDiscounted && <BaseText style={styles.original}>{enLocaleNumberFormatter(requiredPoints)}</BaseText>}
    </View>
  );
}

/** The price on a coupon's card, or "Free". */
export function CouponPrice({
  requiredPoints,
  discountRequiredPoints,
}: Pick<CouponPointsProps, 'requiredPoints' | 'discountRequiredPoints'>) {
  const t = useText();
  if (requiredPoints === 0) return <BaseText style={styles.free}>{t('offer_free')}</BaseText>;
  return <CouponPoints isCoupon requiredPoints={requiredPoints} discountRequiredPoints={discountRequiredPoints} />;
}

const sizeStyles = (icon: number, amount: number, alignSelf: 'flex-start' | 'center') =>
  StyleSheet.create({
    row: { alignSelf },
    icon: { width: scaleSize(icon), height: scaleSize(icon) },
    amount: { fontSize: scaleFontSize(amount) },
  });
const small = sizeStyles(16, 18, 'flex-start');
const large = sizeStyles(28, 24, 'center');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  amount: { fontFamily: theme.fontBold, color: theme.secondaryFontColor },
  free: { ...bold(18), color: theme.secondaryFontColor },
  discounted: { color: theme.discountPointsColor },
  original: {
    ...regular(14),
    textDecorationLine: 'line-through',
    color: theme.originalPointsColor,
  },
});
