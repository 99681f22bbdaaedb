import { Image, StyleSheet, View } from 'react-native';
import { getKolvPlusJoinDate } from '@/core/dates';
import { navigate } from '@/core/navigation';
import { numberWithCommas } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { TouchableImage } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The points that a member with a bound account has earned for the sponsor's stamps. */
export function BriselUserPointsCard() {
  const t = useText();
  const points = useStore((state) => state.users.kolvPlusPoints) ?? 0;
  const boundAt = useStore((state) => state.users.userInfo.boundKolvPlusAt);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.earned}>
            <BaseText style={styles.title}>{t('brisel.points_card_earned')}</BaseText>
            <TouchableImage
              imageResource={require('@assets/images/brisel/help.png')}
              imageStyle={styles.help}
              accessibilityLabel={t('brisel.lf_points_title')}
              onPress={() => navigate('BriselLFPointsPopup')}
            />
          </View>
          <BaseText style={styles.small}>{t('brisel.points_card_conversion')}</BaseText>
        </View>
        <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
        <BaseText style={styles.points}>{numberWithCommas(points)}</BaseText>
      </View>
      <BaseText style={styles.small}>
        {t('brisel.points_card_joined_since', { date: getKolvPlusJoinDate(boundAt ?? undefined) })}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: theme.spacing[8],
    margin: theme.spacing[16],
    padding: theme.spacing[12],
    borderRadius: scaleSize(12),
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  texts: { flex: 1, gap: theme.spacing[4] },
  earned: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  title: { ...theme.P1, color: theme.secondaryFontColor },
  help: { width: scaleSize(18), height: scaleSize(18) },
  small: { ...regular(11), color: theme.description },
  coin: { width: scaleSize(24), height: scaleSize(24) },
  points: { ...bold(22), color: theme.secondaryFontColor },
});
