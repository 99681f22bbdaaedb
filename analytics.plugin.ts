import { withAppDelegate, withPodfile, type ConfigPlugin } from 'expo/config-plugins';

/** Fails where a newer template has lost the place, so that statistics never stop unnoticed. */
const putBefore = (place: string, line: string, source: string): string => {
  if (source.includes(line)) return source;
  if (!source.includes(place)) throw new Error(`The iOS project has no "${place}" to put "${line}" before.`);
  return source.replace(place, `${line}\n${place}`);
};

/** What analytics need in the iOS project; the package's own plugin finds no place in today's `AppDelegate.swift`. */
const withAnalytics: ConfigPlugin = (config) => {
  const withPods = withPodfile(config, (podfile) => {
    // Static frameworks cannot take the Swift packages, and the app asks nobody for an advertising id.
    for (const flag of ['$RNFirebaseDisableSPM = true', '$RNFirebaseAnalyticsWithoutAdIdSupport = true']) {
      podfile.modResults.contents = putBefore('prepare_react_native_project!', flag, podfile.modResults.contents);
    }
    return podfile;
  });
  // Without the account's file the call would end the app.
  if (!config.ios?.googleServicesFile) return withPods;
  return withAppDelegate(withPods, (delegate) => {
    const imported = putBefore('import React\n', 'import FirebaseCore', delegate.modResults.contents);
    delegate.modResults.contents = putBefore(
      '    let delegate = ReactNativeDelegate()',
      '    FirebaseApp.configure()',
      imported,
    );
    return delegate;
  });
};

export default withAnalytics;
