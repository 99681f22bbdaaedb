// Ordinary storage: the browser is for development. Without one (in unit tests) a plain record serves.
const memory = new Map<string, string>();
const shelf = () => (typeof window !== 'undefined' ? window.localStorage : undefined);

export const readStored = (key: string): string | undefined =>
  (shelf() ? shelf()!.getItem(key) : memory.get(key)) ?? undefined;

export const writeStored = (key: string, text: string): void => {
  if (shelf()) shelf()!.setItem(key, text);
  else memory.set(key, text);
};
