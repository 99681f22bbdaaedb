import { useEffect, useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { refreshQRCode } from '@/core/codes';
import { qrCodeDateAndTime, timerQRCode } from '@/core/dates';
import { BaseText } from '@/kit/BaseText';
import { QrCode } from '@/rewards/components/QrCode';

type CodeClockProps = {
  /** The form of the date; the word "Today" without one. */
  pattern?: string;
  style?: StyleProp<ViewStyle>;
  dateStyle?: StyleProp<TextStyle>;
  timeStyle?: StyleProp<TextStyle>;
};

/** The day and the time to the second, by which a till sees that it looks at no picture of a screen. */
export function CodeClock({ pattern, style, dateStyle, timeStyle }: CodeClockProps) {
  const [{ codeDate, codeTime }, setClock] = useState(() => qrCodeDateAndTime(pattern));
  useEffect(() => {
    const { timerIntervalID } = timerQRCode(setClock, pattern);
    return () => clearInterval(timerIntervalID);
  }, [pattern]);
  return (
    <View style={style}>
      <BaseText style={dateStyle}>{codeDate}</BaseText>
      <BaseText style={timeStyle}>{codeTime}</BaseText>
    </View>
  );
}

const followCode = (payload: Record<string, unknown>, show: (codeString: string) => void): (() => void) => {
  const { codeString, id } = refreshQRCode(payload, (next) => show(next.codeString));
  show(codeString);
  return () => clearInterval(id);
};

/** What the code says, with the time at which it was made: it is made anew every five minutes. */
export function LiveQrCode({ payload, size }: { payload: Record<string, unknown>; size: number }) {
  const content = JSON.stringify(payload);
  const [codeString, setCodeString] = useState('code');
  useEffect(() => followCode(JSON.parse(content), setCodeString), [content]);
  return <QrCode value={codeString} size={size} />;
}
