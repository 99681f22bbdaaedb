import type { ReactNode } from 'react';
import { createAction, dispatchAndWait, useStore } from '@/core/store';
import { RequireData } from '@/kit/RequireData';

const loadRideLevels = () => dispatchAndWait(createAction('users/fetchAFCConfig')());

/** Shows its children once the levels of the railway rides have loaded. */
export function WithRideLevels({ children }: { children: ReactNode }) {
  const isLoaded = useStore((state) => Object.keys(state.users.AFCConfig).length > 0);
  return (
    <RequireData isLoaded={isLoaded} load={loadRideLevels}>
      {children}
    </RequireData>
  );
}
