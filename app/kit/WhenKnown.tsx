import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { LoadingCover } from '@/kit/LoadingPage';
import { useNetworkBack } from '@/kit/useNetworkBack';

type WhenKnownProps = {
  isKnown: boolean;
  /** Requests the data. The promise must resolve when the request has ended, even if it has failed. */
  ask: () => Promise<unknown>;
  children: ReactNode;
};

/**
 * For content that needs data which usually loads with the home tab. If the app has started offline, the data is
 * missing and is requested here.
 */
export function WhenKnown({ isKnown, ask, children }: WhenKnownProps) {
  const [wasAsked, setWasAsked] = useState(false);
  const follow = useEffectEvent(() => void ask().then(() => setWasAsked(true)));
  useEffect(() => {
    if (!isKnown && !wasAsked) follow();
  }, [isKnown, wasAsked]);
  const askAgain = () => setWasAsked(false);
  useNetworkBack(wasAsked && !isKnown, askAgain);

  if (isKnown) return children;
  return wasAsked ? <TramexNoNetworkPage onPress={askAgain} /> : <LoadingCover />;
}
