import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { encode } from 'uqr';

/** A QR code, with the empty border that scanners need. */
export const QrCode = memo(function QrCode({ value, size }: { value: string; size: number }) {
  const { data } = encode(value, { border: 2 });
  const squares = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')));
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${data.length} ${data.length}`}>
      <Path d={squares.join('')} fill="#000" />
    </Svg>
  );
});
