import { parseSync, transformSync, traverse } from '@babel/core';
import { globSync, readFileSync } from 'node:fs';

/** As a phone gets it. */
const caller = { name: 'metro', platform: 'ios', supportsStaticESM: true };
const build = (filename: string, source = readFileSync(filename, 'utf8')): string =>
  transformSync(source, { filename, caller, envName: 'production' })!.code!;

const find = (text: string, pattern: RegExp): string[] => [...text.matchAll(pattern)].map(([, found]) => found);

/** What moves by itself, as text, which the interface thread reads once more. */
const movementsOf = (text: string) => find(text, /code:("\(function(?:[^"\\]|\\.)*")/g).map((code) => JSON.parse(code));

/** What the movements of a file call or read, and the interface thread does not have. */
const findMissing = (text: string, lent: string[] = []): string[] => {
  const known = new Set([
    ...lent,
    ...find(text, /(\w+)=function \w+Factory\(/g),
    ...find(text, /import[^{}]*\{([^}]*)\}from'react-native-(?:reanimated|worklets)'/g).flatMap((all) =>
      all.split(','),
    ),
  ]);
  const missing: string[] = [];
  for (const movement of movementsOf(text)) {
    traverse(parseSync(movement, { configFile: false })!, {
      Program: ({ scope }) => void missing.push(...Object.keys(scope.globals).filter((name) => !(name in globalThis))),
      CallExpression: ({ node: { callee }, scope }) => {
        if (callee.type !== 'Identifier' || known.has(callee.name)) return;
        const holder = scope.getBinding(callee.name)?.path.toString();
        if (holder?.endsWith('this.__closure')) missing.push(callee.name);
      },
    });
  }
  return missing;
};

// A browser moves everything in one thread, where nobody would notice. On a phone either fault ends the app.
test('what moves by itself finds on the interface thread all that it calls and reads', () => {
  const faulty = `
    import { useAnimatedStyle } from 'react-native-reanimated';
    const size = 1;
    const double = (length) => 2 * length;
    export const useRise = () => useAnimatedStyle(() => ({ top: double(size) }));
    export const widen = (by = size) => { 'worklet'; return by; };`;
  expect(findMissing(build('faulty.ts', faulty))).toEqual(['double', 'size']);

  const built = globSync('app/**/*.{ts,tsx}')
    .filter((file) => !/\.(test|web)\./.test(file))
    .filter((file) => /-(reanimated|gesture-handler)'|'worklet'/.test(readFileSync(file, 'utf8')))
    .map((file) => build(file))
    // Such gestures stay with the app's own thread.
    .filter((text) => !text.includes('runOnJS:true'));
  const lent = built.flatMap((text) => find(text, /export var (\w+)=function \w+Factory\(/g));
  expect(built.flatMap((text) => findMissing(text, lent))).toEqual([]);
});
