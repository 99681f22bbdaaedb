import LottieView from 'lottie-react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { isAndroid } from '@/platform/phone';

export type AnimationProps = {
  /** The parsed JSON of a Lottie file. */
  source: object;
  loop?: boolean;
  resizeMode?: 'contain' | 'cover';
  /** Called at the end of an animation that does not loop. */
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Plays a Lottie animation as soon as it mounts. */
export function Animation({ source, loop = true, resizeMode = 'contain', onFinish, style }: AnimationProps) {
  return (
    <LottieView
      source={source as never}
      autoPlay
      loop={loop}
      resizeMode={resizeMode}
      renderMode={isAndroid ? 'HARDWARE' : 'AUTOMATIC'}
      onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
      style={style}
    />
  );
}
