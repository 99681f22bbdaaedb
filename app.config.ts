import type { ExpoConfig } from 'expo/config';
import development from './build.development.json';

// Every build key comes from the environment. What it leaves out stays unset here: the committed values serve
// development and the browser only (see app/platform/build.ts).
const build = Object.fromEntries(Object.keys(development).map((name) => [name, process.env[name]]));
/** Whose web addresses open the app. */
const linkHosts = build.OPEN_IN_APP_HOST ? [build.OPEN_IN_APP_HOST] : [];

/** What an iPhone shows when the app asks; in English and, below `locales`, in Traditional Chinese. */
const purposes = {
  location: 'Leafora shows you on the map, finds green places nearby and records your green actions.',
  camera: 'Leafora scans codes and takes the photos that record your green actions.',
  steps: 'Leafora counts the steps that you walk each week, and rewards you for them.',
};

/** A phone tells only for listed schemes whether an app is there to open them. */
const otherApps = ['tramexmobile', 'fb', 'fb-messenger', 'mailto'];

/** Expo's template and some packages ask for these by themselves; the app uses none. */
const unusedPermissions = [
  'android.permission.WRITE_SETTINGS',
  'android.permission.READ_MEDIA_IMAGES',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'com.google.android.gms.permission.AD_ID',
];

const config: ExpoConfig = {
  name: 'Leafora',
  slug: 'leafora',
  scheme: [...new Set([build.SHARE_URL_SCHEMA, build.MESSAGE_LINK || 'leafora'].filter(Boolean))],
  version: '1.0.0',
  orientation: 'portrait',
  icon: './assets/icon.png',
  userInterfaceStyle: 'light',
  ios: {
    bundleIdentifier: 'hk.leafora.app',
    supportsTablet: false,
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
    // The analytics account's file, here and for Android; a build without it sends no statistics.
    googleServicesFile: process.env.GOOGLE_SERVICES_PLIST,
    infoPlist: { LSApplicationQueriesSchemes: otherApps },
  },
  android: {
    package: 'hk.leafora.app',
    allowBackup: false,
    permissions: ['android.permission.health.READ_STEPS'],
    blockedPermissions: unusedPermissions,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#FFF9E3' },
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON,
    intentFilters: linkHosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      data: [{ scheme: 'https', host }],
      category: ['BROWSABLE', 'DEFAULT'],
    })),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  experiments: { baseUrl: '/app' },
  plugins: [
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    ['expo-font', { fonts: ['./assets/fonts'] }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 200, backgroundColor: '#FFFCF5' }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: purposes.location,
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        locationFullAccuracyPermission: false,
        // Steps: an iPhone asks for them through its health records.
        motionUsagePermission: false,
      },
    ],
    ['expo-camera', { cameraPermission: purposes.camera, microphonePermission: false, recordAudioAndroid: false }],
    'expo-notifications',
    './analytics.plugin.ts',
    '@maplibre/maplibre-react-native',
    'react-native-health-connect',
    [
      '@kingstinct/react-native-healthkit',
      { NSHealthShareUsageDescription: purposes.steps, NSHealthUpdateUsageDescription: false, background: false },
    ],
    [
      'expo-build-properties',
      {
        // Analytics come as static frameworks only.
        ios: { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBAnalytics'] },
        android: {
          usesCleartextTraffic: false,
          // The first Android that keeps health records.
          minSdkVersion: 26,
          manifestQueries: { intent: otherApps.map((scheme) => ({ action: 'VIEW', data: { scheme } })) },
        },
      },
    ],
  ],
  locales: {
    'zh-Hant': {
      ios: {
        NSLocationWhenInUseUsageDescription: 'Leafora 會在地圖上顯示你的位置、尋找附近的綠色地點，並記錄你的綠色行動。',
        NSCameraUsageDescription: 'Leafora 會用相機掃描條碼，並拍攝相片以記錄你的綠色行動。',
        NSHealthShareUsageDescription: 'Leafora 會計算你每星期行走的步數，並給你獎賞。',
      },
    },
  },
  extra: { build },
};

export default config;
