export {};

// Loaded beside the app, not before it: a sheet in the page itself would hold back the first drawing.
if (globalThis.document) {
  const sheet = document.createElement('link');
  sheet.rel = 'stylesheet';
  sheet.href = `${process.env.EXPO_BASE_URL ?? ''}/fonts/fonts.css`;
  document.head.append(sheet);
}
