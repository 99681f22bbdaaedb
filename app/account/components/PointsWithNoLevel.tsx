import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/components/base/BaseText';
import { HeaderRight, MainNavBar } from '@/components/base/Headers';
import { scaleFontSize, scaleSize } from '@/components/base/sizes';
import { theme } from '@/components/base/theme';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { useText } from '@/localisation/useText';
import { HeaderLeft } from '@/rewards/components/HeaderLeft';

/** The head of a member's profile: the points, the shortcuts and the membership card. */
export function PointsWithNoLevel() {
  const t = useText();
  const displayName = useStore((state) => state.users.displayName);
  const memberShipID = useStore((state) => state.users.userInfo.memberShipID);
  return (
    <View>
      <Image source={require('@assets/images/profile/loggedBackground.png')} style={styles.picture} />
      <MainNavBar
        barExtra={styles.bar}
        headerLeft={<HeaderLeft from="profile" headerLeftTitle={t('profile_points')} />}
        headerRight={<HeaderRight />}
      />
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        onPress={() => navigate('MyResouceModal', { index: 0 })}
        testID="membershipCard"
        style={styles.card}
      >
        <View style={styles.cardHead}>
          <BaseText style={styles.cardTitle}>{t('profile_memeber_ship_card')}</BaseText>
          <BaseText style={styles.pill}>{t('profile_my_card')}</BaseText>
        </View>
        <BaseText numberOfLines={1} style={styles.name}>
          {displayName?.toUpperCase()}
        </BaseText>
        <BaseText style={styles.id}>{`ID:${memberShipID ?? ''}`.toUpperCase()}</BaseText>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  // Goes on behind the first rows below.
  picture: {
    position: 'absolute',
    width: '100%',
    height: scaleSize(250),
    borderBottomLeftRadius: scaleSize(24),
    borderBottomRightRadius: scaleSize(24),
  },
  bar: { backgroundColor: 'transparent' },
  card: { marginTop: scaleSize(24), paddingHorizontal: scaleSize(16), paddingBottom: scaleSize(16) },
  cardHead: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  cardTitle: { fontFamily: theme.fontDemiBold, fontSize: scaleFontSize(12), color: theme.primaryFontColor },
  pill: {
    paddingVertical: scaleSize(6),
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(20),
    overflow: 'hidden',
    fontFamily: theme.fontBold,
    fontSize: scaleFontSize(12),
    color: theme.primaryFontColor,
    backgroundColor: theme.primaryBackgroundColor,
  },
  name: { ...theme.H2, marginTop: scaleSize(4), color: theme.primaryFontColor },
  id: { fontFamily: theme.fontMedium, fontSize: scaleFontSize(12), color: theme.primaryFontColor },
});
