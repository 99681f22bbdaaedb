import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import development from '../../build.development.json';

const runNode = (args: string[], keys: Record<string, string> = {}) =>
  spawnSync(process.execPath, args, { encoding: 'utf8', env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...keys } });

/** Reads the configuration like Gradle and Xcode do for a release. Returns it as JSON, or the error output. */
const readKeysForRelease = (keys: Record<string, string>) => {
  const folder = mkdtempSync(join(tmpdir(), 'leafora-'));
  const script = resolve('node_modules/expo-constants/scripts/getAppConfig.js');
  const { status, stderr } = runNode([script, resolve('.'), folder, 'android', 'false', 'production'], keys);
  return status === 0 ? readFileSync(join(folder, 'app.config'), 'utf8') : stderr;
};

test('a release contains its keys but no passwords, and fails if required keys are missing', () => {
  const keys = {
    ...development,
    INITIAL_SCREEN: 'MainNavigator',
    CLIENT_SECRET: 'for the app',
    ANDROID_KEYSTORE_PASSWORD: 'for the build alone',
  };
  const release = readKeysForRelease(keys);
  expect(JSON.parse(release).extra.build.CLIENT_SECRET).toBe('for the app');
  expect(release).not.toContain('for the build alone');
  expect(readKeysForRelease({ ...keys, INITIAL_SCREEN: '', CMS_DOMAIN: '' })).toContain(
    'for INITIAL_SCREEN, CMS_DOMAIN.',
  );
});

test('every permission that iOS can ask for has a text in both languages', () => {
  const { stdout } = runNode(['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json']);
  const { locales, _internal } = JSON.parse(stdout);
  const permissionKeys = Object.keys(_internal.modResults.ios.infoPlist).filter((key) =>
    key.endsWith('UsageDescription'),
  );
  expect(permissionKeys).toEqual(
    expect.arrayContaining([
      'NSHealthUpdateUsageDescription',
      'NSLocationAlwaysAndWhenInUseUsageDescription',
      'NSPhotoLibraryUsageDescription',
    ]),
  );
  expect(Object.keys(locales['zh-Hant'].ios).sort()).toEqual(permissionKeys.sort());
});
