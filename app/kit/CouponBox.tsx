import { Image, StyleSheet, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

type CouponBoxProps = {
  image?: string | null;
  name?: string;
  /** The number of coupons as a text, such as "2 coupon(s)". */
  amount: string;
};

/** A coupon that the member has won, for use inside a `CelebrationCard`. */
export function CouponBox({ image, name, amount }: CouponBoxProps) {
  return (
    <View style={styles.box}>
      <CustomFastImage source={{ uri: image }} contentFit="contain" imageStyle={styles.picture} />
      <View style={styles.texts}>
        <BaseText numberOfLines={2} style={styles.name}>
          {name}
        </BaseText>
        <View style={styles.amount}>
          <Image source={require('@assets/images/cardCouponItem.png')} style={styles.icon} />
          <BaseText style={styles.amountText}>{amount}</BaseText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: scaleSize(292),
    flexDirection: 'row',
    gap: theme.spacing[12],
    marginTop: theme.spacing[16],
    padding: theme.spacing[12],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
  },
  picture: { width: scaleSize(118), height: scaleSize(78), borderRadius: scaleSize(4) },
  texts: { flex: 1, justifyContent: 'space-between' },
  name: { ...theme.P1, color: theme.secondaryFontColor },
  amount: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  icon: { width: scaleSize(16), height: scaleSize(16) },
  amountText: { ...regular(12), color: theme.secondaryFontColor },
});
