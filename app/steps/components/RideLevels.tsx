import { useEffect, useState, type ReactNode } from 'react';
import { useStore } from '@/core/store';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { LoadingCover } from '@/kit/LoadingPage';
import { useNetworkBack } from '@/kit/useNetworkBack';
import { fetchLevels } from '@/steps/flows/rides';

/** What needs the levels of the rides. They come with the home tab; a first start without a connection has none. */
export function RideLevels({ children }: { children: ReactNode }) {
  const isKnown = useStore((state) => Object.keys(state.users.AFCConfig).length > 0);
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    if (!isKnown && !hasFailed) fetchLevels().then((isThere) => setHasFailed(!isThere));
  }, [isKnown, hasFailed]);
  const tryAgain = () => setHasFailed(false);
  useNetworkBack(hasFailed, tryAgain);

  if (isKnown) return children;
  return hasFailed ? <TramexNoNetworkPage onPress={tryAgain} /> : <LoadingCover />;
}
