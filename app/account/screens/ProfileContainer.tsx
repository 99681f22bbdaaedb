import { ScrollView, StyleSheet } from 'react-native';
import { FollowUsArea } from '@/account/components/FollowUsArea';
import { PointsWithNoLevel } from '@/account/components/PointsWithNoLevel';
import { SettingOptionNoLevel } from '@/account/components/SettingOptionNoLevel';
import { SignUpAndLoginArea } from '@/account/components/SignUpAndLoginArea';
import { CollectWithNoBack } from '@/campaigns/components/CollectCommon';
import { useStore } from '@/core/store';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';

/** The profile tab. */
export function ProfileContainer() {
  const isLogin = useStore((state) => state.users.isLogin);
  return (
    <Page header={isLogin ? <PointsWithNoLevel /> : <SignUpAndLoginArea />} hasBottomInset={false} style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} style={isLogin && styles.cards}>
        <SettingOptionNoLevel />
        <FollowUsArea />
      </ScrollView>
      <CollectWithNoBack />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.thirdBackgroundColor },
  // The header's picture continues behind the cards. When they scroll up, they are cut off with round corners.
  cards: {
    marginHorizontal: theme.spacing[16],
    borderTopLeftRadius: scaleSize(16),
    borderTopRightRadius: scaleSize(16),
  },
});
