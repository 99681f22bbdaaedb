import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  FlatListHeader,
  ReferralCampaign,
  ReferralMission,
  ReferralStatus,
  ShareArea,
} from '@/community/components/ReferralSections';
import { referFriend } from '@/community/flows';
import { FEATURE } from '@/core/features';
import { createAction, dispatch, useStore } from '@/core/store';
import { CustomButton } from '@/kit/Buttons';
import { FadingNavBar, ScrollBehindBar } from '@/kit/FadingNavBar';
import { FeatureRetiredGate, useFeatureEnabled } from '@/kit/FeatureRetiredGate';
import { HeaderCenter, HeaderLeftBack } from '@/kit/Headers';
import { LoadingCover } from '@/kit/LoadingPage';
import { MUSTARD } from '@/kit/look/colours';
import { getBottomInset, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';

const shortestLoadingMs = 500;

/** Invite a friend, and see who came. */
export function ReferralPage() {
  const t = useText();
  const bottomInset = getBottomInset(useSafeAreaInsets());
  const isEnabled = useFeatureEnabled(FEATURE.FRIEND_REFERRAL);
  const [scrolled] = useState(() => new Animated.Value(0));
  const [isOpening, setIsOpening] = useState(true);
  const isLoading = useStore(
    ({ referral: { statusLoading, campaignLoading, missionLoading } }) =>
      statusLoading || campaignLoading || missionLoading,
  );
  const isCovered = isOpening || isLoading;

  useEffect(() => {
    const timer = setTimeout(() => setIsOpening(false), shortestLoadingMs);
    return () => {
      clearTimeout(timer);
      dispatch(createAction('referral/clearState')());
    };
  }, []);
  useEffect(() => {
    if (isEnabled) dispatch(createAction('referral/getReferralStatus')());
  }, [isEnabled]);

  return (
    <Page header={null} hasBottomInset={false}>
      <ScrollBehindBar scrolled={scrolled} contentContainerStyle={{ paddingBottom: footerHeight + bottomInset }}>
        <FlatListHeader />
        <ReferralStatus />
        <ShareArea />
        <ReferralCampaign />
        <ReferralMission />
      </ScrollBehindBar>
      <View style={[styles.footer, { paddingBottom: theme.spacing[16] + bottomInset }]}>
        <CustomButton text="refer_now" onPress={() => referFriend()} />
      </View>
      {isCovered && <LoadingCover />}
      <FadingNavBar
        scrolled={scrolled}
        solidFrom={44}
        color={MUSTARD}
        isSolid={isCovered}
        headerLeft={<HeaderLeftBack />}
        headerCenter={<HeaderCenter title={t('friend_referral')} />}
      />
      <FeatureRetiredGate feature={FEATURE.FRIEND_REFERRAL} />
    </Page>
  );
}

const footerHeight = scaleSize(87);

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: theme.spacing[16],
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: '0px -2px 10px rgba(2, 67, 44, 0.12)',
  },
});
