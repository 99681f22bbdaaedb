/** A phone build holds the faces as files, which the system finds by their names. */
export const loadFaces = (_script: 'latin' | 'chinese'): void => undefined;
