import type { ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FEATURE, getScannerFeature, type Feature } from '@/core/features';
import { goBack, navigationRef } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { FeatureRetiredGate } from '@/kit/FeatureRetiredGate';
import { FONT_BOLD } from '@/kit/look/fonts';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';

/** The feature that each of these screens stands for. */
const featureOf = ({ name, params }: Props['route']): Feature | undefined => {
  if (name === 'Scanner') return getScannerFeature(String(params?.scanType), params?.isQrReceiptScanner === true);
  const features: Record<string, Feature> = {
    StepProgress: FEATURE.STEPS,
    TramexRides: FEATURE.TRAMEX_RIDES,
    LinkMyOctopusV2: FEATURE.TRAMEX_RIDES,
    ReferralPage: FEATURE.FRIEND_REFERRAL,
  };
  return features[name];
};

type Props = { route: { name: string; params?: Record<string, unknown> } };

/** Stands where a screen is still to come: names the route and what it was given. */
export function UnbuiltScreen({ route }: Props) {
  const { name, params } = route;
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingTop: top + scaleSize(20) }]}>
      {navigationRef.isReady() && navigationRef.canGoBack() && (
        <Pressable onPress={goBack} accessibilityRole="button">
          <BaseText style={styles.text}>Back</BaseText>
        </Pressable>
      )}
      <BaseText style={styles.name}>{name}</BaseText>
      {params && <BaseText style={styles.text}>{JSON.stringify(params, nameCallbacks, 2)}</BaseText>}
      <FeatureRetiredGate feature={featureOf(route)} />
    </ScrollView>
  );
}

/** For a route or tab that has no screen yet. */
export const unbuilt = (): ComponentType<any> => UnbuiltScreen;

const nameCallbacks = (_key: string, value: unknown) => (typeof value === 'function' ? 'callback' : value);

const styles = StyleSheet.create({
  page: { backgroundColor: 'white' },
  content: { padding: scaleSize(20), gap: scaleSize(20) },
  name: { fontFamily: FONT_BOLD, fontSize: scaleFontSize(24) },
  text: { fontSize: scaleFontSize(14) },
});
