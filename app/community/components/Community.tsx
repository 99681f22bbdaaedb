import { useEffect } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { getJoinCommunityDate } from '@/core/dates';
import { navigate, useIsScreenFocused } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { SettingCard } from '@/kit/SettingCard';
import { ProfileListItem } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';

const openOverview = () => navigate('CommunityOverview');

/** The row of the profile tab that shows the member's community, or leads to joining one. */
export function Community() {
  const t = useText();
  const { joinDate, name, coverPhoto } = useStore((state) => state.community.communityDetail);
  // The user record contains the community's id even if the community itself could not be loaded.
  const hasCommunity = useStore((state) => state.users.userInfo.community != null);
  const isOnTop = useIsScreenFocused();
  useEffect(() => {
    if (isOnTop) dispatch(createAction('community/getCustomerCommunity')());
  }, [isOnTop]);

  if (!joinDate) {
    return (
      <SettingCard>
        <ProfileListItem
          imageResource={require('@assets/images/community/community.png')}
          text={t('my_community')}
          onPress={hasCommunity ? openOverview : () => navigate('JoinCommunity')}
          // Reserves the height of the community's row while it is loading.
          height={hasCommunity ? cardHeight : undefined}
          hideBottomLine
        />
      </SettingCard>
    );
  }
  return (
    <SettingCard>
      <TouchableOpacity accessibilityRole="button" onPress={openOverview} style={styles.row}>
        <CustomFastImage source={{ uri: coverPhoto }} contentFit="contain" imageStyle={styles.logo} />
        <View style={styles.texts}>
          <BaseText style={styles.small}>{t('my_community')}</BaseText>
          <BaseText numberOfLines={1} style={styles.name}>
            {name}
          </BaseText>
          <BaseText style={styles.small}>
            {t('community_join_date', { join_date: getJoinCommunityDate(joinDate) })}
          </BaseText>
        </View>
        <Image source={require('@assets/images/arrow_next.png')} style={styles.arrow} />
      </TouchableOpacity>
    </SettingCard>
  );
}

const cardHeight = 80;

const styles = StyleSheet.create({
  row: {
    height: scaleSize(cardHeight),
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    paddingHorizontal: theme.spacing[12],
  },
  logo: { width: scaleSize(48), height: scaleSize(48), borderRadius: scaleSize(24) },
  texts: { flex: 1, gap: scaleSize(2) },
  small: { ...regular(12), color: theme.description },
  name: { ...theme.H4, color: theme.secondaryFontColor },
  arrow: { width: scaleSize(24), height: scaleSize(24) },
});
