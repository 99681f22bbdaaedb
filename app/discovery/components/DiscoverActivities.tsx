import { LinearGradient } from 'expo-linear-gradient';
import { Image, ImageBackground, StyleSheet, TouchableOpacity, View } from 'react-native';
import { searchActivity } from '@/discovery/flows';
import { Activities, type Activity } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { FOREST, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

const rows: { width: number; activities: Activity[] }[] = [
  { width: scaleSize(164), activities: ['recycling', 'greenDining'] },
  { width: scaleSize(104), activities: ['waterFilling', 'plantMilk', 'greenShopping'] },
];

/** The tiles of the green activities. Each opens the stores that offer its activity. */
export function DiscoverActivities() {
  const t = useText();
  return rows.map(({ width, activities }) => (
    <View key={width} style={styles.row}>
      {activities.map((activity) => (
        <TouchableOpacity
          key={activity}
          accessibilityRole="button"
          activeOpacity={0.8}
          onPress={() => searchActivity(activity)}
          style={styles.tile}
        >
          <ImageBackground source={Activities[activity].imageBackground} style={[styles.picture, { width }]}>
            <View style={styles.badge}>
              <Image source={Activities[activity].image} style={styles.icon} />
            </View>
            <LinearGradient colors={[clearForest, FOREST]} style={styles.foot}>
              <BaseText style={styles.name}>{t(Activities[activity].text)}</BaseText>
            </LinearGradient>
          </ImageBackground>
        </TouchableOpacity>
      ))}
    </View>
  ));
}

const clearForest = 'rgba(2, 67, 44, 0)';
const badgeSize = scaleSize(28);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: theme.spacing[16],
    paddingHorizontal: theme.spacing[16],
  },
  tile: { borderRadius: scaleSize(12), overflow: 'hidden' },
  picture: { height: scaleSize(104) },
  badge: {
    width: badgeSize,
    height: badgeSize,
    alignItems: 'center',
    justifyContent: 'center',
    margin: theme.spacing[8],
    borderRadius: badgeSize / 2,
    backgroundColor: WHITE,
  },
  icon: { width: scaleSize(18), height: scaleSize(18) },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: scaleSize(40),
    justifyContent: 'flex-end',
    padding: theme.spacing[8],
    // The longest name needs the full width of the tile.
    paddingRight: 0,
  },
  name: { ...bold(11), lineHeight: scaleSize(14), color: WHITE },
});
