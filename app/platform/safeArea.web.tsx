import { useEffect, useMemo, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { phoneSetting } from '@/platform/bridge';
import { isIos } from '@/platform/phone';

declare module '@/platform/bridge' {
  interface Controls {
    /** Shows a status bar at the top and a navigation bar at the bottom, as on a phone. */
    hasEdges: boolean;
  }
}

const none = { top: 0, bottom: 0, left: 0, right: 0 };
const edges = { ...none, ...(isIos ? { top: 47, bottom: 34 } : { top: 24, bottom: 48 }) };

/** Covers the places of the system's bars. As on a phone, content below them is visible but cannot be pressed. */
const coverEdges = () => {
  const bars = (['top', 'bottom'] as const).map((side) => {
    const bar = document.createElement('div');
    bar.style.cssText = `position: fixed; ${side}: 0; left: 0; right: 0; height: ${edges[side]}px; z-index: 99999;
      background: rgba(128, 128, 128, 0.2)`;
    return bar;
  });
  document.body.append(...bars);
  return () => bars.forEach((bar) => bar.remove());
};

export function SafeArea({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const frame = useMemo(() => ({ x: 0, y: 0, width, height }), [width, height]);
  const hasEdges = phoneSetting('hasEdges', false);
  useEffect(() => (hasEdges ? coverEdges() : undefined), [hasEdges]);
  return (
    <SafeAreaFrameContext.Provider value={frame}>
      <SafeAreaInsetsContext.Provider value={hasEdges ? edges : none}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaFrameContext.Provider>
  );
}
