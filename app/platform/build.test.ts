import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const runNode = (args: string[], keys: Record<string, string> = {}) =>
  spawnSync(process.execPath, args, { encoding: 'utf8', env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...keys } });

/** What Gradle and Xcode do for each release. */
const readKeysForRelease = (keys: Record<string, string>) => {
  const folder = mkdtempSync(join(tmpdir(), 'leafora-'));
  const script = resolve('node_modules/expo-constants/scripts/getAppConfig.js');
  const { status, stderr } = runNode([script, resolve('.'), folder, 'android', 'false', 'production'], keys);
  return status === 0 ? readFileSync(join(folder, 'app.config'), 'utf8') : stderr;
};

test('a release brings its keys along but not its passwords, and ends without those it needs', () => {
  const keys = {
    INITIAL_SCREEN: 'MainNavigator',
    CMS_DOMAIN: 'https://api.example',
    AUTH_SIGN_DOMAIN: 'https://sign-in.example',
    CLIENT_SECRET: 'for the app',
    WEB_DOMAIN: 'https://www.example',
    SHARE_URL_SCHEMA: 'leafora',
    OPEN_IN_APP_HOST: 'open.example',
    ANDROID_KEYSTORE_PASSWORD: 'for the build alone',
  };
  const kept = readKeysForRelease(keys);
  expect(JSON.parse(kept).extra.build).toMatchObject({
    CMS_DOMAIN: 'https://api.example',
    CLIENT_SECRET: 'for the app',
  });
  expect(kept).not.toContain('for the build alone');
  expect(readKeysForRelease({ ...keys, CMS_DOMAIN: '', WEB_DOMAIN: '' })).toContain('needs CMS_DOMAIN, WEB_DOMAIN:');
});

test('an iPhone has a text in both languages for each question that a package could ask', () => {
  const { stdout } = runNode(['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json']);
  const { locales, _internal } = JSON.parse(stdout);
  const asked = Object.keys(_internal.modResults.ios.infoPlist).filter((key) => key.endsWith('UsageDescription'));
  expect(asked).toEqual(
    expect.arrayContaining([
      'NSHealthUpdateUsageDescription',
      'NSLocationAlwaysAndWhenInUseUsageDescription',
      'NSPhotoLibraryUsageDescription',
    ]),
  );
  expect(Object.keys(locales['zh-Hant'].ios).sort()).toEqual(asked.sort());
});
