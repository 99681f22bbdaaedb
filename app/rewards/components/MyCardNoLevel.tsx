import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { WHITE, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { CodeClock, LiveQrCode } from '@/rewards/components/LiveCode';
import { QrCode } from '@/rewards/components/QrCode';

/** If there is less height than this, the card is scaled down. */
const fullHeight = scaleSize(530);

/** The membership card. Partner shops scan its QR code to identify the member. */
export function MyCardNoLevel() {
  const t = useText();
  const displayName = useStore((state) => state.users.displayName);
  const availablePoints = useStore((state) => state.users.availablePoints);
  const [availableHeight, setAvailableHeight] = useState(fullHeight);
  // The shops' scanners expect the fields in this order.
  const member = useStore(({ users: { userInfo } }) => {
    const { uid, memberShipID, firstName, lastName, nickname } = userInfo;
    return { uid, memberShipID, firstName, lastName, nickname };
  }, shallowEqual);

  useEffect(() => dispatch(createAction('users/fetchUserInfo')()), []);

  return (
    <View onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)} style={styles.page}>
      <View style={[styles.card, { transform: [{ scale: Math.min(availableHeight / fullHeight, 1) }] }]}>
        <Image source={require('@assets/images/memberCard/background.png')} style={styles.background} />
        <BaseText style={styles.product}>Leafora</BaseText>
        <BaseText numberOfLines={1} style={styles.name}>
          {displayName}
        </BaseText>
        <BaseText style={styles.id}>{`ID: ${member.memberShipID ?? ''}`}</BaseText>
        <View style={styles.box}>
          <CodeClock style={styles.clock} dateStyle={styles.date} timeStyle={styles.time} />
          {member.uid ? <LiveQrCode payload={member} size={codeSize} /> : <QrCode value="code" size={codeSize} />}
        </View>
        <BaseText style={styles.points}>
          {`${enLocaleNumberFormatter(availablePoints)} ${t('profile_points')}`}
        </BaseText>
      </View>
    </View>
  );
}

const codeSize = scaleSize(190);
const cardSize = { width: scaleSize(311), height: scaleSize(490) };

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    ...cardSize,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: theme.spacing[20],
    paddingBottom: theme.spacing[20],
    borderRadius: scaleSize(20),
    overflow: 'hidden',
    boxShadow: '0px 4px 20px rgba(2, 67, 44, 0.3)',
  },
  background: { position: 'absolute', top: 0, left: 0, ...cardSize },
  product: { ...bold(32), color: YELLOW_LIGHT },
  name: { ...semiBold(18), textAlign: 'center', color: YELLOW_LIGHT },
  id: { ...regular(14), color: YELLOW_LIGHT },
  box: {
    alignItems: 'center',
    gap: theme.spacing[8],
    padding: theme.spacing[12],
    borderRadius: scaleSize(12),
    backgroundColor: WHITE,
  },
  clock: { alignItems: 'center' },
  date: { ...regular(14), color: theme.secondaryFontColor },
  time: { ...bold(20), color: theme.primaryFontColor },
  points: { ...bold(20), color: YELLOW_LIGHT },
});
