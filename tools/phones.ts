import { existsSync } from 'node:fs';
import { drawPictures, runNode } from './build.ts';

// Writes the projects that Gradle and Xcode build the app from, into android/ and ios/: `npm run phones`.

const hasReleaseKeys = existsSync('.env.production');

const writeProjects = async () => {
  const { ok, output } = await runNode(['node_modules/expo/bin/cli', 'prebuild', '--no-install'], {
    // Which keys Expo reads.
    __EXPO_CONFIG_MODE: hasReleaseKeys ? 'production' : 'development',
    EXPO_NO_TELEMETRY: '1',
    CI: '1',
  });
  // It was seen to end halfway and to call that a success.
  return { ok: ok && output.includes('Finished prebuild'), output };
};

console.log('Writing the projects …');
for (const work of [drawPictures, writeProjects]) {
  const { ok, output } = await work();
  if (ok) continue;
  console.error(`${output}\nThe projects could not be written.`);
  process.exit(1);
}
console.log('android/ and ios/ are written.');
if (!hasReleaseKeys) {
  console.log('They serve development: a release needs .env.production (see "Build for phones" in ARCHITECTURE.md).');
}
