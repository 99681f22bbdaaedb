import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { OCTOPUS_KNOW_MORE_CAMPAIGN } from '@/core/configuration';
import { FEATURE } from '@/core/features';
import { navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { CustomButton } from '@/kit/Buttons';
import { FadingNavBar, ScrollBehindBar } from '@/kit/FadingNavBar';
import { FeatureRetiredGate, useFeatureEnabled } from '@/kit/FeatureRetiredGate';
import { HeaderCenter, HeaderLeftBack } from '@/kit/Headers';
import { SKY_5 } from '@/kit/look/colours';
import { getBottomInset, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';
import { keyboardDismissMode } from '@/platform/touch';
import { CardForm, LinkedCard, OctopusInformation } from '@/steps/components/OctopusCards';

const learnMore = () => {
  if (OCTOPUS_KNOW_MORE_CAMPAIGN) navigate('CampaignDetail', { campaignID: OCTOPUS_KNOW_MORE_CAMPAIGN });
};

/** The member's Octopus card, which counts the railway rides. */
export function LinkMyOctopusV2({ route: { params } }: ScreenProps<'LinkMyOctopusV2'>) {
  const t = useText();
  const bottom = getBottomInset(useSafeAreaInsets());
  const [scrolled] = useState(() => new Animated.Value(0));
  const octopusID = useStore((state) => state.users.userInfo.octopusID);
  useMarkPageAsSeen();
  return (
    <Page header={null} hasBottomInset={!!octopusID} style={styles.page}>
      <ScrollBehindBar
        scrolled={scrolled}
        automaticallyAdjustKeyboardInsets
        keyboardDismissMode={keyboardDismissMode}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: theme.spacing[24] + (octopusID ? 0 : bottom) }}
      >
        <Image source={require('@assets/images/steps/octopusHeader.png')} style={styles.picture} />
        <View style={styles.cards}>
          {!!octopusID && <LinkedCard octopusID={octopusID} />}
          <OctopusInformation />
          {!octopusID && <CardForm fromSelectPage={params?.fromSelectPage} />}
        </View>
      </ScrollBehindBar>
      {!!octopusID && (
        <BottomActionBar style={styles.learnMore}>
          <CustomButton text="ocl.know_more" onPress={learnMore} />
        </BottomActionBar>
      )}
      <FadingNavBar
        scrolled={scrolled}
        solidFrom={44}
        color={SKY_5}
        headerLeft={<HeaderLeftBack />}
        headerCenter={<HeaderCenter title={t('ocl.my_octopus')} />}
      />
      <FeatureRetiredGate feature={FEATURE.TRAMEX_RIDES} />
    </Page>
  );
}

/** Saves that the member has seen the page. The red dots that lead here then disappear. */
function useMarkPageAsSeen() {
  const isEnabled = useFeatureEnabled(FEATURE.TRAMEX_RIDES);
  // The server may leave the field out, so only `true` means that the member has seen the page.
  const isFirstVisit = useStore(({ users: { userInfo } }) => !!userInfo.id && !userInfo.hasViewedOctopusPage);
  useEffect(() => logScreen('octopus/link_octopus_page'), []);
  useEffect(() => {
    if (isEnabled && isFirstVisit) dispatch(createAction('users/viewLinkagePage')());
  }, [isEnabled, isFirstVisit]);
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.secondaryBackgroundColor },
  picture: { width: '100%', height: 'auto', aspectRatio: 375 / 280 },
  // The first card overlaps the lower part of the picture.
  cards: { gap: theme.spacing[12], marginTop: scaleSize(-40), marginHorizontal: theme.spacing[16] },
  learnMore: { paddingVertical: theme.spacing[16] },
});
