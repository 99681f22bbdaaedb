import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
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
import { BottomActionBar } from '@/kit/BottomActionBar';
import { CustomButton } from '@/kit/Buttons';
import { FadingNavBar, ScrollBehindBar } from '@/kit/FadingNavBar';
import { FeatureRetiredGate, useFeatureEnabled } from '@/kit/FeatureRetiredGate';
import { HeaderCenter, HeaderLeftBack } from '@/kit/Headers';
import { LoadingCover } from '@/kit/LoadingPage';
import { MUSTARD } from '@/kit/look/colours';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';

const shortestLoadingMs = 500;

/** Lets members invite friends, and shows how many have joined. */
export function ReferralPage() {
  const t = useText();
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
    <Page header={null}>
      <ScrollBehindBar scrolled={scrolled} contentContainerStyle={styles.content}>
        <FlatListHeader />
        <ReferralStatus />
        <ShareArea />
        <ReferralCampaign />
        <ReferralMission />
      </ScrollBehindBar>
      <BottomActionBar style={styles.footer}>
        <CustomButton text="refer_now" onPress={() => referFriend()} />
      </BottomActionBar>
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

const styles = StyleSheet.create({
  content: { paddingBottom: theme.spacing[12] },
  footer: { paddingVertical: theme.spacing[16] },
});
