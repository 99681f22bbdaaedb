import { existsSync } from 'node:fs';
import { drawPictures, runNode } from './build.ts';

// `npm run phones` generates the native projects in android/ and ios/, which Gradle and Xcode build.

const hasReleaseKeys = existsSync('.env.production');

const writeProjects = async () => {
  const { ok, output } = await runNode(['node_modules/expo/bin/cli', 'prebuild', '--no-install'], {
    // Chooses the .env file that Expo reads.
    __EXPO_CONFIG_MODE: hasReleaseKeys ? 'production' : 'development',
    EXPO_NO_TELEMETRY: '1',
    CI: '1',
  });
  // `expo prebuild` sometimes stops halfway and still reports success.
  return { ok: ok && output.includes('Finished prebuild'), output };
};

console.log('Generating the native projects …');
for (const work of [drawPictures, writeProjects]) {
  const { ok, output } = await work();
  if (ok) continue;
  console.error(`${output}\nThe native projects could not be generated.`);
  process.exit(1);
}
console.log('The native projects in android/ and ios/ are ready.');
if (!hasReleaseKeys) {
  console.log('They are for development: a release needs .env.production (see "Build for phones" in ARCHITECTURE.md).');
}
