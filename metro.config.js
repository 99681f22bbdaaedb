const { getSentryExpoConfig } = require('@sentry/react-native/metro');

// Expo's configuration, with the marks by which an error report finds its source lines, and without the parts of the
// reporter that only a browser runs.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, includeWebFeedback: false });

// A module runs when it is first used, not when the bundle is read: the app is ready sooner.
// What must run for its effect alone therefore needs a bare `import './x'`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
// Ours alone: many packages keep their code in a folder `dist`.
const here = __dirname.replace(/[^\w/]/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${here}/(dist|\\.cache|e2e|server|phone|art)/`)];

module.exports = config;
