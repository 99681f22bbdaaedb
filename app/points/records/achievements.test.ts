import { formatChartData, getSinceDate, getSingleChartRateData } from '@/points/records/achievements';

const round = (value: number) => Math.round(value * 100) / 100;
const ring = (shares: number[]) =>
  formatChartData(shares).map(({ rotation, strokeDashoffset }) => [round(rotation), round(strokeDashoffset)]);

test.each<[shares: number[], ring: number[][]]>([
  [
    [50, 30, 20, 0, 0],
    [
      [0, 49.26],
      [49.75, 29.56],
      [79.8, 19.7],
      [100, 0],
      [100, 0],
    ],
  ],
  // A single share fills the whole ring.
  [
    [0, 100],
    [
      [0, 0],
      [0, 100],
    ],
  ],
  [[], []],
])('the ring chart of %j has the right start and length for each share', (shares, segments) => {
  expect(ring(shares)).toEqual(segments);
});

test('a share that rounds to 0.0% is shown as a dash; the joining date is in the member’s language', () => {
  expect([50, 0.04, 0, undefined].map(getSingleChartRateData)).toEqual(['50.0%', '-%', '-%', '-%']);
  const joined = '2023-03-05T12:00:00';
  expect([getSinceDate('en', joined), getSinceDate('zh-hk', joined), getSinceDate('en', null)]).toEqual([
    'Since 05 Mar 2023',
    '由2023年03月05日開始',
    '',
  ]);
});
