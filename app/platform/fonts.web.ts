const loaded = new Set<string>();

/** Adds the style sheet of the fonts while the app loads. In the HTML page it would delay the first render. */
export const loadFonts = (script: 'latin' | 'chinese'): void => {
  if (!globalThis.document || loaded.has(script)) return;
  loaded.add(script);
  const sheet = document.createElement('link');
  sheet.rel = 'stylesheet';
  sheet.href = `${process.env.EXPO_BASE_URL ?? ''}/fonts/${script}.css`;
  document.head.append(sheet);
  // Alerts and maps use the Chinese fonts in every language.
  window.requestIdleCallback?.(() => loadFonts('chinese'));
};
