import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { push } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** A button below a scan guide that opens the recycling tips. It does not scroll with the guide. */
export function GetTipsSection() {
  const t = useText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => push('LocationInstructions')}
      style={styles.tips}
    >
      <Image source={require('@assets/images/guideQuestion.png')} style={styles.question} />
      <View style={styles.tipsTexts}>
        <BaseText style={styles.tipsTitle}>{t('recycling_tips')}</BaseText>
        <BaseText style={styles.tipsText}>{t('recycling_tips_content')}</BaseText>
      </View>
      <Image source={require('@assets/images/arrow_next.png')} style={styles.arrow} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tips: {
    position: 'absolute',
    bottom: scaleSize(50),
    alignSelf: 'center',
    width: scaleSize(335),
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    padding: theme.spacing[16],
    borderRadius: scaleSize(20),
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.floating,
  },
  question: { width: scaleSize(29), height: scaleSize(29) },
  tipsTexts: { flex: 1, gap: theme.spacing[4] },
  tipsTitle: { ...theme.P1, color: theme.primaryFontColor },
  tipsText: { ...theme.S3, color: theme.description },
  arrow: { width: scaleSize(24), height: scaleSize(24) },
});
