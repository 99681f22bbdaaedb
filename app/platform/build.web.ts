import Constants from 'expo-constants';

declare global {
  interface Window {
    leaforaBuild?: Record<string, string>;
  }
}

/** The served page may lay its own values over the build's, so that one build serves every use. */
export const buildValues: Record<string, string | undefined> = {
  ...Constants.expoConfig?.extra?.build,
  ...(typeof window !== 'undefined' ? window.leaforaBuild : undefined),
};
