import { useEffect, useMemo, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { phoneSetting } from '@/platform/bridge';
import { isIos } from '@/platform/phone';

declare module '@/platform/bridge' {
  interface Controls {
    /** The camera's place above, and the way home or the three buttons below. */
    hasEdges: boolean;
  }
}

const none = { top: 0, bottom: 0, left: 0, right: 0 };
const edges = { ...none, ...(isIos ? { top: 47, bottom: 34 } : { top: 24, bottom: 48 }) };

/** Over everything else, as on a phone: what lies below can be made out, but not touched. */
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
