import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type HeaderLeftProps = {
  /** The tab that shows this header, for analytics. */
  from: 'home' | 'rewards' | 'profile';
  headerLeftTitle: string;
};

/** Shows members their points, which open the points page. Guests see a greeting. */
export function HeaderLeft({ from, headerLeftTitle }: HeaderLeftProps) {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const availablePoints = useStore((state) => state.users.availablePoints);

  if (!isLogin) return <BaseText style={[styles.large, styles.greeting]}>{`${t('home_hello')}!`}</BaseText>;
  return (
    <View style={styles.column}>
      <BaseText style={styles.title}>{headerLeftTitle}</BaseText>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${enLocaleNumberFormatter(availablePoints)} ${headerLeftTitle}`}
        hitSlop={theme.spacing[12]}
        onPress={() => {
          logContentItem('user_click', `${from}_my_lf_points_button`);
          navigate('MyLFPoints');
        }}
        style={styles.balance}
      >
        <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
        <BaseText style={styles.large}>{enLocaleNumberFormatter(availablePoints)}</BaseText>
        <Image source={require('@assets/images/arrow_next.png')} resizeMode="contain" style={styles.arrow} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { marginLeft: scaleSize(16), gap: scaleSize(2) },
  greeting: { marginLeft: scaleSize(16) },
  title: { ...bold(10), color: theme.primaryFontColor },
  balance: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(4) },
  coin: {
    width: scaleSize(18),
    height: scaleSize(18),
    borderRadius: scaleSize(9),
    borderWidth: 1,
    borderColor: theme.primaryBackgroundColor,
  },
  large: { ...bold(18), color: theme.primaryFontColor },
  arrow: { width: scaleSize(12), height: scaleSize(12) },
});
