import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export const isOnline = async (): Promise<boolean> => {
  try {
    return (await getNetworkStateAsync()).isConnected ?? true;
  } catch {
    return true; // The phone cannot tell, so try the request.
  }
};

/** Calls the listener when the phone loses its connection or gets it back. */
export const onNetworkChange = (listener: (online: boolean) => void): (() => void) => {
  // The system also reports changes of the signal strength.
  let wasOnline = true;
  const update = (online: boolean) => {
    if (online !== wasOnline) listener(online);
    wasOnline = online;
  };
  const subscription = addNetworkStateListener(({ isConnected }) => update(isConnected ?? true));
  isOnline().then(update);
  return () => subscription.remove();
};
