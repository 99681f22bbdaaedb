import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type FilmProps = {
  address?: string;
  isPlaying: boolean;
  isMuted?: boolean;
  /** It has played to its end, and stands at its beginning again. */
  onEnd: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A film without buttons of its own. One that cannot be played leaves its place empty. */
export function Film({ address, isPlaying, isMuted = false, onEnd, style }: FilmProps) {
  const player = useVideoPlayer(address ?? null, (made) => {
    made.muted = isMuted;
  });
  useEffect(() => {
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying]);
  useEffect(() => {
    const subscription = player.addListener('playToEnd', () => {
      player.currentTime = 0;
      onEnd();
    });
    return () => subscription.remove();
  }, [player, onEnd]);
  return <VideoView player={player} nativeControls={false} contentFit="contain" style={style} />;
}
