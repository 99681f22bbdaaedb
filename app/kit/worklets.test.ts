import { transformFileSync } from '@babel/core';
import { globSync, readFileSync } from 'node:fs';

/** As a phone gets it. */
const caller = { name: 'metro', platform: 'ios', supportsStaticESM: true };
const build = (file: string): string => transformFileSync(file, { caller, envName: 'production' })!.code!;

const find = (text: string, pattern: RegExp): string[] => [...text.matchAll(pattern)].map(([, found]) => found);

// A browser moves everything in one thread, where nobody would notice. On a phone such a call ends the app.
test('what moves by itself calls only what the interface thread has', () => {
  const files = globSync('app/**/*.{ts,tsx}').filter((file) => !/\.(test|web)\./.test(file));
  const built = files.filter((file) => /-reanimated'|'worklet'/.test(readFileSync(file, 'utf8'))).map(build);
  const known = built.flatMap((text) => [
    ...find(text, /(\w+)=function \w+Factory\(/g),
    ...find(text, /import[^{}]*\{([^}]*)\}from'react-native-(?:reanimated|worklets)'/g).flatMap((all) =>
      all.split(','),
    ),
  ]);
  const calls = built.flatMap((text) =>
    [...text.matchAll(/"use no memo";(.*?)\.__closure=\[(.*?)\]/g)].flatMap(([, body, held]) =>
      held.split(',').filter((name) => name && new RegExp(`(^|[^.\\w])${name}\\(`).test(body)),
    ),
  );
  expect(calls).toContain('withTiming');
  expect(calls.filter((name) => !known.includes(name))).toEqual([]);
});
