import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { QuantityControl } from '@/barcode/components/QuantityControl';
import { SingleReward } from '@/barcode/components/SingleReward';
import type { ScannedItem } from '@/barcode/records/products';
import { countAllQuantity, maxItems } from '@/barcode/records/rewards';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { semiBold, theme } from '@/kit/look/theme';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

/** The details of a product, and the rewards for one piece of it. */
export function ItemFacts({ item }: { item: ScannedItem }) {
  const t = useText();
  const hasBonus = useStore((state) => !!state.extraRewardsCampaign.bonusCampaign);
  const { productTypeName, productTypeImage, volume, volumeSuffix, points = 0, sponsoredBrandName } = item;
  return (
    <ScrollView bounces={false} overScrollMode="never" showsVerticalScrollIndicator={false} style={styles.step}>
      {productTypeName && (
        <View style={styles.row}>
          <View style={styles.fact}>
            <BaseText style={styles.label}>{t('product_type')}</BaseText>
            <BaseText style={styles.value}>{t(productTypeName) + (i18n.locale === 'en' ? 's' : '')}</BaseText>
          </View>
          <View style={styles.kind}>
            <Image source={productTypeImage} resizeMode="contain" style={styles.kindPicture} />
          </View>
        </View>
      )}
      <View style={[styles.row, styles.fact]}>
        <BaseText style={styles.label}>{t('volume')}</BaseText>
        <BaseText style={styles.value}>{[volume, volumeSuffix].filter(Boolean).join(' ')}</BaseText>
      </View>
      <View style={styles.box}>
        <BaseText style={styles.boxTitle}>{t('you_can_earn_upon_approval')}</BaseText>
        {points > 0 && <BaseText style={styles.tag}>{t('extra_points_for_barcode_scanning')}</BaseText>}
        {!!sponsoredBrandName && (
          <BaseText style={styles.tag}>{t('barcode_sponsored_by', { brand: sponsoredBrandName })}</BaseText>
        )}
        <BaseText style={styles.label}>{t('recycling_rewards')}</BaseText>
        <View style={styles.rewards}>
          <SingleReward isPoint value={(item.recyclingPoints ?? 0) + points} />
          <SingleReward value={item.recyclingCarbon} />
        </View>
      </View>
      {hasBonus && <BaseText style={styles.bonus}>{t('extra_points_for_bonus_campaign')}</BaseText>}
    </ScrollView>
  );
}

type ItemQuantityProps = { quantity: number; onChange: (quantity: number) => void };

export function ItemQuantity({ quantity, onChange }: ItemQuantityProps) {
  const t = useText();
  const listedQuantity = useStore((state) => countAllQuantity(state.barcode.barcodeList));
  return (
    <View style={[styles.step, styles.quantity]}>
      <BaseText style={styles.boxTitle}>{t('barcode_quantity')}</BaseText>
      <QuantityControl isLarge quantity={quantity} canAdd={quantity + listedQuantity < maxItems} onChange={onChange} />
      <BaseText style={styles.label}>{t('barcode_maximum_number')}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: theme.spacing[12],
    borderTopWidth: 1,
    borderColor: theme.greyBorder,
  },
  fact: { flex: 1, flexDirection: 'column', alignItems: 'flex-start', gap: theme.spacing[4] },
  label: { ...theme.P3, color: theme.description },
  value: { ...theme.P1, color: theme.secondaryFontColor },
  kind: {
    width: scaleSize(48),
    height: scaleSize(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(24),
    backgroundColor: theme.iconBackground,
  },
  kindPicture: { width: scaleSize(36), height: scaleSize(30) },
  box: {
    alignItems: 'flex-start',
    gap: theme.spacing[8],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.seventhBackgroundColor,
  },
  boxTitle: { ...theme.H4, color: theme.primaryFontColor },
  tag: {
    overflow: 'hidden',
    paddingVertical: scaleSize(3),
    paddingHorizontal: theme.spacing[8],
    borderRadius: scaleSize(4),
    ...semiBold(11),
    color: theme.discountedTagFontColor,
    backgroundColor: theme.tagSponsored,
  },
  rewards: { flexDirection: 'row', gap: theme.spacing[24] },
  bonus: { ...theme.P2, marginTop: theme.spacing[12], textAlign: 'center', color: theme.primaryFontColor },
  quantity: { alignItems: 'center', justifyContent: 'center', gap: theme.spacing[24] },
});
