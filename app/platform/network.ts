import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

export const isOnline = async (): Promise<boolean> => {
  try {
    return (await getNetworkStateAsync()).isConnected ?? true;
  } catch {
    return true; // The phone does not know: let the request find out.
  }
};

/** Told when the phone loses its connection or has it back. */
export const onNetworkChange = (listener: (online: boolean) => void): (() => void) => {
  // The system also reports every change of the signal.
  let wasOnline = true;
  const hear = (online: boolean) => {
    if (online !== wasOnline) listener(online);
    wasOnline = online;
  };
  const subscription = addNetworkStateListener(({ isConnected }) => hear(isConnected ?? true));
  isOnline().then(hear);
  return () => subscription.remove();
};
