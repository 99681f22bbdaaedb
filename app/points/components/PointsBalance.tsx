import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { FEATURE } from '@/core/features';
import { navigate } from '@/core/navigation';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { useFeatureEnabled } from '@/kit/FeatureRetiredGate';
import { GREY_FOR_LINE, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { UseCountUp } from '@/kit/UseCountUp';
import { useText } from '@/localisation/useText';
import { expiringPoints } from '@/points/records/balance';

/** The member's points, and when they expire. */
export function PointsBalance({ onCounted }: { onCounted: () => void }) {
  const t = useText();
  const availablePoints = useStore((state) => state.users.availablePoints);
  return (
    <View style={styles.balance}>
      <Image source={require('@assets/images/myLFPoints/polar_bear.png')} style={styles.bear} />
      <View style={styles.card}>
        <BaseText style={styles.title}>{t('total_lf_points')}</BaseText>
        <View style={styles.total}>
          <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
          <UseCountUp count={availablePoints} changeComplete={onCounted} style={styles.count} />
        </View>
        <ExpiringPoints />
        <HowToEarn />
      </View>
    </View>
  );
}

function ExpiringPoints() {
  const t = useText();
  const pointStatus = useStore((state) => state.users.pointStatus);
  const pointSnapshot = useStore((state) => state.users.pointSnapshot);
  const rows = expiringPoints(pointStatus, pointSnapshot);
  if (!rows.length) return null;
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.head]}>
        <BaseText style={styles.headText}>{t('lf_points')}</BaseText>
        <BaseText style={styles.headText}>{t('lf_points_expired_date')}</BaseText>
      </View>
      {rows.map(({ points, date }, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.points}>
            <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.smallCoin} />
            <BaseText style={styles.value}>{enLocaleNumberFormatter(points)}</BaseText>
          </View>
          <BaseText style={styles.date}>{date}</BaseText>
        </View>
      ))}
    </View>
  );
}

function HowToEarn() {
  const t = useText();
  if (!useFeatureEnabled(FEATURE.MYLF_SHUTDOWN_REMARK)) return <View style={styles.end} />;
  const open = () => {
    logContentItem('user_click', 'my_lf_points_how_to_earn_points_guide');
    navigate('HowToEarnPoints');
  };
  return (
    <>
      <BaseText style={styles.remark}>{t('lf_points_expiry_remark')}</BaseText>
      <TouchableOpacity accessibilityRole="link" onPress={open} style={styles.howTo}>
        <BaseText style={styles.howToText}>{t('lf_points_how_to_earn')}</BaseText>
        <Image source={require('@assets/images/question_mark.png')} style={styles.help} />
      </TouchableOpacity>
    </>
  );
}

const styles = StyleSheet.create({
  balance: { alignItems: 'center', paddingHorizontal: theme.spacing[16], paddingBottom: theme.spacing[24] },
  bear: { width: scaleSize(160), height: scaleSize(150) },
  card: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: scaleSize(-70),
    paddingTop: theme.spacing[16],
    paddingHorizontal: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  title: { ...semiBold(14), color: theme.secondaryFontColor },
  total: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8], marginTop: theme.spacing[4] },
  coin: { width: scaleSize(30), height: scaleSize(30) },
  count: { ...bold(28), color: theme.primaryFontColor },

  table: { alignSelf: 'stretch', marginTop: theme.spacing[12], gap: theme.spacing[8] },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  head: { paddingBottom: theme.spacing[8], borderBottomWidth: 1, borderColor: GREY_FOR_LINE },
  headText: { ...regular(12), color: theme.description },
  points: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  smallCoin: { width: scaleSize(16), height: scaleSize(16) },
  value: { ...bold(14), color: theme.pointsColor },
  date: { ...regular(14), color: theme.secondaryFontColor },

  remark: {
    ...regular(11),
    lineHeight: scaleSize(16),
    marginTop: theme.spacing[16],
    textAlign: 'center',
    color: theme.description,
  },
  howTo: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4], paddingVertical: theme.spacing[12] },
  howToText: { ...regular(14), color: theme.buttonWithoutBorderColor },
  help: { width: scaleSize(18), height: scaleSize(18) },
  end: { height: scaleSize(24) },
});
