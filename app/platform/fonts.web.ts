const loaded = new Set<string>();

/** Loads the sheet beside the app, not before it: in the page itself it would hold back the first drawing. */
export const loadFaces = (script: 'latin' | 'chinese'): void => {
  if (!globalThis.document || loaded.has(script)) return;
  loaded.add(script);
  const sheet = document.createElement('link');
  sheet.rel = 'stylesheet';
  sheet.href = `${process.env.EXPO_BASE_URL ?? ''}/fonts/${script}.css`;
  document.head.append(sheet);
  // Alerts and maps use the Chinese faces in every language.
  window.requestIdleCallback?.(() => loadFaces('chinese'));
};
