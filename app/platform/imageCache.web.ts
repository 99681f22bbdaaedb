/** A browser manages its image cache by itself. */
export const clearImageCache = async (): Promise<void> => undefined;
