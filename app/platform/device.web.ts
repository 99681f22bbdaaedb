import Constants from 'expo-constants';
import { readStored, writeStored } from '@/platform/storage';

export const appVersion: string = Constants.expoConfig?.version ?? '1.0.0';

export const deviceId = async (): Promise<string> => {
  const storedId = readStored('device-id');
  if (storedId) return storedId;
  const newId = `browser-${Math.random().toString(36).slice(2, 12)}`;
  writeStored('device-id', newId);
  return newId;
};
