import { Image, StyleSheet, View } from 'react-native';
import { navigate } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type EmptyPageProps = {
  emptyPageText: TextKey;
  emptyPageButtonText: TextKey;
  /** The screen that the button opens, where members can earn or redeem something. */
  emptyPageButton: 'EarningCampaignContainer' | 'OfferPage';
};

export function EmptyPage({ emptyPageText, emptyPageButton, emptyPageButtonText }: EmptyPageProps) {
  const t = useText();
  const goToPage = () =>
    emptyPageButton === 'OfferPage'
      ? navigate('MainNavigator', { screen: emptyPageButton })
      : navigate(emptyPageButton);
  return (
    <View style={styles.page}>
      <Image
        source={require('@assets/images/myAchievements/emptyActivities.png')}
        resizeMode="contain"
        style={styles.picture}
      />
      <BaseText style={styles.text}>{t(emptyPageText)}</BaseText>
      <CustomButton text={emptyPageButtonText} onPress={goToPage} extraContainer={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing[12] },
  picture: { width: scaleSize(100), height: scaleSize(100) },
  text: { ...regular(12), width: scaleSize(280), textAlign: 'center', color: theme.description },
  button: { width: scaleSize(215) },
});
