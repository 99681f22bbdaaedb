import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';
import type { AnimationProps } from '@/kit/Animation';

export function Animation({ source, loop = true, resizeMode = 'contain', onFinish, style }: AnimationProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    let player: AnimationItem | undefined;
    let isGone = false;
    // Loaded with the first animation, so that it is not part of the initial bundle.
    import('lottie-web/build/player/lottie_light').then(({ default: lottie }) => {
      if (isGone) return;
      player = lottie.loadAnimation({
        container: box.current as unknown as Element,
        // A copy, because lottie-web changes the object that it is given.
        animationData: structuredClone(source),
        loop,
        rendererSettings: { preserveAspectRatio: resizeMode === 'cover' ? 'xMidYMid slice' : 'xMidYMid meet' },
      });
      player.addEventListener('complete', finish);
    });
    return () => {
      isGone = true;
      player?.destroy();
    };
  }, [source, loop, resizeMode]);

  return <View ref={box} style={style} />;
}
