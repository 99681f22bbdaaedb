/** One row of the table. The worst of its runs counts. */
export type Measurement = { what: string; runs: number[]; limit: number; unit: '' | 'times' | 'ms' | 'KB' | 'MB' };

const worst = ({ runs }: Measurement) => Math.max(...runs);
export const isWithinLimit = (figure: Measurement): boolean => worst(figure) <= figure.limit;

const write = (value: number, unit: Measurement['unit']) => {
  const digits = unit === 'times' || unit === 'MB' ? 2 : 0;
  return `${value.toLocaleString('en', { minimumFractionDigits: digits, maximumFractionDigits: digits })} ${unit}`.trim();
};

export const tableOf = (measurements: Measurement[]): string => {
  const rows = measurements.map((measurement) => [
    measurement.what,
    write(worst(measurement), measurement.unit),
    write(measurement.limit, measurement.unit),
    isWithinLimit(measurement) ? 'ok' : 'OVER',
  ]);
  const table = [['', 'measured', 'limit', ''], ...rows];
  const widths = table[0].map((_, column) => Math.max(...table.map((row) => row[column].length)));
  const line = ([what, ...values]: string[]) =>
    [what.padEnd(widths[0]), ...values.map((value, i) => value.padStart(widths[i + 1]))].join('  ').trimEnd();
  return table.map(line).join('\n');
};

export const fiveRuns = async <T>(work: () => T | Promise<T>): Promise<T[]> => {
  const runs: T[] = [];
  while (runs.length < 5) runs.push(await work());
  return runs;
};
