import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { HeaderRight, MainNavBar } from '@/kit/Headers';
import { scaleSize } from '@/kit/look/sizes';
import { bold, medium, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { HeaderLeft } from '@/rewards/components/HeaderLeft';

/** The header of a member's profile tab: the points, the header icons and the membership card. */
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
  // The picture is taller than the header, so it continues behind the first rows of the menu.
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
  cardTitle: { ...semiBold(12), color: theme.primaryFontColor },
  pill: {
    paddingVertical: scaleSize(6),
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(20),
    overflow: 'hidden',
    ...bold(12),
    color: theme.primaryFontColor,
    backgroundColor: theme.primaryBackgroundColor,
  },
  // The name loads after the sign-in. The minimum height keeps its line free until then.
  name: { ...theme.H2, minHeight: theme.H2.lineHeight, marginTop: scaleSize(4), color: theme.primaryFontColor },
  id: { ...medium(12), color: theme.primaryFontColor },
});
