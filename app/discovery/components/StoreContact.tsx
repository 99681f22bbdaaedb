import type { ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import { phoneCall } from '@/core/share';
import { reportStore, writeEmail } from '@/discovery/flows';
import type { StoreItem } from '@/discovery/records/storeItems';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { useText } from '@/localisation/useText';

/** A store's contact details, rewards and description, and a link to report an error in them. */
export function StoreContact({ store }: { store: StoreItem }) {
  const t = useText();
  const { subscriberNumber, emailAddress, showRewardText, description } = store;
  if (!subscriberNumber && !emailAddress && !showRewardText && !description) return null;
  const countryCode = store.phoneNumberCountryCode;
  const phone = `${countryCode ? `+${countryCode} ` : ''}${subscriberNumber}`;
  return (
    <View style={styles.card}>
      <BaseText role="heading" style={styles.title}>
        {t('discover.discover_location_details')}
      </BaseText>
      {!!subscriberNumber && (
        <Row icon={require('@assets/images/discoverStore/phone.png')} onPress={() => phoneCall(phone)}>
          <BaseText style={styles.text}>{phone}</BaseText>
        </Row>
      )}
      {!!emailAddress && (
        <Row icon={require('@assets/images/discoverStore/email.png')} onPress={() => writeEmail(emailAddress)}>
          <BaseText style={styles.text}>{emailAddress}</BaseText>
        </Row>
      )}
      {!!showRewardText && (
        <Row icon={require('@assets/images/discoverStore/earning.png')}>
          <View style={styles.rewards}>
            <BaseText style={styles.text}>{showRewardText}</BaseText>
            {store.showPointsRewardIcon && (
              <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.reward} />
            )}
            {store.showCarbonRewardIcon && (
              <Image source={require('@assets/images/carbonSavingIcon.png')} style={styles.reward} />
            )}
          </View>
        </Row>
      )}
      {!!description && (
        <Row icon={require('@assets/images/discoverStore/caution.png')}>
          <CustomMarkDown>{description}</CustomMarkDown>
        </Row>
      )}
      <View style={styles.line} />
      <Row icon={require('@assets/images/discoverStore/suggest.png')} onPress={() => reportStore(store.id)} hasNoArrow>
        <BaseText style={[styles.text, styles.link]}>{t('discover.discover_suggest')}</BaseText>
      </Row>
    </View>
  );
}

type RowProps = { icon: ImageSourcePropType; onPress?: () => void; hasNoArrow?: boolean; children: ReactNode };

const Row = ({ icon, onPress, hasNoArrow, children }: RowProps) => (
  <TouchableOpacity
    accessibilityRole={onPress && 'button'}
    activeOpacity={0.8}
    disabled={!onPress}
    hitSlop={rowGap / 2}
    onPress={onPress}
    style={styles.row}
  >
    <Image source={icon} style={styles.icon} />
    <View style={styles.content}>{children}</View>
    {onPress && !hasNoArrow && <Image source={require('@assets/images/arrow_next.png')} style={styles.icon} />}
  </TouchableOpacity>
);

const rowGap = theme.spacing[12];

const styles = StyleSheet.create({
  card: {
    gap: rowGap,
    marginHorizontal: theme.spacing[16],
    padding: theme.spacing[16],
    borderRadius: scaleSize(20),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  title: { ...theme.H3, color: theme.primaryFontColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  content: { flex: 1 },
  text: { ...theme.P3, color: theme.secondaryFontColor },
  rewards: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  reward: { width: scaleSize(16), height: scaleSize(16) },
  line: { height: 1, backgroundColor: theme.greyBorder },
  link: { color: theme.buttonWithoutBorderColor },
});
