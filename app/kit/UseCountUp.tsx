import { useEffect, useEffectEvent, useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';

type UseCountUpProps = {
  count?: number | null;
  /** The unit, shown after the number without a space. */
  extraText?: string;
  /** Shown if the count is 0 or missing. */
  defaultCount?: string | number;
  changeComplete?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
  unitStyle?: StyleProp<TextStyle>;
};

const firstStepMs = 510;
const stepMs = 10;

/** A number that counts up to its value after it has mounted. */
export function UseCountUp(props: UseCountUpProps) {
  const { count, extraText, defaultCount, changeComplete, containerStyle, style, unitStyle = style } = props;
  const [index, setIndex] = useState(0);
  const values = countUp(count, extraText === 'kg');
  const last = values.length - 1;
  const complete = useEffectEvent(() => changeComplete?.());

  useEffect(() => {
    if (index >= last) {
      complete();
      return;
    }
    const timer = setTimeout(() => setIndex(index + 1), index === 0 ? firstStepMs : stepMs);
    return () => clearTimeout(timer);
  }, [index, last]);

  return (
    <View style={containerStyle}>
      <BaseText style={style}>
        {count ? enLocaleNumberFormatter(values[Math.min(index, last)]) : defaultCount || 0}
        {extraText && <BaseText style={unitStyle}>{extraText}</BaseText>}
      </BaseText>
    </View>
  );
}

const countUp = (count: number | null | undefined, isInKilograms: boolean): (number | string)[] => {
  if (typeof count !== 'number') return [0];
  const step = isInKilograms ? count / 15 : Math.floor(count / 15);
  const steps = Array.from({ length: 15 }, (_, k) => k * step);
  return [0, ...(isInKilograms ? steps.map((value) => value.toFixed(count < 100 ? 1 : 0)) : steps), count];
};
