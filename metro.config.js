const { getDefaultConfig } = require('expo/metro-config');
const sentry = require('@sentry/react-native/metro');

// Leaves out the parts of the error reporter that only a browser or a server needs. The package's complete
// configuration is not used, because it also adds code to each bundle that reads a stack trace at the start. For that,
// a browser has to parse the whole script a second time.
const config = [
  sentry.withSentryResolver,
  sentry.withSentryFeedbackResolver,
  sentry.withSentryExcludeServerOnlyResolver,
].reduce((config, leaveOut) => leaveOut(config), getDefaultConfig(__dirname));

// A module runs when it is first used and not when the bundle loads, so the app starts faster. A module that is
// imported only for its side effects therefore needs a plain `import './x'`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
// Metro ignores these folders. The pattern has the project's full path, because many packages have a `dist` folder too.
const here = __dirname.replace(/[^\w/]/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${here}/(dist|\\.cache|e2e|server|phone|art)/`)];

module.exports = config;
