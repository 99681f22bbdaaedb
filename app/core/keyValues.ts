import { listeners } from '@/platform/listeners';
import { readStored, writeStored } from '@/platform/storage';

type Value = string | boolean;
const changes = listeners<[key: string, value: Value]>();

/** The app's small persistent entries: the tokens, and marks that outlive a run. */
export const Storage = {
  async get(key: string): Promise<Value | undefined> {
    const text = readStored(key);
    return text === undefined ? undefined : JSON.parse(text);
  },
  async set(key: string, value: Value): Promise<void> {
    writeStored(key, JSON.stringify(value));
    changes.tell([key, value]);
  },
  /** Told of every write, also of an equal value. */
  addValueChangeListener: (listener: (key: string, value: Value) => void): (() => void) =>
    changes.add(([key, value]) => listener(key, value)),
};

export const STORAGE_KEY = { stayInformed: 'STAY_INFORMED' };
