import type { ExpoConfig } from 'expo/config';
import development from './build.development.json';

type Key = keyof typeof development;
const { env } = process;

/**
 * Without these a release opens the developers' page, shows an empty home tab, lets nobody sign in, shares broken links
 * or has buttons that lead nowhere.
 */
const needed: Key[] = [
  'INITIAL_SCREEN',
  'CMS_DOMAIN',
  'AUTH_SIGN_DOMAIN',
  'CLIENT_SECRET',
  'WEB_DOMAIN',
  'SHARE_URL_SCHEMA',
  'OPEN_IN_APP_HOST',
  'ANDROID_PACKAGE',
  'APPLE_BUNDLE_ID',
  'APPLE_STORE_URL',
  'CUSTOMER_SUPPORT_EMAIL',
  'FAQ_LINK',
  'FACEBOOK_ID',
  'FB_LINK',
  'IG_LINK',
  'LI_LINK',
  'YT_LINK',
];
const missing = needed.filter((name) => !env[name]);
// Gradle and Xcode read this file for each release. The browser's and the tests' builds do without the release's keys.
if (env.NODE_ENV === 'production' && !env.EXPO_NO_DOTENV && missing.length > 0) {
  throw new Error(`A release needs a value in .env.production for ${missing.join(', ')}.`);
}

/** What the projects for Android and iOS name; the app itself reads its keys in app/platform/build.ts. */
const valueOf = (name: Key): string => env[name] || development[name];
const linkHost = valueOf('OPEN_IN_APP_HOST');
/** The stores take no number twice. */
const buildNumber = env.BUILD_NUMBER || '1';

/**
 * What an iPhone shows when the app asks. Apple wants the last three because packages could ask; the app never does. A
 * web page may ask for a film, and without its reason the system ends the app.
 */
const purposes = {
  en: {
    NSLocationWhenInUseUsageDescription:
      'Leafora shows you on the map, finds green places nearby and records your green actions.',
    NSCameraUsageDescription: 'Leafora scans codes and takes the photos that record your green actions.',
    NSMicrophoneUsageDescription: 'Web pages in Leafora can take a film, with its sound, when you add one to a form.',
    NSHealthShareUsageDescription: 'Leafora counts the steps that you walk each week, and rewards you for them.',
    NSHealthUpdateUsageDescription: 'Leafora only reads your steps, and changes nothing in your health records.',
    NSLocationAlwaysAndWhenInUseUsageDescription:
      'Leafora shows you on the map and finds green places nearby, only while you use it.',
    NSPhotoLibraryUsageDescription: 'Leafora only sends in photos that you take with it, and leaves your album alone.',
  },
  'zh-Hant': {
    NSLocationWhenInUseUsageDescription: 'Leafora 會在地圖上顯示你的位置、尋找附近的綠色地點，並記錄你的綠色行動。',
    NSCameraUsageDescription: 'Leafora 會用相機掃描條碼，並拍攝相片以記錄你的綠色行動。',
    NSMicrophoneUsageDescription: '當你在 Leafora 的網頁表格加入影片時，網頁可以拍攝影片並錄音。',
    NSHealthShareUsageDescription: 'Leafora 會計算你每星期行走的步數，並給你獎賞。',
    NSHealthUpdateUsageDescription: 'Leafora 只會讀取你的步數，不會更改你的健康記錄。',
    NSLocationAlwaysAndWhenInUseUsageDescription: 'Leafora 只會在你使用時，在地圖上顯示你的位置並尋找附近的綠色地點。',
    NSPhotoLibraryUsageDescription: 'Leafora 只會傳送你在應用程式內拍攝的相片，不會讀取你的相簿。',
  },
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
  scheme: [...new Set([valueOf('SHARE_URL_SCHEMA'), valueOf('MESSAGE_LINK')])],
  version: '1.0.0',
  orientation: 'portrait',
  icon: './assets/icon.png',
  userInterfaceStyle: 'light',
  ios: {
    bundleIdentifier: valueOf('APPLE_BUNDLE_ID'),
    buildNumber,
    appleTeamId: env.APPLE_TEAM_ID,
    supportsTablet: false,
    associatedDomains: [`applinks:${linkHost}`],
    // The analytics account's file, here and for Android; a build without it sends no statistics.
    googleServicesFile: env.GOOGLE_SERVICES_PLIST,
    // Left out, Apple asks at each upload.
    config: { usesNonExemptEncryption: env.NON_EXEMPT_ENCRYPTION ? env.NON_EXEMPT_ENCRYPTION === 'true' : undefined },
    infoPlist: { ...purposes.en, LSApplicationQueriesSchemes: otherApps },
  },
  android: {
    package: valueOf('ANDROID_PACKAGE'),
    versionCode: Number(buildNumber),
    allowBackup: false,
    permissions: ['android.permission.health.READ_STEPS'],
    blockedPermissions: unusedPermissions,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#FFF9E3' },
    googleServicesFile: env.GOOGLE_SERVICES_JSON,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: linkHost }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  experiments: { baseUrl: '/app' },
  plugins: [
    // First, so that it changes what the others have written.
    ['./native.plugin.ts', { privacyPolicy: `${valueOf('WEB_DOMAIN')}/privacy-policy` }],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    ['expo-font', { fonts: ['./assets/fonts'] }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 200, backgroundColor: '#FFFCF5' }],
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        locationFullAccuracyPermission: false,
        // Steps: an iPhone asks for them through its health records.
        motionUsagePermission: false,
      },
    ],
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-notifications', { icon: './assets/notification-icon.png', color: '#02432C' }],
    '@maplibre/maplibre-react-native',
    ['@kingstinct/react-native-healthkit', { background: false }],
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
  locales: { en: { ios: purposes.en }, 'zh-Hant': { ios: purposes['zh-Hant'] } },
  // What the environment leaves out stays unset: the committed values serve development and the browser only.
  extra: { build: Object.fromEntries(Object.keys(development).map((name) => [name, env[name]])) },
};

export default config;
