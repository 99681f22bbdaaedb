import type { ExpoConfig } from 'expo/config';
import development from './build.development.json';

// Every build key comes from the environment; what it leaves out takes the committed development value.
const build = Object.fromEntries(
  Object.entries(development).map(([name, value]) => [name, process.env[name] ?? value]),
);

const config: ExpoConfig = {
  name: 'Leafora',
  slug: 'leafora',
  scheme: [...new Set([build.SHARE_URL_SCHEMA, build.MESSAGE_LINK || 'leafora'].filter(Boolean))],
  version: '1.0.0',
  orientation: 'portrait',
  icon: './assets/icon.png',
  userInterfaceStyle: 'light',
  ios: { bundleIdentifier: 'hk.leafora.app', supportsTablet: false, associatedDomains: [`applinks:${build.OPEN_IN_APP_HOST}`] },
  android: {
    package: 'hk.leafora.app',
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#FFF9E3' },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: build.OPEN_IN_APP_HOST }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  experiments: { baseUrl: '/app' },
  plugins: [
    'expo-secure-store',
    'expo-localization',
    ['expo-font', { fonts: ['./assets/fonts'] }],
    ['expo-splash-screen', { image: './assets/splash.png', backgroundColor: '#FFFFFF' }],
    ['expo-build-properties', { android: { usesCleartextTraffic: false } }],
  ],
  extra: { build },
};

export default config;
