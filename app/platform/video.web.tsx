import { useEffect, useRef, type CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoProps } from '@/platform/video';

export function Video({ address, isPlaying, isMuted = false, onEnd, style }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // `play()` rejects if the browser blocks sound before the first tap, or if the video is removed from the page.
    if (isPlaying) video.current?.play().catch(() => undefined);
    else video.current?.pause();
  }, [isPlaying]);
  return (
    <video
      ref={video}
      src={address}
      muted={isMuted}
      playsInline
      onEnded={onEnd}
      style={{ ...(StyleSheet.flatten(style) as CSSProperties), display: 'block', objectFit: 'contain' }}
    />
  );
}
