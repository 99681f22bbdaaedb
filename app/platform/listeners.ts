/** A list of listeners. `add` returns the function that removes the listener. */
export const listeners = <T>() => {
  const all = new Set<(value: T) => void>();
  return {
    add(listener: (value: T) => void): () => void {
      all.add(listener);
      return () => void all.delete(listener);
    },
    notify: (value: T): void => all.forEach((listener) => listener(value)),
  };
};
