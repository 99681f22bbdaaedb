import { BlurView } from 'expo-blur';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logScreen } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { DESCRIPTION_GREY_THIRD, WHITE } from '@/kit/look/colours';
import { theme } from '@/kit/look/theme';
import { TabView } from '@/kit/TabView';
import { useText } from '@/localisation/useText';
import { MyCardNoLevel } from '@/rewards/components/MyCardNoLevel';
import { MyCoupon } from '@/rewards/components/MyCoupon';
import { openWallet } from '@/rewards/flows';

/** The wallet, with a tab for the membership card and a tab for the coupons. */
export function MyResouceModal({ route: { params } }: ScreenProps<'MyResouceModal'>) {
  const t = useText();
  const [page, setPage] = useState<number>(params?.index ?? 0);
  const [handledParams, setHandledParams] = useState(params);
  // A link can select the other tab while the wallet is open.
  if (params !== handledParams) {
    setHandledParams(params);
    setPage(params?.index ?? 0);
  }

  // This page loads the coupons, not `MyCoupon`, because `TabView` may remount that tab.
  const [hasSeenCoupons, setHasSeenCoupons] = useState(false);
  if (page === 1 && !hasSeenCoupons) setHasSeenCoupons(true);
  useEffect(() => (hasSeenCoupons ? openWallet() : undefined), [hasSeenCoupons]);

  useEffect(() => logScreen(page === 1 ? 'profile/my_coupon' : 'profile/membership_card'), [page]);

  return (
    <View style={styles.screen}>
      <BlurView intensity={30} tint="dark" style={StyleSheet.absoluteFill} />
      <View style={styles.veil} />
      <MainNavBar barExtra={styles.bar} headerRight={<HeaderRightClose color={WHITE} />} />
      <TabView
        tabs={[
          { key: 'myCard', title: t('profile_my_card'), render: () => <MyCardNoLevel /> },
          { key: 'myCoupon', title: t('profile_my_coupon'), render: () => <MyCoupon /> },
        ]}
        page={page}
        onChange={setPage}
        renderLabel={(title, isShown) => (
          <BaseText style={[styles.label, isShown && styles.shownLabel]}>{title}</BaseText>
        )}
        labelsStyle={styles.labels}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // On the web, a transparent screen is only as high as its content.
  screen: StyleSheet.absoluteFill,
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(13, 21, 18, 0.7)' },
  bar: { backgroundColor: 'transparent' },
  labels: { minHeight: theme.spacing[32] + theme.spacing[12], gap: theme.spacing[24] },
  label: { ...theme.H3, color: DESCRIPTION_GREY_THIRD },
  shownLabel: { color: WHITE },
});
