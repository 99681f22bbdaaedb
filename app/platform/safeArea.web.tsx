import { useMemo, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { phoneSetting } from '@/platform/bridge';
import { isIos } from '@/platform/phone';

declare module '@/platform/bridge' {
  interface Controls {
    /** Those of a phone: the camera's place above, the way home or the three buttons below. */
    hasEdges: boolean;
  }
}

const edges = isIos ? { top: 47, bottom: 34 } : { top: 24, bottom: 48 };
const insets = { top: 0, bottom: 0, left: 0, right: 0, ...(phoneSetting('hasEdges', false) && edges) };

export function SafeArea({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const frame = useMemo(() => ({ x: 0, y: 0, width, height }), [width, height]);
  return (
    <SafeAreaFrameContext.Provider value={frame}>
      <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
    </SafeAreaFrameContext.Provider>
  );
}
