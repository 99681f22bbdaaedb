module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // The tests' engine knows no module that is loaded later.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
