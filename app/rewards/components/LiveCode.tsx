import { useEffect, useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { onAppForeground } from '@/core/appForeground';
import { refreshQRCode } from '@/core/codes';
import { qrCodeDateAndTime, timerQRCode } from '@/core/dates';
import { BaseText } from '@/kit/BaseText';
import { QrCode } from '@/rewards/components/QrCode';

type CodeClockProps = {
  /** The format of the date. Without one, the word "Today" is shown. */
  pattern?: string;
  style?: StyleProp<ViewStyle>;
  dateStyle?: StyleProp<TextStyle>;
  timeStyle?: StyleProp<TextStyle>;
};

/** The date and a running clock, which show the shop's staff that the code is not a screenshot. */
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

/** Shows a new code, and renews it regularly. Returns the cleanup function. */
const startCode = (payload: Record<string, unknown>, show: (codeString: string) => void): (() => void) => {
  const start = () => {
    const { codeString, id } = refreshQRCode(payload, (next) => show(next.codeString));
    show(codeString);
    return id;
  };
  let timer = start();
  // Timers stand still while an Android phone sleeps, so the code may be days old when the member returns.
  const stopWatching = onAppForeground(() => {
    clearInterval(timer);
    timer = start();
  });
  return () => {
    clearInterval(timer);
    stopWatching();
  };
};

/** A QR code that contains the payload and the time when it was created. It is renewed every five minutes. */
export function LiveQrCode({ payload, size }: { payload: Record<string, unknown>; size: number }) {
  const content = JSON.stringify(payload);
  const [codeString, setCodeString] = useState('code');
  useEffect(() => startCode(JSON.parse(content), setCodeString), [content]);
  return <QrCode value={codeString} size={size} />;
}
