module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { reanimated: !isBrowser }]],
    // On a phone the interface thread reads a second copy of each animation's code; a browser has no such thread.
    plugins: isBrowser ? [['react-native-worklets/plugin', { omitNativeOnlyData: true }]] : [],
    // The tests' engine knows no module that is loaded later.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
