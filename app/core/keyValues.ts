import { listeners } from '@/platform/listeners';
import { readStored, writeStored } from '@/platform/storage';

type Value = string | boolean;
const changes = listeners<[key: string, value: Value]>();

/** What a full phone has refused: it holds for this run. */
const unwritten = new Map<string, string>();

/** Nothing also when the entry cannot be read: an app can end while it writes. */
export const readEntry = (key: string): unknown => {
  try {
    const text = unwritten.get(key) ?? readStored(key);
    return text === undefined ? undefined : JSON.parse(text);
  } catch {
    return undefined;
  }
};

export const writeEntry = (key: string, value: unknown): void => {
  const text = JSON.stringify(value);
  try {
    writeStored(key, text);
    unwritten.delete(key);
  } catch {
    unwritten.set(key, text);
  }
};

/** The app's small persistent entries: the tokens, and marks that outlive a run. */
export const Storage = {
  async get(key: string): Promise<Value | undefined> {
    return readEntry(key) as Value | undefined;
  },
  async set(key: string, value: Value): Promise<void> {
    writeEntry(key, value);
    changes.tell([key, value]);
  },
  /** Told of every write, also of an equal value. */
  addValueChangeListener: (listener: (key: string, value: Value) => void): (() => void) =>
    changes.add(([key, value]) => listener(key, value)),
};

export const STORAGE_KEY = { stayInformed: 'STAY_INFORMED' };
