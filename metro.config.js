const { getDefaultConfig } = require('expo/metro-config');
const sentry = require('@sentry/react-native/metro');

// A phone build leaves out the parts of the error reporter that only a browser or a server runs. Its own whole
// configuration would also mark each script, by a line that makes a browser read the app twice.
const config = [
  sentry.withSentryResolver,
  sentry.withSentryFeedbackResolver,
  sentry.withSentryExcludeServerOnlyResolver,
].reduce((config, leaveOut) => leaveOut(config), getDefaultConfig(__dirname));

// A module runs when it is first used, not when the bundle is read: the app is ready sooner.
// What must run for its effect alone therefore needs a bare `import './x'`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
// Ours alone: many packages keep their code in a folder `dist`.
const here = __dirname.replace(/[^\w/]/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${here}/(dist|\\.cache|e2e|server|phone|art)/`)];

module.exports = config;
