import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { LoadingCover } from '@/kit/LoadingPage';
import { useOnReconnect } from '@/kit/useOnReconnect';

type RequireDataProps = {
  isLoaded: boolean;
  /** Requests the data. The promise must resolve when the request has ended, even if it has failed. */
  load: () => Promise<unknown>;
  children: ReactNode;
};

/**
 * For content that needs data which usually loads with the home tab. If the app has started offline, the data is
 * missing and is requested here.
 */
export function RequireData({ isLoaded, load, children }: RequireDataProps) {
  const [hasTried, setHasTried] = useState(false);
  const request = useEffectEvent(() => void load().then(() => setHasTried(true)));
  useEffect(() => {
    if (!isLoaded && !hasTried) request();
  }, [isLoaded, hasTried]);
  const retry = () => setHasTried(false);
  useOnReconnect(hasTried && !isLoaded, retry);

  if (isLoaded) return children;
  return hasTried ? <TramexNoNetworkPage onPress={retry} /> : <LoadingCover />;
}
