import { ScrollView, StyleSheet } from 'react-native';
import { navGoBack, navigate } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { ThemedButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';

const openPoints = () => {
  navGoBack();
  navigate('MyLFPoints');
};

/** Explains which points count for the sponsor's stamps and which do not. */
export function BriselLFPointsPopup() {
  const t = useText();
  return (
    <Sheet onClose={navGoBack} title={t('brisel.lf_points_title')}>
      <ScrollView style={styles.texts}>
        <BaseText style={styles.subtitle}>{t('brisel.lf_points_subtitle_1')}</BaseText>
        <CustomMarkDown>{t('brisel.lf_points_description_1')}</CustomMarkDown>
        <BaseText style={styles.subtitle}>{t('brisel.lf_points_subtitle_2')}</BaseText>
        <CustomMarkDown>{t('brisel.lf_points_description_2')}</CustomMarkDown>
      </ScrollView>
      <ThemedButton isFullWidth text="brisel.lf_points_learn_more" onPress={openPoints} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  texts: { maxHeight: scaleSize(380), marginBottom: theme.spacing[16] },
  subtitle: { ...theme.P1, marginTop: theme.spacing[8], color: theme.secondaryFontColor },
});
