import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Provider, useStore as useWholeStore } from 'react-redux';
import type { RootState } from '@/core/store';

/**
 * A page that leaves is still seen for a while. Its models are put back at once, before anybody uses them for the next
 * one; until it has gone it shows what they held.
 */
export function UntilLeft({ onLeave, children }: { onLeave: () => void; children: ReactNode }) {
  const store = useWholeStore<RootState>();
  const [seen] = useState(() => {
    let last: RootState | undefined;
    return {
      ...store,
      getState: () => last ?? store.getState(),
      subscribe: (tell: () => void) =>
        store.subscribe(() => {
          if (!last) tell();
        }),
      stop: () => {
        last = store.getState();
      },
    };
  });
  const navigation = useNavigation();
  const leave = useEffectEvent(() => {
    seen.stop();
    onLeave();
  });
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
  return <Provider store={seen}>{children}</Provider>;
}
