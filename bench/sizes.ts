import { globSync, readFileSync, statSync } from 'node:fs';
import { brotliCompressSync, constants } from 'node:zlib';
import type { Measurement } from './figures.ts';

// Measures the sizes of the builds in `dist/`.

const bytecode = (platform: 'android' | 'ios') => {
  const [file] = globSync(`dist/${platform}/_expo/static/js/${platform}/*.hbc`);
  return statSync(file).size / 1e6;
};

/** The total size in KB of the scripts in the HTML page, compressed as the server sends them. */
const pageScripts = () => {
  const page = readFileSync('dist/web/index.html', 'utf8');
  const options = { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } };
  return [...page.matchAll(/<script src="\/app\/([^"]+)"/g)]
    .map(([, name]) => brotliCompressSync(readFileSync(`dist/web/${name}`), options).length / 1000)
    .reduce((sum, size) => sum + size, 0);
};

export const measureSizes = async (): Promise<Measurement[]> => [
  { what: 'JavaScript in the page, compressed', runs: [pageScripts()], limit: 800, unit: 'KB' },
  { what: 'Hermes bytecode, Android', runs: [bytecode('android')], limit: 8, unit: 'MB' },
  { what: 'Hermes bytecode, iOS', runs: [bytecode('ios')], limit: 8, unit: 'MB' },
];
