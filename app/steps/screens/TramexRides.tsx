import { Image, ScrollView, StyleSheet } from 'react-native';
import { getDisplayMonth } from '@/core/dates';
import { FEATURE } from '@/core/features';
import { navigate } from '@/core/navigation';
import { getLevelFromDistance } from '@/core/numbers';
import { createAction, dispatchAndWait, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ButtonTouchable, CustomButton, ThemedButton, TouchableImage } from '@/kit/Buttons';
import { FeatureRetiredGate } from '@/kit/FeatureRetiredGate';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';
import { AnimatedCircularProgress } from '@/steps/components/AnimatedCircularProgress';
import { WithRideLevels } from '@/steps/components/WithRideLevels';
import { RideRewards } from '@/steps/components/RideRewards';
import { rideRing } from '@/steps/records/rides';

/** The railway rides of this month: the progress to the next level, and its rewards. */
export function TramexRides() {
  const t = useText();
  const config = useStore((state) => state.users.AFCConfig);
  const { octopusID, isRewardCollected, currentMonthDistance } = useStore((state) => state.users.userInfo);
  const [isCollecting, track] = usePendingPromises();
  const distance = octopusID ? (currentMonthDistance ?? 0) : 0;
  const openCampaign = () => {
    if (config.AFCCampaignID) navigate('CampaignDetail', { campaignID: config.AFCCampaignID });
  };
  return (
    <Page header={<Header />}>
      <WithRideLevels>
        <ScrollView bounces={false} overScrollMode="never" contentContainerStyle={styles.content}>
          <AnimatedCircularProgress currentNum={distance} {...rideRing(config, distance)}>
            <Image source={require('@assets/images/steps/rides.png')} style={styles.picture} />
            {octopusID ? (
              <>
                <BaseText style={styles.text}>{t('rideCampaign.currentlyLevel')}</BaseText>
                <BaseText style={styles.level}>
                  {t('rideCampaign.levelDisplay', { level: getLevelFromDistance(config, distance) })}
                </BaseText>
              </>
            ) : (
              <ThemedButton
                text="rideCampaign.Link my octopus"
                onPress={() => navigate('LinkMyOctopusV2')}
                extraContainer={styles.link}
                extraStyles={styles.linkButton}
              />
            )}
          </AnimatedCircularProgress>
          <BaseText style={styles.month}>{getDisplayMonth()}</BaseText>
          <BaseText style={styles.description}>
            {t('rideCampaign.dateDescription')}
            <Image source={require('@assets/images/steps/wink.png')} style={styles.wink} />
          </BaseText>
          <RideRewards />
          {!!octopusID && !isRewardCollected && (
            <CustomButton
              text="rideCampaign.collectRewardOfLastMonth"
              isWaiting={isCollecting}
              onPress={() => track(dispatchAndWait(createAction('users/collectRewards')()))}
              extraContainer={styles.collect}
            />
          )}
          <CustomButton
            text="rideCampaign.learnMore"
            onPress={openCampaign}
            extraButtonTouchable={[ButtonTouchable.secondary, ButtonTouchable.large]}
            extraButtonText={ButtonText.secondary}
          />
        </ScrollView>
      </WithRideLevels>
      <FeatureRetiredGate feature={FEATURE.TRAMEX_RIDES} />
    </Page>
  );
}

function Header() {
  const t = useText();
  return (
    <MainNavBar
      headerLeft={<HeaderLeftBack />}
      headerCenter={<HeaderCenter title={t('home_activities_tramex_title')} />}
      headerRight={
        <TouchableImage
          accessibilityLabel={t('rideCampaign.My Tramex Ride Rewards')}
          imageResource={require('@assets/images/steps/caution.png')}
          imageStyle={styles.icon}
          onPress={() => navigate('LevelSummary')}
          style={styles.summary}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: theme.spacing[32] },
  picture: { width: scaleSize(72), height: scaleSize(48), marginBottom: scaleSize(6) },
  text: { ...theme.P3, color: theme.description },
  level: { ...theme.H2, color: theme.primaryFontColor },
  link: { marginTop: theme.spacing[8] },
  // Narrow enough for the ring.
  linkButton: { paddingHorizontal: theme.spacing[16] },
  month: { ...theme.H4, marginTop: theme.spacing[32], textAlign: 'center', color: theme.primaryFontColor },
  description: {
    ...theme.P3,
    marginTop: theme.spacing[8],
    marginHorizontal: theme.spacing[32],
    textAlign: 'center',
    color: theme.description,
  },
  wink: { width: scaleSize(18), height: scaleSize(18) },
  collect: { marginBottom: theme.spacing[12] },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  summary: { marginLeft: 'auto', padding: scaleSize(15) },
});
