import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G } from 'react-native-svg';
import { scaleSize } from '@/kit/look/sizes';
import { formatChartData } from '@/points/records/achievements';

type MyAchievementsPieChartProps = { chartData?: readonly number[]; sliceNumber?: number };

const side = 180;
const centre = side / 2;
const radius = 60;
const ringWidth = 40;
const circumference = 2 * Math.PI * radius;

/** A ring chart of the shares, clockwise from the top. */
export function MyAchievementsPieChart({ chartData }: MyAchievementsPieChartProps) {
  return (
    <View style={styles.chart}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${side} ${side}`}>
        <G transform={`rotate(-90 ${centre} ${centre})`}>
          {formatChartData(chartData).map(({ color, rotation, strokeDashoffset: length }) => (
            <Circle
              key={color}
              cx={centre}
              cy={centre}
              r={radius}
              fill="none"
              stroke={length ? color : 'none'}
              strokeWidth={ringWidth}
              strokeDasharray={circumference}
              strokeDashoffset={(circumference * (100 - length)) / 100}
              transform={`rotate(${(rotation * 360) / 100} ${centre} ${centre})`}
            />
          ))}
        </G>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ chart: { width: scaleSize(160), height: scaleSize(160) } });
