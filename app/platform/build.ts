import Constants from 'expo-constants';

/** The named texts that the build environment supplied (see app.config.ts). */
export const buildValues: Record<string, string | undefined> = Constants.expoConfig?.extra?.build ?? {};
