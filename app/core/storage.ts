import { listeners } from '@/platform/listeners';
import { readStored, writeStored } from '@/platform/storage';

type Value = string | boolean;
const changes = listeners<[key: string, value: Value]>();

/** Entries that could not be written, because the phone's storage is full. They last until the app closes. */
const pendingWrites = new Map<string, string>();

/** Returns undefined if there is no entry, or if it is damaged because the app was closed while writing. */
export const readEntry = (key: string): unknown => {
  try {
    const text = pendingWrites.get(key) ?? readStored(key);
    return text === undefined ? undefined : JSON.parse(text);
  } catch {
    return undefined;
  }
};

export const writeEntry = (key: string, value: unknown): void => {
  const text = JSON.stringify(value);
  try {
    writeStored(key, text);
    pendingWrites.delete(key);
  } catch {
    pendingWrites.set(key, text);
  }
};

/** Stores small values on the phone, such as the tokens. The store's slices are stored by `persistence.ts`. */
export const Storage = {
  async get(key: string): Promise<Value | undefined> {
    return readEntry(key) as Value | undefined;
  },
  async set(key: string, value: Value): Promise<void> {
    writeEntry(key, value);
    changes.notify([key, value]);
  },
  /** Calls the listener for every write, even if the value stays the same. */
  addValueChangeListener: (listener: (key: string, value: Value) => void): (() => void) =>
    changes.add(([key, value]) => listener(key, value)),
};

export const STORAGE_KEY = { stayInformed: 'STAY_INFORMED' };
