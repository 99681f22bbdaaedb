import { Image, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { useText } from '@/localisation/useText';
import { SCANNER_RELATED_ACTIVITIES, type ScannerActivity } from '@/scanner/records/scanTypes';

type ActivityChipProps = { activity: ScannerActivity; textStyle?: StyleProp<TextStyle> };

export function ActivityChip({ activity, textStyle }: ActivityChipProps) {
  const t = useText();
  const { image, text } = SCANNER_RELATED_ACTIVITIES[activity];
  return (
    <View style={styles.chip}>
      <Image source={image} style={styles.icon} />
      <BaseText style={textStyle}>{t(text)}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  icon: { width: scaleSize(16), height: scaleSize(16) },
});
