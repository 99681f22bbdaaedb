import Constants from 'expo-constants';
import development from '../../build.development.json';

declare global {
  interface Window {
    leaforaBuild?: Record<string, string>;
  }
}

/**
 * The build's configuration keys. The server can override them through `window.leaforaBuild`, so that all browser tests
 * can share one build.
 */
export const buildValues: Record<string, string | undefined> = {
  // Unit tests have no `document` and start with empty keys.
  ...(globalThis.document ? development : undefined),
  ...Constants.expoConfig?.extra?.build,
  ...(typeof window !== 'undefined' ? window.leaforaBuild : undefined),
};
