import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { scaleSize } from '@/kit/look/sizes';

type Props = { count: number; page: number; dotStyle: StyleProp<ViewStyle>; currentStyle: StyleProp<ViewStyle> };

export function PageDots({ count, page, dotStyle, currentStyle }: Props) {
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[dotStyle, index === page && currentStyle]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(6) },
});
