import { StyleSheet } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

/** The heading of a section of the home tab. */
export function HomeTitle({ titleKey }: { titleKey: TextKey }) {
  const t = useText();
  return (
    <BaseText role="heading" style={styles.title}>
      {t(titleKey)}
    </BaseText>
  );
}

const styles = StyleSheet.create({ title: { ...theme.H3, color: theme.primaryFontColor } });
