/** A browser keeps its own house. */
export const clearImageCache = async (): Promise<void> => undefined;
