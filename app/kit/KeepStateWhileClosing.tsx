import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Provider, useStore as useWholeStore } from 'react-redux';
import type { RootState } from '@/core/store';

/**
 * Lets a page reset its models in `onLeave`, as soon as the member leaves it, so that they are ready for the next page.
 * While the page slides away, its content still shows the state from before the reset.
 */
export function KeepStateWhileClosing({ onLeave, children }: { onLeave: () => void; children: ReactNode }) {
  const store = useWholeStore<RootState>();
  const [pageStore] = useState(() => {
    let frozenState: RootState | undefined;
    return {
      ...store,
      getState: () => frozenState ?? store.getState(),
      subscribe: (onChange: () => void) =>
        store.subscribe(() => {
          if (!frozenState) onChange();
        }),
      freeze: () => {
        frozenState = store.getState();
      },
    };
  });
  const navigation = useNavigation();
  const leave = useEffectEvent(() => {
    pageStore.freeze();
    onLeave();
  });
  useEffect(() => navigation.addListener('beforeRemove', () => leave()), [navigation]);
  return <Provider store={pageStore}>{children}</Provider>;
}
