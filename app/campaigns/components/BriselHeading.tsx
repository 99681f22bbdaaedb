import { StyleSheet } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

/** The title and description of a tab of the sponsor's campaign. */
export function BriselHeading({ title, description }: { title: TextKey; description: TextKey }) {
  const t = useText();
  return (
    <>
      <BaseText role="heading" style={styles.title}>
        {t(title)}
      </BaseText>
      <BaseText style={styles.description}>{t(description)}</BaseText>
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    ...theme.H2,
    margin: theme.spacing[24],
    marginBottom: theme.spacing[8],
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
  description: {
    ...theme.P3,
    marginHorizontal: theme.spacing[24],
    marginBottom: theme.spacing[16],
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
});
