import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { stepDistance } from '@/core/numbers';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ThemedButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';
import { AnimatedCircularProgress } from '@/steps/components/AnimatedCircularProgress';
import { isCountingSteps, withStepStateChange, type StepState } from '@/steps/components/withStepStateChange';
import { startTracking } from '@/steps/flows/health';
import { walkedKilometres } from '@/steps/records/steps';

const load = () => dispatch(createAction('stepCampaignModel/getStepCampaign')());
const join = () => {
  logContentItem('user_click', 'steps_join_button');
  if (readState().users.isLogin) startTracking();
  else navigate('Login');
};

/** How far the member has walked this week, or the button that turns step counting on. */
export const StepProgressSection = withStepStateChange((state: StepState) => {
  const targets = useStore(({ stepCampaignModel }) => stepCampaignModel.stepCampaign?.valueConfig);
  const walked = useStore(({ users }) => walkedKilometres(users.userInfo.weeklySteps));
  useEffect(load, []);
  useOnReconnect(!targets, load);
  return (
    <AnimatedCircularProgress
      currentNum={isCountingSteps(state) ? walked : 0}
      maxNum={Math.trunc(targets?.maxDistance ?? 0)}
      minNum={Math.trunc(targets?.minDistance ?? 0)}
    >
      <Image source={require('@assets/images/steps/steps.png')} style={styles.picture} />
      {state.isAuthorized && state.trackingActivity ? (
        <Walked kilometres={walked} />
      ) : (
        <ThemedButton text="stepCampaign.Join Now" onPress={join} extraContainer={styles.join} />
      )}
    </AnimatedCircularProgress>
  );
});

function Walked({ kilometres }: { kilometres: number }) {
  const t = useText();
  const { value, suffix } = stepDistance(kilometres, false, true);
  return (
    <>
      <BaseText style={styles.text}>{t('stepCampaign.haveWalkedFirst')}</BaseText>
      <BaseText style={styles.distance}>
        {value}
        <BaseText style={styles.unit}>{` ${t(suffix)}`}</BaseText>
      </BaseText>
      <BaseText style={styles.text}>{t('stepCampaign.haveWalkedSecond')}</BaseText>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { width: scaleSize(40), height: scaleSize(40), marginBottom: scaleSize(6) },
  text: { ...theme.P3, color: theme.description },
  distance: { ...bold(28), lineHeight: scaleSize(36), color: theme.primaryFontColor },
  unit: semiBold(18),
  join: { marginTop: theme.spacing[8] },
});
