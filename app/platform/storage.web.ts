// Not encrypted, because the browser is only for development. Unit tests have no `localStorage` and use the map.
const memory = new Map<string, string>();
const browserStorage = () => (typeof window !== 'undefined' ? window.localStorage : undefined);

export const readStored = (key: string): string | undefined =>
  (browserStorage() ? browserStorage()!.getItem(key) : memory.get(key)) ?? undefined;

export const writeStored = (key: string, text: string): void => {
  if (browserStorage()) browserStorage()!.setItem(key, text);
  else memory.set(key, text);
};
