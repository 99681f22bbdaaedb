import { createHash } from 'node:crypto';
import { availableParallelism, loadavg } from 'node:os';
import { drawPictures, exportApp } from './build.ts';
import { isWithinLimit, tableOf, type Measurement } from '../bench/figures.ts';

// `npm run bench` measures how fast the app is, and prints one table. `npm run bench kit start` measures only these
// parts.

process.env.NODE_ENV = 'production';
// Hides Node's warnings about experimental features and packages without a "type" in package.json.
process.removeAllListeners('warning');

const parts: Record<string, () => Promise<Measurement[]>> = {
  sizes: async () => (await import('../bench/sizes.ts')).measureSizes(),
  runtime: async () => (await import('../bench/runtime.ts')).measureRuntime(),
  start: async () => (await import('../bench/start.ts')).measureStart(),
  renders: async () => (await import('../bench/renders.ts')).measureRenders(),
  kit: async () => (await import('../bench/kit.ts')).measureKit(),
  campaign: async () => (await import('../bench/campaign.ts')).measureCampaign(),
  discovery: async () => (await import('../bench/discovery.ts')).measureDiscovery(),
  scanner: async () => (await import('../bench/scanner.ts')).measureScanner(),
};
const selectedParts = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(parts);

const build = async (work: () => Promise<{ ok: boolean; output: string }>) => {
  const { ok, output } = await work();
  if (!ok) throw new Error(output);
};

/**
 * The time of the same calculation, measured before each part and at the end. If these times differ much, the machine
 * was busy and the table is unreliable.
 */
const workTimes: number[] = [];
const bytes = Buffer.alloc(1e8);
const timeWork = () => {
  const startedAt = performance.now();
  createHash('sha256').update(bytes).digest();
  workTimes.push(performance.now() - startedAt);
};

if (!process.env.BUILD) {
  console.log('Building …');
  await build(drawPictures);
  await build(() => exportApp('web'));
  if (selectedParts.includes('sizes')) {
    await build(() => exportApp('android'));
    await build(() => exportApp('ios'));
  }
}

const measurements: Measurement[] = [];
for (const name of selectedParts) {
  console.log(`Measuring: ${name} …`);
  timeWork();
  measurements.push(...(await parts[name]()));
}
timeWork();
await (await import('../e2e/phone.ts')).closeBrowser();

const [quickest, slowest] = [Math.min(...workTimes), Math.max(...workTimes)].map(Math.round);
console.log(`\n${tableOf(measurements)}

Each timing is the worst of five runs. The load average was ${loadavg()[1].toFixed(1)} on ${availableParallelism()} \
processor cores. The same calculation took ${quickest} to ${slowest} ms: if these differ much, the timings are \
unreliable.`);
process.exit(measurements.every(isWithinLimit) ? 0 : 1);
