module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { reanimated: !isBrowser }]],
    // On phones, animations run on the UI thread, which needs a copy of their code in the bundle. A browser has no such
    // thread, so its bundle leaves the copies out.
    plugins: isBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
    // Jest does not support dynamic `import()`.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
