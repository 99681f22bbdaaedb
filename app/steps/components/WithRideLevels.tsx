import type { ReactNode } from 'react';
import { createAction, finished, useStore } from '@/core/store';
import { WhenKnown } from '@/kit/WhenKnown';

const ask = () => finished(createAction('users/fetchAFCConfig')());

/** What needs the levels of the rides. */
export function WithRideLevels({ children }: { children: ReactNode }) {
  const isKnown = useStore((state) => Object.keys(state.users.AFCConfig).length > 0);
  return (
    <WhenKnown isKnown={isKnown} ask={ask}>
      {children}
    </WhenKnown>
  );
}
