import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { Image, Modal, Pressable, StyleSheet, View } from 'react-native';
import goodbyeEn from '@assets/images/featureRetired/goodbye-en.png';
import goodbyeZh from '@assets/images/featureRetired/goodbye-zh.png';
import { RETIRED_FEATURE_CAMPAIGN } from '@/core/configuration';
import { isFeatureEnabled, isFeatureRetired, type Feature } from '@/core/features';
import { navigate, navReplace } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { FOREST, PRIMARY_BLACK, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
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
  /** For a screen that must clean up first: it calls `proceed` when it is ready to be left. */
  onBeforeLeave?: (proceed: () => void) => void;
};

/** Covers its screen, while that is on top, once the server has switched its feature off. */
export function FeatureRetiredGate({ feature, onBeforeLeave }: GateProps) {
  const isRetired = useStore((state) => isFeatureRetired(state.featureStates.features, feature));
  const isFocused = useIsFocused();
  const isLeaving = useRef(false);

  const leave = (step: () => void) => () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    const proceed = () => {
      step();
      isLeaving.current = false;
    };
    if (onBeforeLeave) onBeforeLeave(proceed);
    else proceed();
  };

  return (
    <FeatureRetiredPopup visible={isRetired && isFocused} onLearnMore={leave(learnMore)} onBackToHome={leave(goHome)} />
  );
}

type PopupProps = { visible?: boolean; onLearnMore?: () => void; onBackToHome?: () => void };

export function FeatureRetiredPopup({ visible = false, onLearnMore, onBackToHome }: PopupProps) {
  const t = useText();
  const buttons = [
    {
      text: t('feature_retired_learn_more'),
      onPress: onLearnMore,
      style: styles.primary,
      textStyle: styles.primaryText,
    },
    {
      text: t('feature_retired_back_to_home'),
      onPress: onBackToHome,
      style: styles.secondary,
      textStyle: styles.secondaryText,
    },
  ];
  return (
    <Modal transparent visible={visible} animationType="fade" statusBarTranslucent onRequestClose={onBackToHome}>
      <View style={styles.veil} accessibilityViewIsModal>
        <View style={styles.card}>
          <Image
            source={/^zh/i.test(i18n.locale) ? goodbyeZh : goodbyeEn}
            resizeMode="contain"
            accessibilityIgnoresInvertColors
            aria-hidden
            style={styles.picture}
          />
          <BaseText role="heading" style={styles.title}>
            {t('feature_retired_title')}
          </BaseText>
          <BaseText style={styles.content}>{t('feature_retired_content')}</BaseText>
          {buttons.map(({ text, onPress, style, textStyle }) => (
            <Pressable
              key={text}
              role="button"
              aria-label={text}
              onPress={onPress}
              style={({ pressed }) => [style, pressed && styles.pressed]}
            >
              <BaseText style={textStyle}>{text}</BaseText>
            </Pressable>
          ))}
        </View>
      </View>
    </Modal>
  );
}

const label = { ...bold(14), lineHeight: scaleSize(18) };

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  card: {
    width: scaleSize(327),
    alignItems: 'center',
    paddingTop: scaleSize(24),
    paddingHorizontal: scaleSize(24),
    paddingBottom: scaleSize(16),
    borderRadius: scaleSize(20),
    backgroundColor: WHITE,
  },
  picture: { width: scaleSize(240), height: scaleSize(174) },
  title: {
    marginTop: scaleSize(16),
    textAlign: 'center',
    ...bold(20),
    lineHeight: scaleSize(26),
    color: FOREST,
  },
  content: {
    marginTop: scaleSize(8),
    textAlign: 'center',
    ...regular(14),
    lineHeight: scaleSize(20),
    color: PRIMARY_BLACK,
  },
  primary: {
    marginTop: scaleSize(20),
    width: '100%',
    height: scaleSize(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(100),
    backgroundColor: theme.primaryButtonColor,
  },
  primaryText: { ...label, color: theme.primaryButtonFontColor },
  secondary: { marginTop: scaleSize(8), paddingVertical: scaleSize(10), paddingHorizontal: scaleSize(16) },
  secondaryText: { ...label, textAlign: 'center', color: FOREST },
  pressed: { opacity: 0.8 },
});
