import { StyleSheet, View } from 'react-native';
import { MarkDownWithTitleV2 } from '@/campaigns/components/MarkDownWithTitleV2';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The terms and conditions and the FAQ. Both sections are closed at first. */
export function BriselTnC() {
  const t = useText();
  return (
    <View style={styles.terms}>
      {(['tnc', 'faq'] as const).map((name) => (
        <MarkDownWithTitleV2
          key={name}
          shown
          defaultClose
          titleDecoration={false}
          title={t(`brisel.${name}_title`)}
          content={t(`brisel.${name}_content`)}
          openIcon={require('@assets/images/brisel/chevron_up.png')}
          closeIcon={require('@assets/images/brisel/chevron_down.png')}
          footer={name === 'tnc'}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  terms: {
    margin: theme.spacing[16],
    paddingVertical: theme.spacing[8],
    borderWidth: 1,
    borderRadius: scaleSize(12),
    borderColor: theme.greyBorder,
    backgroundColor: theme.pageBackgroundColor,
  },
});
