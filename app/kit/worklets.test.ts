import { parseSync, transformFileSync, traverse } from '@babel/core';
import { globSync, readFileSync } from 'node:fs';

/** As a phone gets it. */
const caller = { name: 'metro', platform: 'ios', supportsStaticESM: true };
const build = (file: string): string => transformFileSync(file, { caller, envName: 'production' })!.code!;

const find = (text: string, pattern: RegExp): string[] => [...text.matchAll(pattern)].map(([, found]) => found);

const files = globSync('app/**/*.{ts,tsx}').filter((file) => !/\.(test|web)\./.test(file));
const built = files.filter((file) => /-reanimated'|'worklet'/.test(readFileSync(file, 'utf8'))).map(build);

// A browser moves everything in one thread, where nobody would notice. On a phone either fault ends the app.

test('what moves by itself calls only what the interface thread has', () => {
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

// Such as a parameter's default: the names of its file come to a movement only after its parameters.
test('what moves by itself reads only names that it has there', () => {
  const movements = built.flatMap((text) => find(text, /code:("\(function(?:[^"\\]|\\.)*")/g));
  const names = movements.flatMap((text) => {
    const missing: string[] = [];
    traverse(parseSync(JSON.parse(text), { configFile: false })!, {
      Program: ({ scope }) => void missing.push(...Object.keys(scope.globals)),
    });
    return missing;
  });
  expect(names).toContain('Math');
  expect(names.filter((name) => !(name in globalThis))).toEqual([]);
});
