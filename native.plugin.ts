import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withAppDelegate,
  withDangerousMod,
  withMainActivity,
  withPlugins,
  withPodfile,
  type ConfigPlugin,
} from 'expo/config-plugins';

// Changes to the generated Android and iOS projects that neither Expo nor the packages make.

/**
 * Replaces `place` with `text`. Throws if `place` does not exist, for example because a newer version of Expo's
 * template has changed it. Otherwise nobody would notice that the change is missing.
 */
const replace = (source: string, place: string | RegExp, text: string): string => {
  if (source.includes(text)) return source;
  const changed = source.replace(place, () => text);
  if (changed === source) throw new Error(`The generated project does not contain "${place}".`);
  return changed;
};

/** Sets up the analytics package on iOS. Its own plugin does not work with the current `AppDelegate.swift`. */
const withAnalytics: ConfigPlugin = (config) => {
  const withPods = withPodfile(config, (podfile) => {
    // Swift packages do not work with static frameworks. The app does not use the advertising ID.
    const flags = '$RNFirebaseDisableSPM = true\n$RNFirebaseAnalyticsWithoutAdIdSupport = true\n';
    const start = 'prepare_react_native_project!';
    podfile.modResults.contents = replace(podfile.modResults.contents, start, flags + start);
    return podfile;
  });
  // Without the configuration file, `FirebaseApp.configure()` would crash the app.
  if (!config.ios?.googleServicesFile) return withPods;
  return withAppDelegate(withPods, (delegate) => {
    const start = '    let delegate = ReactNativeDelegate()';
    const imported = replace(delegate.modResults.contents, 'import React\n', 'import FirebaseCore\nimport React\n');
    delegate.modResults.contents = replace(imported, start, `    FirebaseApp.configure()\n${start}`);
    return delegate;
  });
};

/**
 * Sets dark text for Android's status bar, because the app's pages and splash screen are light. Also turns off the
 * forced dark mode of some manufacturers: it would invert the colours, also those of codes that a shop has to scan.
 */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (styles) => {
    const set = (parent: string, name: string, value: string, targetApi?: string) => {
      const item = { add: true, parent: { name: parent }, name, value, targetApi };
      styles.modResults = AndroidConfig.Styles.assignStylesValue(styles.modResults, item);
    };
    set('AppTheme', 'android:windowLightStatusBar', 'true');
    set('Theme.App.SplashScreen', 'android:windowLightStatusBar', 'true');
    set('AppTheme', 'android:forceDarkAllowed', 'false', '29');
    return styles;
  });

/**
 * Keeps the app in portrait mode on tablets and unfolded phones. Android 16 ignores the app's orientation there unless
 * this property is set.
 */
const withPortraitLock: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    const property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults), { property });
    return manifest;
  });

// Reads the keys at each build, so that the generated project contains no passwords. If ANDROID_KEYSTORE is missing,
// Gradle reports that the file "ANDROID_KEYSTORE is not set" does not exist.
const releaseSigning = `signingConfig = signingConfigs.create('release') {
                def read = "require('@expo/env').loadProjectEnv('..', { mode: 'production', force: true }); JSON.stringify(process.env)"
                def keys = new groovy.json.JsonSlurper().parseText(["node", "--print", read].execute(null, rootDir).text)
                storeFile = rootDir.toPath().resolveSibling(keys.ANDROID_KEYSTORE ?: 'ANDROID_KEYSTORE is not set').toFile()
                storePassword = keys.ANDROID_KEYSTORE_PASSWORD
                keyAlias = keys.ANDROID_KEY_ALIAS
                keyPassword = keys.ANDROID_KEY_PASSWORD
            }`;

/** Signs a release with the key from the environment. The template would use the debug key, which is public. */
const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (gradle) => {
    const place = /\/\/ Caution!.*\n.*\n *signingConfig signingConfigs\.debug/;
    gradle.modResults.contents = replace(gradle.modResults.contents, place, releaseSigning);
    return gradle;
  });

/**
 * When Android restarts an app that it has ended in the background, it passes the intent that first opened the app,
 * even after a reboot of the phone. This removes the old intent, so that its link or push message is not handled
 * again. If a new link or push message has restarted the app, `onNewIntent` makes sure that it is handled.
 */
const withoutOldLaunchIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    const imports = 'import android.os.Build\n';
    const start = '    super.onCreate(null)\n  }\n';
    const imported = replace(activity.modResults.contents, imports, `import android.content.Intent\n${imports}`);
    activity.modResults.contents = replace(
      imported,
      start,
      `    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(this, MainActivity::class.java)
${start}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
    );
    return activity;
  });

const policyActivity = (packageName: string, address: string) => `package ${packageName}

import android.app.Activity
import android.content.Intent
import android.net.Uri
import android.os.Bundle

class PrivacyPolicyActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    val isEnglish = resources.configuration.locales[0].language == "en"
    val page = Uri.parse("${address}" + if (isEnglish) "" else "?lang=zh")
    // Always opens a browser. Otherwise this app could open the page, because it handles links to the programme's site.
    val browser = Intent(Intent.ACTION_VIEW, Uri.parse("https:")).addCategory(Intent.CATEGORY_BROWSABLE)
    runCatching { startActivity(Intent(Intent.ACTION_VIEW, page).apply { selector = browser }) }
    finish()
  }
}
`;

const intentFilter = (action: string, category: string) => ({
  action: [{ $: { 'android:name': action } }],
  category: [{ $: { 'android:name': category } }],
});

/** Android's permission dialog for health data links to the privacy policy. This adds the activity that opens it. */
const withPrivacyPolicy: ConfigPlugin<string> = (config, address) => {
  const withActivity = withDangerousMod(config, [
    'android',
    ({ modRequest, ...project }) => {
      const packageName = project.android?.package ?? '';
      const folder = join(modRequest.platformProjectRoot, 'app/src/main/java', ...packageName.split('.'));
      writeFileSync(join(folder, 'PrivacyPolicyActivity.kt'), policyActivity(packageName, address));
      return { modRequest, ...project };
    },
  ]);
  return withAndroidManifest(withActivity, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const activity = '.PrivacyPolicyActivity';
    application.activity?.push({
      $: { 'android:name': activity, 'android:exported': 'true', 'android:theme': '@android:style/Theme.NoDisplay' },
      'intent-filter': [
        intentFilter('androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE', 'android.intent.category.DEFAULT'),
      ],
    });
    // Since Android 14 the dialog is part of the system and uses another intent.
    application['activity-alias'] = [
      {
        $: {
          'android:name': 'ViewPermissionUsageActivity',
          'android:exported': 'true',
          'android:targetActivity': activity,
          'android:permission': 'android.permission.START_VIEW_PERMISSION_USAGE',
        },
        'intent-filter': [
          intentFilter('android.intent.action.VIEW_PERMISSION_USAGE', 'android.intent.category.HEALTH_PERMISSIONS'),
        ],
      },
    ];
    return manifest;
  });
};

const withNative: ConfigPlugin<{ privacyPolicy: string }> = (config, { privacyPolicy }) =>
  withPlugins(config, [
    withAnalytics,
    withLightTheme,
    withPortraitLock,
    withReleaseSigning,
    withoutOldLaunchIntent,
    [withPrivacyPolicy, privacyPolicy],
  ]);

export default withNative;
