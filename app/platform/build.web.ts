import Constants from 'expo-constants';
import development from '../../build.development.json';

declare global {
  interface Window {
    leaforaBuild?: Record<string, string>;
  }
}

/** The served page may lay its own values over the build's, so that one build serves every use. */
export const buildValues: Record<string, string | undefined> = {
  // Unit tests have no document, and start without values.
  ...(globalThis.document ? development : undefined),
  ...Constants.expoConfig?.extra?.build,
  ...(typeof window !== 'undefined' ? window.leaforaBuild : undefined),
};
