import { useSyncExternalStore } from 'react';
import { listeners } from '@/platform/listeners';

let token: string | undefined;
const changes = listeners<string>();

/** The map's own service asks for a token with each piece of the map. */
export const setMapToken = (accessToken: string): void => {
  token = accessToken;
  changes.tell(accessToken);
};
export const mapToken = (): string => token ?? '';

/** The token comes a while after the start, to which a link may have opened the map. */
export const useIsMapReady = (): boolean => useSyncExternalStore(changes.add, () => token !== undefined);
