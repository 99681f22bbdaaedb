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

// What the projects for Android and iOS need beyond what Expo and the packages write into them.

/** Fails where a newer template has lost the place, so that nothing of this stops unnoticed. */
const replace = (source: string, place: string | RegExp, text: string): string => {
  if (source.includes(text)) return source;
  const changed = source.replace(place, () => text);
  if (changed === source) throw new Error(`The written project has no "${place}" to change.`);
  return changed;
};

/** The analytics package's own plugin finds no place in today's `AppDelegate.swift`. */
const withAnalytics: ConfigPlugin = (config) => {
  const withPods = withPodfile(config, (podfile) => {
    // Static frameworks cannot take the Swift packages, and the app asks nobody for an advertising id.
    const flags = '$RNFirebaseDisableSPM = true\n$RNFirebaseAnalyticsWithoutAdIdSupport = true\n';
    const start = 'prepare_react_native_project!';
    podfile.modResults.contents = replace(podfile.modResults.contents, start, flags + start);
    return podfile;
  });
  // Without the account's file the call would end the app.
  if (!config.ios?.googleServicesFile) return withPods;
  return withAppDelegate(withPods, (delegate) => {
    const start = '    let delegate = ReactNativeDelegate()';
    const imported = replace(delegate.modResults.contents, 'import React\n', 'import FirebaseCore\nimport React\n');
    delegate.modResults.contents = replace(imported, start, `    FirebaseApp.configure()\n${start}`);
    return delegate;
  });
};

/**
 * Dark letters in Android's status bar: the app's pages are pale, as is the system's first picture of it. Some makers
 * turn the colours of such pages round at night, and those of the codes that a shop has to read.
 */
const withPalePages: ConfigPlugin = (config) =>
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

/** Android 16 would turn the app with a tablet or an unfolded phone: its screens are made to stand upright. */
const withUprightScreens: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    const property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults), { property });
    return manifest;
  });

// Each build reads the keys anew, so that no password lies in the written project. A missing one is named as the file
// that cannot be found.
const releaseSigning = `signingConfig = signingConfigs.create('release') {
                def read = "require('@expo/env').loadProjectEnv('..', { mode: 'production', force: true }); JSON.stringify(process.env)"
                def keys = new groovy.json.JsonSlurper().parseText(["node", "--print", read].execute(null, rootDir).text)
                storeFile = rootDir.toPath().resolveSibling(keys.ANDROID_KEYSTORE ?: 'ANDROID_KEYSTORE is not set').toFile()
                storePassword = keys.ANDROID_KEYSTORE_PASSWORD
                keyAlias = keys.ANDROID_KEY_ALIAS
                keyPassword = keys.ANDROID_KEY_PASSWORD
            }`;

/** The template signs a release with the key of development, which everybody has. */
const withReleaseSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (gradle) => {
    const place = /\/\/ Caution!.*\n.*\n *signingConfig signingConfigs\.debug/;
    gradle.modResults.contents = replace(gradle.modResults.contents, place, releaseSigning);
    return gradle;
  });

/**
 * Android ends apps in the background and brings them back with the link or message that first opened them, after a new
 * start of the phone too: it must not count again, and the one that brings them back must.
 */
const withLinksOfReturn: ConfigPlugin = (config) =>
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
    // Only a browser opens every address: the app itself may be the one that opens the programme's.
    val browser = Intent(Intent.ACTION_VIEW, Uri.parse("https:")).addCategory(Intent.CATEGORY_BROWSABLE)
    runCatching { startActivity(Intent(Intent.ACTION_VIEW, page).apply { selector = browser }) }
    finish()
  }
}
`;

const filter = (action: string, category: string) => ({
  action: [{ $: { 'android:name': action } }],
  category: [{ $: { 'android:name': category } }],
});

/** Android's question for the steps has a link to the privacy policy, which the app must open. */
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
      'intent-filter': [filter('androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE', 'android.intent.category.DEFAULT')],
    });
    // Since Android 14 the system itself asks, by another name.
    application['activity-alias'] = [
      {
        $: {
          'android:name': 'ViewPermissionUsageActivity',
          'android:exported': 'true',
          'android:targetActivity': activity,
          'android:permission': 'android.permission.START_VIEW_PERMISSION_USAGE',
        },
        'intent-filter': [
          filter('android.intent.action.VIEW_PERMISSION_USAGE', 'android.intent.category.HEALTH_PERMISSIONS'),
        ],
      },
    ];
    return manifest;
  });
};

const withNative: ConfigPlugin<{ privacyPolicy: string }> = (config, { privacyPolicy }) =>
  withPlugins(config, [
    withAnalytics,
    withPalePages,
    withUprightScreens,
    withReleaseSigning,
    withLinksOfReturn,
    [withPrivacyPolicy, privacyPolicy],
  ]);

export default withNative;
