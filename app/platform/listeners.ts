/** A list of listeners; adding one gives back the way to remove it. */
export const listeners = <T>() => {
  const all = new Set<(value: T) => void>();
  return {
    add(listener: (value: T) => void): () => void {
      all.add(listener);
      return () => void all.delete(listener);
    },
    tell: (value: T): void => all.forEach((listener) => listener(value)),
  };
};
