import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { scaleSize } from '@/kit/look/sizes';

type DashProps = {
  /** Already scaled, like `itemsMargin`. */
  dashWidth?: number;
  itemsMargin?: number;
  dashColor?: string;
  dashContainerStyle?: StyleProp<ViewStyle>;
};

const height = scaleSize(2);

/** A dashed line as wide as its container. It begins and ends with a full dash. */
export function Dash({
  dashWidth = scaleSize(7),
  itemsMargin = scaleSize(2),
  dashColor = 'rgb(200,200,200)',
  dashContainerStyle,
}: DashProps) {
  const [width, setWidth] = useState(0);
  const count = Math.round(width / (dashWidth + itemsMargin));
  const gap = count > 1 ? (width - count * dashWidth) / (count - 1) : 0;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={[styles.strip, dashContainerStyle]}>
      {count > 0 && (
        <Svg width={width} height={height}>
          <Line
            y1={height / 2}
            x2={width}
            y2={height / 2}
            stroke={dashColor}
            strokeWidth={height}
            strokeDasharray={[dashWidth, gap]}
          />
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ strip: { height, overflow: 'hidden' } });
