import { getRandomBytes } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, type MMKV } from 'react-native-mmkv';

// The file is encrypted, because it contains tokens and personal data. The key is in the system's secure store.
const keyName = 'storage-key';

let failure: unknown;

/**
 * The secure store of some Android phones fails now and then, and mostly works again at the next try. If it does not,
 * nothing is read or written until the app starts again. Otherwise the app, which has found no data, would replace the
 * member's data by that of a new phone.
 */
const readStoredKey = (tries = 3): string | null => {
  if (failure) throw failure;
  try {
    return SecureStore.getItem(keyName);
  } catch (error) {
    if (tries > 1) return readStoredKey(tries - 1);
    failure = error;
    throw error;
  }
};

const encryptionKey = (): string => {
  const storedKey = readStoredKey();
  if (storedKey) return storedKey;
  const newKey = Array.from(getRandomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  SecureStore.setItem(keyName, newKey, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  return newKey;
};

let store: MMKV | undefined;
const open = (): MMKV =>
  (store ??= createMMKV({ id: 'leafora', encryptionKey: encryptionKey(), encryptionType: 'AES-256' }));

export const readStored = (key: string): string | undefined => open().getString(key);
export const writeStored = (key: string, text: string): void => open().set(key, text);
