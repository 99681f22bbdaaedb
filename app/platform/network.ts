import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export const isOnline = async (): Promise<boolean> => {
  try {
    return (await getNetworkStateAsync()).isConnected ?? true;
  } catch {
    return true; // The phone does not know: let the request find out.
  }
};

/** Also reports the present state soon after subscribing. */
export const onNetworkChange = (listener: (online: boolean) => void): (() => void) => {
  const subscription = addNetworkStateListener((state) => listener(state.isConnected ?? true));
  isOnline().then(listener);
  return () => subscription.remove();
};
