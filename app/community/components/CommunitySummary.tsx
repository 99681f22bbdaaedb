import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getJoinCommunityDate } from '@/core/dates';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { TouchableImage } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { BaseImageBackgroundHeader } from '@/kit/Headers';
import { FOREST_4, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { medium, regular, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The header of the overview: a picture, and over it the community's logo, name and number of members. */
export function CommunitySummary({ editHall }: { editHall: () => void }) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const community = useStore((state) => state.community.communityDetail);
  const members = useStore((state) => state.community.totalCustomerJoined);
  return (
    <View>
      <BaseImageBackgroundHeader
        image={require('@assets/images/community/header.png')}
        aspectRatio={1.875}
        header="my_community"
      />
      <View style={[styles.summary, { top: top + scaleSize(60) }]}>
        <CustomFastImage source={{ uri: community.coverPhoto }} contentFit="contain" imageStyle={styles.logo} />
        <View style={styles.texts}>
          <BaseText numberOfLines={1} style={styles.name}>
            {community.name}
          </BaseText>
          {community.showHall && (
            <View style={styles.row}>
              <BaseText numberOfLines={1} style={styles.hall}>
                {community.displayCommunityHall}
              </BaseText>
              <TouchableImage
                accessibilityLabel={t('community_select_your_hall')}
                imageResource={require('@assets/images/community/edit.png')}
                imageStyle={styles.edit}
                onPress={editHall}
              />
            </View>
          )}
          <View style={styles.row}>
            <Image source={require('@assets/images/peopleJoined.png')} style={styles.people} />
            <BaseText style={styles.members}>{enLocaleNumberFormatter(members) || '-'}</BaseText>
            <View style={styles.line} />
            <BaseText style={styles.since}>
              {t('community_join_date', { join_date: getJoinCommunityDate(community.joinDate) })}
            </BaseText>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: {
    position: 'absolute',
    left: theme.spacing[16],
    right: theme.spacing[16],
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(14),
  },
  logo: {
    width: scaleSize(74),
    height: scaleSize(74),
    borderWidth: 3,
    borderColor: WHITE,
    borderRadius: scaleSize(37),
    backgroundColor: WHITE,
  },
  texts: { flex: 1, gap: theme.spacing[4] },
  name: { ...theme.H3, color: theme.primaryFontColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  hall: { flexShrink: 1, ...medium(14), lineHeight: scaleSize(18), color: theme.primaryFontColor },
  edit: { width: scaleSize(14), height: scaleSize(14) },
  people: { width: scaleSize(16), height: scaleSize(16) },
  members: { ...theme.P1, color: theme.primaryFontColor },
  line: { width: 1, height: scaleSize(12), marginHorizontal: theme.spacing[4], backgroundColor: FOREST_4 },
  since: { ...regular(12), color: theme.primaryFontColor },
});
