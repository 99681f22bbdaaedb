import Constants from 'expo-constants';

/** The build's configuration keys (see app.config.ts). Only development builds fall back on build.development.json. */
export const buildValues: Record<string, string | undefined> = {
  ...(__DEV__ ? require('../../build.development.json') : undefined),
  ...Constants.expoConfig?.extra?.build,
};
