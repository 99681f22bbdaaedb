import { globSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { isWithinLimit, tableOf } from '../bench/figures.ts';
import { measureSizes } from '../bench/sizes.ts';
import { launchChromium } from '../e2e/chromium.ts';
import { drawPictures, exportApp, run, runNode } from './build.ts';

// `npm test` runs all checks: types, lint, format, imports, unit tests, the three bundles and the browser tests. Its
// last line counts them. `npm test campaigns` runs only the tests of one feature; several names are possible.

const features = process.argv.slice(2);
const unknown = features.filter((feature) => !globSync(`{app/${feature},e2e/${feature}.test.ts}`).length);
if (unknown.length) {
  console.error(`Unknown feature: ${unknown.join(', ')}`);
  process.exit(1);
}

let passed = 0;
let failed = 0;

const printResult = (name: string, ok: boolean, output: string, startedAt: number) => {
  console.log(`${ok ? '✓' : '✗'} ${name} (${Math.round((Date.now() - startedAt) / 1000)} s)`);
  if (!ok) console.log(output);
};

const check = async (name: string, work: () => Promise<{ ok: boolean; output: string }>) => {
  const startedAt = Date.now();
  const { ok, output } = await work();
  if (ok) passed += 1;
  else failed += 1;
  printResult(name, ok, output, startedAt);
  return ok;
};

const unitTests = async () => {
  const startedAt = Date.now();
  mkdirSync('node_modules/.cache', { recursive: true });
  const report = 'node_modules/.cache/unit-tests.json';
  rmSync(report, { force: true });
  const { ok, output } = await runNode([
    'node_modules/jest/bin/jest.js',
    '--json',
    `--outputFile=${report}`,
    ...features.map((feature) => `(app|server)/${feature}[./]`),
  ]);
  try {
    const counts = JSON.parse(readFileSync(report, 'utf8'));
    passed += counts.numPassedTests;
    failed += counts.numFailedTests + counts.numRuntimeErrorTestSuites;
    if (!ok && counts.success) failed += 1;
  } catch {
    failed += 1;
  }
  printResult('unit tests', ok, output.replace(/^\{"num.*$/m, ''), startedAt);
};

const browserTestFiles = features.length
  ? globSync(features.map((feature) => `e2e/${feature}*.test.ts`))
  : ['e2e/*.test.ts'];

const startBrowser = async () => {
  try {
    await (await launchChromium()).close();
    return { ok: true, output: '' };
  } catch (error) {
    return { ok: false, output: String(error) };
  }
};

/** Runs half as many files at once as there are processor cores, because each browser keeps two of them busy. */
const runBrowserTests = (files: string[], atOnce = Math.ceil(availableParallelism() / 2)) =>
  runNode([
    '--test',
    '--test-reporter=spec',
    `--test-concurrency=${atOnce}`,
    // A test that hangs fails, and what it has left open does not block the others.
    '--test-timeout=300000',
    '--test-force-exit',
    ...files,
  ]);

const browserTests = async () => {
  // Starts a browser before the tests, because the first start may have to unpack it.
  if (!(await check('browser', startBrowser))) return;
  const startedAt = Date.now();
  let { ok, output } = await runBrowserTests(browserTestFiles);
  const count = (what: string) => Number(new RegExp(`^ℹ ${what} (\\d+)`, 'm').exec(output)?.[1] ?? 0);
  const failedTests = Math.max(count('fail') + count('cancelled'), ok ? 0 : 1);
  passed += count('pass');
  const files = new Set([...output.matchAll(/^test at (e2e\/[\w.]+):/gm)].map(([, file]) => file));
  if (files.size) {
    // A test may fail only because the machine is busy. So the failed files run again, one at a time, and that result
    // counts.
    console.log(output.slice(output.indexOf('✖ failing tests:')));
    console.log(`Running the failed files again, one at a time: ${[...files].join(', ')}`);
    ({ ok, output } = await runBrowserTests([...files], 1));
  }
  if (ok) passed += failedTests;
  else failed += failedTests;
  printResult('browser tests', ok, output, startedAt);
};

const sizes = async () => {
  const measurements = await measureSizes();
  return { ok: measurements.every(isWithinLimit), output: tableOf(measurements) };
};

const bin = (name: string) => `node_modules/.bin/${name}`;
const names = { web: 'browser bundle', ios: 'iOS bundle', android: 'Android bundle' };
type System = keyof typeof names;

/** One after the other, because each build uses all processor cores. */
const bundles = async (systems: System[]) => {
  let areBuilt = true;
  for (const system of systems) areBuilt = (await check(names[system], () => exportApp(system))) && areBuilt;
  return areBuilt;
};

/** Checks that only read the source. */
const checkSource = () =>
  Promise.all([
    check('types', () => run(bin('tsc'), ['-p', '.'])),
    check('lint', () =>
      run(bin('eslint'), ['.', '--max-warnings=0', '--cache', '--cache-location', 'node_modules/.cache/eslint']),
    ),
    check('format', () => run(bin('prettier'), ['.', '--check', '--cache', '--log-level=warn'])),
    check('layers and circular imports', () => run(bin('depcruise'), ['app', 'index.ts', '--output-type', 'err'])),
  ]);

const checkEverything = async () => {
  await Promise.all([
    checkSource(),
    (async () => {
      if (await bundles(['web', 'ios', 'android'])) await check('bundle sizes', sizes);
    })(),
  ]);
  await unitTests();
  await browserTests();
};

const checkFeatures = async () => {
  const isBuilt = bundles(['web', ...(['ios', 'android'] as const).filter((system) => features.includes(system))]);
  await Promise.all([checkSource(), unitTests()]);
  if ((await isBuilt) && browserTestFiles.length) await browserTests();
};

await check('pictures', drawPictures);
await (features.length ? checkFeatures() : checkEverything());

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);
