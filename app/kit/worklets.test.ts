import { parseSync, transformSync, traverse } from '@babel/core';
import { globSync, readFileSync } from 'node:fs';

/** Builds the code as for a phone. */
const caller = { name: 'metro', platform: 'ios', supportsStaticESM: true };
const build = (filename: string, source = readFileSync(filename, 'utf8')): string =>
  transformSync(source, { filename, caller, envName: 'production' })!.code!;

const find = (text: string, pattern: RegExp): string[] => [...text.matchAll(pattern)].map(([, group]) => group);

/** The source code of the worklets, which the build also stores as text for the UI thread. */
const workletsOf = (text: string) => find(text, /code:("\(function(?:[^"\\]|\\.)*")/g).map((code) => JSON.parse(code));

/**
 * The names that the worklets of a file use and the UI thread does not have. `exported` names the worklets that the file
 * may import from others.
 */
const findMissing = (text: string, exported: string[] = []): string[] => {
  const callable = new Set([
    ...exported,
    ...find(text, /(\w+)=function \w+Factory\(/g),
    ...find(text, /import[^{}]*\{([^}]*)\}from'react-native-(?:reanimated|worklets)'/g).flatMap((all) =>
      all.split(','),
    ),
  ]);
  const missing: string[] = [];
  for (const worklet of workletsOf(text)) {
    traverse(parseSync(worklet, { configFile: false })!, {
      Program: ({ scope }) => void missing.push(...Object.keys(scope.globals).filter((name) => !(name in globalThis))),
      CallExpression: ({ node: { callee }, scope }) => {
        if (callee.type !== 'Identifier' || callable.has(callee.name)) return;
        // A function that the worklet takes from the file around it. If it is not a worklet, it cannot run there.
        const declaration = scope.getBinding(callee.name)?.path.toString();
        if (declaration?.endsWith('this.__closure')) missing.push(callee.name);
      },
    });
  }
  return missing;
};

// A browser runs worklets in its only thread, where such a mistake has no effect. On a phone it crashes the app.
test('worklets use only functions and values that exist on the UI thread', () => {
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
    // The callbacks of these gestures run on the JavaScript thread.
    .filter((text) => !text.includes('runOnJS:true'));
  const exported = built.flatMap((text) => find(text, /export var (\w+)=function \w+Factory\(/g));
  expect(built.flatMap((text) => findMissing(text, exported))).toEqual([]);
});
