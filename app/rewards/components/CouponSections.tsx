import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { Dash } from '@/kit/Dash';
import { CollapsibleContent } from '@/kit/CollapsibleContent';
import { scaleHeight, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { MarkedTitle } from '@/kit/MarkedTitle';
import { useText } from '@/localisation/useText';
import type { CouponDetailData } from '@/rewards/records';

// The sections below the ticket. Each renders nothing if the coupon has no data for it.

export function ApplicableStores({ shown, name, address }: CouponDetailData['store']) {
  const t = useText();
  if (!shown) return null;
  return (
    <View style={styles.section}>
      <MarkedTitle text={t('coupon.applicableStores')} />
      <BaseText style={styles.store}>{name}</BaseText>
      <View style={styles.address}>
        <Image source={require('@assets/images/locationOn.png')} style={styles.pin} />
        <BaseText style={styles.addressText}>{address}</BaseText>
      </View>
    </View>
  );
}

export function CouponBrandInfo({ showTopDash, ...brand }: CouponDetailData['brand']) {
  return (
    <>
      {showTopDash && <Dash dashContainerStyle={styles.dash} />}
      <BrandInfo {...brand} />
    </>
  );
}

export function BrandInfo({ shown, iconUrl, name, description }: Omit<CouponDetailData['brand'], 'showTopDash'>) {
  const t = useText();
  const [moreOpen, setMoreOpen] = useState(false);
  if (!shown) return null;
  return (
    <View style={styles.section}>
      <View style={styles.brandRow}>
        {!!iconUrl && (
          <CustomFastImage source={{ uri: iconUrl }} containerStyle={styles.brandDisc} imageStyle={styles.brandIcon} />
        )}
        <BaseText numberOfLines={2} style={styles.brandName}>
          {name}
        </BaseText>
        {!!description && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('campaignDetail.about_our_partner')}
            aria-expanded={moreOpen}
            onPress={() => setMoreOpen(!moreOpen)}
            style={styles.toggle}
          >
            <ExpandArrow isOpen={moreOpen} />
          </TouchableOpacity>
        )}
      </View>
      {moreOpen && <CustomMarkDown>{description}</CustomMarkDown>}
    </View>
  );
}

export function MarkDownContent({ shown, title, content, mdTestID }: CouponDetailData['detail']) {
  const t = useText();
  if (!shown) return null;
  return (
    <>
      <Dash dashContainerStyle={styles.dash} />
      <View style={styles.section}>
        <MarkedTitle text={title} />
        <CollapsibleContent
          minHeightToCollapse={scaleHeight(215)}
          fadeHeight={scaleSize(88)}
          moreText={t('campaignDetail.readMore')}
          testID={mdTestID}
        >
          <CustomMarkDown>{content}</CustomMarkDown>
        </CollapsibleContent>
      </View>
    </>
  );
}

const discSize = scaleSize(60);

const styles = StyleSheet.create({
  section: { gap: theme.spacing[12], paddingVertical: theme.spacing[20], paddingHorizontal: theme.spacing[16] },
  dash: { marginHorizontal: theme.spacing[16] },
  store: { ...theme.P2, color: theme.secondaryFontColor },
  address: { flexDirection: 'row', gap: theme.spacing[4], marginTop: -theme.spacing[8] },
  pin: { width: scaleSize(16), height: scaleSize(16) },
  addressText: { ...theme.P3, flex: 1, color: theme.description },

  brandRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  brandDisc: { borderRadius: discSize / 2, boxShadow: '0px 1px 4px rgba(2, 67, 44, 0.2)' },
  brandIcon: { width: discSize, height: discSize, borderRadius: discSize / 2 },
  brandName: { ...theme.H4, flex: 1, color: theme.secondaryFontColor },
  toggle: { width: scaleSize(44), height: scaleSize(44), alignItems: 'center', justifyContent: 'center' },
});
