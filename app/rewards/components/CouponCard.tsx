import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { Dash } from '@/kit/Dash';
import { PRIMARY_ORANGE, TAG_RED, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import type { CouponCardData } from '@/rewards/records';

type CouponCardProps = ViewProps & { data: CouponCardData };

/** The card of one of the member's coupons, drawn as a ticket. */
export const CouponCard = memo(function CouponCard({ data, style, ...view }: CouponCardProps) {
  const t = useText();
  const { coverPhotoUrl, name, brandIconUrl, isNew, isUsed, isExpired, unavailable, displayDate } = data;
  const isOver = isUsed || isExpired;
  const tag = isUsed ? t('coupon.used') : isExpired && t('coupon.expired');
  const dateColor = data.lessThan6Days ? PRIMARY_ORANGE : theme.primaryFontColor;
  return (
    <View {...view} style={[styles.card, style]}>
      <View style={styles.ticket}>
        <CustomFastImage source={{ uri: coverPhotoUrl }} imageStyle={styles.cover} />
        <Dash dashContainerStyle={styles.dash} />
        <View style={styles.texts}>
          <View style={styles.tagRow}>
            {!!tag && (
              <View style={styles.tag}>
                <BaseText style={styles.tagText}>{tag}</BaseText>
              </View>
            )}
            {!!displayDate && (
              <BaseText style={[styles.label, isOver && styles.over]}>
                {t(unavailable ? 'coupon.startDate' : 'coupon.expireDate')}
              </BaseText>
            )}
          </View>
          {!!displayDate && (
            <BaseText style={[styles.date, { color: dateColor }, isOver && styles.over]}>{displayDate}</BaseText>
          )}
          <BaseText numberOfLines={3} style={[styles.name, isOver && styles.over]}>
            {name}
          </BaseText>
        </View>
      </View>
      {!!brandIconUrl && (
        <View style={styles.brand}>
          <CustomFastImage source={{ uri: brandIconUrl }} imageStyle={styles.brandIcon} />
        </View>
      )}
      {isNew && (
        <View style={styles.ribbon}>
          <BaseText style={styles.ribbonText}>{t('coupon.new')}</BaseText>
          <View style={styles.fold} />
        </View>
      )}
    </View>
  );
});

const radius = scaleSize(12);
export const couponCardWidth = scaleSize(165.5);
const brandSize = scaleSize(36);
const foldSize = scaleSize(5);

const styles = StyleSheet.create({
  card: {
    width: couponCardWidth,
    borderRadius: radius,
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  ticket: { flex: 1, borderRadius: radius, overflow: 'hidden' },
  cover: { width: couponCardWidth, height: scaleSize(110) },
  dash: { marginTop: scaleSize(-1) },
  texts: { flex: 1, paddingTop: scaleSize(10), paddingBottom: scaleSize(14), paddingHorizontal: theme.spacing[12] },
  tagRow: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: scaleSize(6) },
  tag: {
    paddingVertical: scaleSize(1),
    paddingHorizontal: scaleSize(6),
    borderRadius: scaleSize(4),
    backgroundColor: TAG_RED,
  },
  tagText: { ...semiBold(10), color: WHITE },
  label: { ...regular(11), lineHeight: scaleSize(16), color: theme.secondaryFontColor },
  date: { ...theme.P1 },
  name: { ...semiBold(12), lineHeight: scaleSize(16), marginTop: scaleSize(6), color: theme.secondaryFontColor },
  over: { color: theme.descriptionThird },

  brand: {
    position: 'absolute',
    top: theme.spacing[8],
    right: theme.spacing[8],
    width: brandSize,
    height: brandSize,
    padding: scaleSize(2),
    borderRadius: brandSize / 2,
    backgroundColor: WHITE,
    boxShadow: '0px 1px 4px rgba(2, 67, 44, 0.2)',
  },
  brandIcon: { width: scaleSize(32), height: scaleSize(32), borderRadius: scaleSize(16) },

  ribbon: { position: 'absolute', top: theme.spacing[12], left: -foldSize },
  ribbonText: {
    ...bold(11),
    lineHeight: scaleSize(22),
    paddingLeft: scaleSize(10),
    paddingRight: theme.spacing[12],
    borderTopLeftRadius: scaleSize(3),
    borderTopRightRadius: scaleSize(11),
    borderBottomRightRadius: scaleSize(11),
    overflow: 'hidden',
    color: WHITE,
    backgroundColor: TAG_RED,
  },
  // The triangle where the ribbon folds behind the card.
  fold: {
    width: 0,
    height: 0,
    borderTopWidth: foldSize,
    borderLeftWidth: foldSize,
    borderTopColor: '#B93A1F',
    borderLeftColor: 'transparent',
  },
});
