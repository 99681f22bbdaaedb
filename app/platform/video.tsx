import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { onAppStateChange } from '@/platform/appState';

export type VideoProps = {
  address?: string;
  isPlaying: boolean;
  isMuted?: boolean;
  /** Called when the video has ended and is back at its start. */
  onEnd: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A video without player controls. If it cannot be played, its place stays empty. */
export function Video({ address, isPlaying, isMuted = false, onEnd, style }: VideoProps) {
  const player = useVideoPlayer(address ?? null, (newPlayer) => {
    newPlayer.muted = isMuted;
  });
  useEffect(() => {
    if (!isPlaying) {
      player.pause();
      return undefined;
    }
    player.play();
    // Phones pause the video when the member leaves the app, and do not resume it.
    return onAppStateChange((state) => state === 'active' && player.play());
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
