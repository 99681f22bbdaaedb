import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { navGoBack } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { StoreChoiceSheet } from '@/kit/StoreChoice';
import { useText } from '@/localisation/useText';

const redeem = createAction('rewardCode/redeemCoupon');
const endChoice = () => dispatch(createAction('rewardCode/clearIsChoosingStore')());

/** The coupons that a new member's registration code has won. */
export function RegistrationCodeRewardPopup() {
  const t = useText();
  const { coupon, couponQuantity, isChoosingStore, canCollectLater } = useStore((state) => state.rewardCode);
  const [isRedeeming, setIsRedeeming] = useState(false);
  useEffect(() => endChoice, []);

  const collect = () => {
    setIsRedeeming(!coupon.shouldUseInStore);
    dispatch(coupon.shouldUseInStore ? createAction('rewardCode/getRewardCodeCouponApplicableStores')() : redeem());
  };
  return (
    <CelebrationCard
      title={t('registration_code_reward_title')}
      text={t('registration_code_reward_content')}
      button={{ text: t('registration_code_got_it'), onPress: collect, disabled: isRedeeming || isChoosingStore }}
      secondButton={canCollectLater ? { text: t('mission.collectLater'), onPress: navGoBack } : undefined}
    >
      <View style={styles.coupon}>
        <CustomFastImage source={{ uri: coupon.image }} contentFit="contain" imageStyle={styles.picture} />
        <View style={styles.texts}>
          <BaseText numberOfLines={2} style={styles.name}>
            {coupon.name}
          </BaseText>
          <View style={styles.count}>
            <Image source={require('@assets/images/cardCouponItem.png')} style={styles.icon} />
            <BaseText style={styles.number}>
              {t('registration_code_coupons', { coupon_number: couponQuantity })}
            </BaseText>
          </View>
        </View>
      </View>
    </CelebrationCard>
  );
}

export function RegistrationCodeSelectStore() {
  const t = useText();
  const { applicableStores, couponQuantity } = useStore((state) => state.rewardCode);
  // Runs when the list closes, by its button or by the back key.
  useEffect(() => endChoice, []);
  return (
    <StoreChoiceSheet
      title={t('registration_code_select_your_coupon')}
      stores={applicableStores}
      canChoose={({ stock = 0 }) => stock > 0 && stock >= (couponQuantity ?? 0)}
      onConfirm={(storeId) => dispatch(redeem({ storeId }))}
      onClose={navGoBack}
    />
  );
}

const styles = StyleSheet.create({
  coupon: {
    flexDirection: 'row',
    gap: theme.spacing[8],
    width: scaleSize(292),
    marginTop: theme.spacing[16],
    padding: theme.spacing[8],
    ...theme.borderRadius.a8,
    backgroundColor: theme.primaryBackgroundColor,
  },
  picture: { width: scaleSize(118), height: scaleSize(78) },
  texts: { flex: 1, justifyContent: 'space-between' },
  name: { ...theme.P2, color: theme.secondaryFontColor },
  count: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  icon: { width: scaleSize(20), height: scaleSize(20) },
  number: { ...theme.S1, color: theme.primaryFontColor },
});
