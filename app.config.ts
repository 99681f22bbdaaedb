import type { ExpoConfig } from 'expo/config';
import development from './build.development.json';

type Key = keyof typeof development;
const { env } = process;

/**
 * The keys that a release needs. Without them it would open the developers' page, show an empty home tab, let nobody
 * sign in, share broken links or have buttons that do nothing.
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
// Gradle and Xcode evaluate this file for each release. Builds for the browser and the tests set EXPO_NO_DOTENV,
// because they do not need the release's keys.
if (env.NODE_ENV === 'production' && !env.EXPO_NO_DOTENV && missing.length > 0) {
  throw new Error(`A release needs a value in .env.production for ${missing.join(', ')}.`);
}

/**
 * A key's value for the native projects, or its development value. The app itself reads its keys in
 * app/platform/build.ts.
 */
const valueOf = (name: Key): string => env[name] || development[name];
const linkHost = valueOf('OPEN_IN_APP_HOST');
/** The stores reject a build number that was uploaded before. */
const buildNumber = env.BUILD_NUMBER || '1';

/**
 * The reasons that iOS shows in its permission dialogs. The app never asks for the last three, but Apple requires a
 * text because some packages could. The microphone is for web pages that let the member record a video: without a
 * text, iOS would end the app.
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

/** A phone only says whether another app is installed if the app's URL scheme is listed here. */
const otherApps = ['tramexmobile', 'fb', 'fb-messenger', 'mailto'];

/** Expo's template and some packages request these permissions, but the app does not use them. */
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
    // The configuration file of the analytics account, here and for Android. A build without it sends no analytics.
    googleServicesFile: env.GOOGLE_SERVICES_PLIST,
    // If this is undefined, Apple asks the question at each upload.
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
    // Must be first: Expo runs the plugins' changes in reverse order, and this one changes what the others have
    // written.
    ['./native.plugin.ts', { privacyPolicy: `${valueOf('WEB_DOMAIN')}/privacy-policy` }],
    ['expo-secure-store', { faceIDPermission: false }],
    // Without this, a phone in Arabic or Urdu would mirror the app, although its texts are in English or Chinese.
    ['expo-localization', { supportsRTL: false }],
    ['expo-font', { fonts: ['./assets/fonts'] }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 200, backgroundColor: '#FFFCF5' }],
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        locationFullAccuracyPermission: false,
        // Not needed for steps: on iOS they come from the health data.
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
        // The analytics package only works as a static framework.
        ios: { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBAnalytics'] },
        android: {
          usesCleartextTraffic: false,
          // The health package requires Android 8 (API level 26).
          minSdkVersion: 26,
          manifestQueries: { intent: otherApps.map((scheme) => ({ action: 'VIEW', data: { scheme } })) },
        },
      },
    ],
  ],
  locales: { en: { ios: purposes.en }, 'zh-Hant': { ios: purposes['zh-Hant'] } },
  // Only keys from the environment. The values in build.development.json are for development and the browser.
  extra: { build: Object.fromEntries(Object.keys(development).map((name) => [name, env[name]])) },
};

export default config;
