import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import goodbyeEn from '@assets/images/featureRetired/goodbye-en.png';
import goodbyeZh from '@assets/images/featureRetired/goodbye-zh.png';
import { RETIRED_FEATURE_CAMPAIGN } from '@/core/configuration';
import { isFeatureEnabled, isFeatureRetired, type Feature } from '@/core/features';
import { navigate, navReplace } from '@/core/navigation';
import { useStore } from '@/core/store';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

export const useFeatureEnabled = (feature: Feature): boolean =>
  useStore((state) => isFeatureEnabled(state.featureStates.features, feature));

const goHome = () => navigate('MainNavigator', { screen: 'TramexHomeContainer' });
const learnMore = () =>
  RETIRED_FEATURE_CAMPAIGN === undefined
    ? goHome()
    : navReplace('CampaignDetail', { campaignID: RETIRED_FEATURE_CAMPAIGN });

type GateProps = {
  feature?: Feature;
  /** For a screen that must clean up before it closes. It calls `proceed` when it is done. */
  onBeforeLeave?: (proceed: () => void) => void;
};

/** Covers its screen with a popup if the server has switched the feature off. */
export function FeatureRetiredGate({ feature, onBeforeLeave }: GateProps) {
  const isRetired = useStore((state) => isFeatureRetired(state.featureStates.features, feature));
  const isLeaving = useRef(false);

  const leave = (navigateAway: () => void) => () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    const proceed = () => {
      navigateAway();
      isLeaving.current = false;
    };
    if (onBeforeLeave) onBeforeLeave(proceed);
    else proceed();
  };

  return <FeatureRetiredPopup visible={isRetired} onLearnMore={leave(learnMore)} onBackToHome={leave(goHome)} />;
}

type PopupProps = { visible?: boolean; onLearnMore?: () => void; onBackToHome?: () => void };

export function FeatureRetiredPopup({ visible = false, onLearnMore, onBackToHome }: PopupProps) {
  const t = useText();
  return (
    <Dialog
      visible={visible}
      onRequestClose={onBackToHome}
      animationType="fade"
      veil="rgba(0, 0, 0, 0.6)"
      picture={/^zh/i.test(i18n.locale) ? goodbyeZh : goodbyeEn}
      pictureStyle={styles.picture}
      title={t('feature_retired_title')}
      text={t('feature_retired_content')}
      button={{ text: t('feature_retired_learn_more'), onPress: onLearnMore }}
      secondButton={{ text: t('feature_retired_back_to_home'), onPress: onBackToHome }}
      look={{ secondButtonText: styles.secondButtonText }}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: scaleSize(240), height: scaleSize(174) },
  secondButtonText: { color: theme.primaryFontColor },
});
