import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { LoadingCover } from '@/kit/LoadingPage';
import { useNetworkBack } from '@/kit/useNetworkBack';

type WhenKnownProps = {
  isKnown: boolean;
  /** Asks for it, and tells when that has ended. */
  ask: () => Promise<unknown>;
  children: ReactNode;
};

/** What needs something that has come with the home tab. After a start without a connection it is asked for here. */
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
