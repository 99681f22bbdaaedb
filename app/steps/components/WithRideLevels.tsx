import { useEffect, useState, type ReactNode } from 'react';
import { createAction, finished, useStore } from '@/core/store';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { LoadingCover } from '@/kit/LoadingPage';
import { useNetworkBack } from '@/kit/useNetworkBack';

/** What needs the levels of the rides. They come with the home tab; a first start without a connection has none. */
export function WithRideLevels({ children }: { children: ReactNode }) {
  const isKnown = useStore((state) => Object.keys(state.users.AFCConfig).length > 0);
  const [wasAsked, setWasAsked] = useState(false);
  useEffect(() => {
    if (!isKnown && !wasAsked) finished(createAction('users/fetchAFCConfig')()).then(() => setWasAsked(true));
  }, [isKnown, wasAsked]);
  const askAgain = () => setWasAsked(false);
  useNetworkBack(wasAsked && !isKnown, askAgain);

  if (isKnown) return children;
  return wasAsked ? <TramexNoNetworkPage onPress={askAgain} /> : <LoadingCover />;
}
