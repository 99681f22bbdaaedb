import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { numberWithCommas } from '@/core/numbers';
import { useStore } from '@/core/store';
import { openForMember } from '@/home/flows/member';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

// Larger balances get smaller text, so that they fit into the card.
const maxForLargeText = 99_999;
const maxForMediumText = 999_999;

const openHelp = () => {
  logContentItem('user_click', 'my_lf_points_how_to_earn_points_guide');
  navigate('HowToEarnPoints');
};

export function LFPointsCard() {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const points = useStore((state) => state.users.availablePoints) ?? 0;
  const isNarrow = isLogin && points > maxForLargeText;
  return (
    <View style={styles.card}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        onPress={() => openForMember(isLogin, () => navigate('MyLFPoints'))}
        style={styles.content}
      >
        <BaseText numberOfLines={1} style={styles.title}>
          {t('my_lf_points')}
        </BaseText>
        <View style={[styles.balance, isNarrow && styles.narrow]}>
          <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
          <BaseText
            numberOfLines={1}
            style={[styles.number, isNarrow && styles.smaller, points > maxForMediumText && styles.smallest]}
          >
            {isLogin ? numberWithCommas(points) : '-'}
          </BaseText>
          <Image source={require('@assets/images/arrow_next.png')} style={styles.arrow} />
        </View>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('home.how_to_earn_lf_points')}
        onPress={openHelp}
        style={styles.help}
      >
        <Image source={require('@assets/images/question_mark.png')} style={styles.helpIcon} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: scaleSize(144),
    height: scaleSize(86),
    borderRadius: theme.spacing[12],
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  content: { flex: 1, justifyContent: 'space-between', padding: theme.spacing[12], paddingBottom: scaleSize(14) },
  title: { ...theme.S1, marginRight: theme.spacing[24], color: theme.primaryFontColor },
  balance: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  narrow: { gap: theme.spacing[4] },
  coin: { width: scaleSize(22), height: scaleSize(22) },
  number: { ...theme.H3, flex: 1, color: theme.primaryFontColor },
  smaller: bold(16),
  smallest: bold(13),
  arrow: { width: scaleSize(16), height: scaleSize(16) },
  help: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: scaleSize(40),
    height: scaleSize(38),
    alignItems: 'center',
    justifyContent: 'center',
  },
  helpIcon: { width: scaleSize(16), height: scaleSize(16) },
});
