import Constants from 'expo-constants';

/** The named texts that the build's environment supplied (see app.config.ts); only development fills the gaps. */
export const buildValues: Record<string, string | undefined> = {
  ...(__DEV__ ? require('../../build.development.json') : undefined),
  ...Constants.expoConfig?.extra?.build,
};
