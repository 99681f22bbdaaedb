import { currentBriselStage, milestoneState } from '@/campaigns/records/brisel';

jest.mock('@/core/configuration', () => ({
  BRISEL_PHASE_ONE: '2026-10-01T00:00:00+08:00',
  BRISEL_PHASE_TWO: '2027-02-01T00:00:00+08:00',
  BRISEL_PHASE_WRAP_START: '2027-04-01T00:00:00+08:00',
  BRISEL_PHASE_WRAP_END: '2027-05-01T00:00:00+08:00',
  BRISEL_PHASE_END: '2027-06-01T00:00:00+08:00',
}));

test.each([
  ['2026-09-30T15:59:59Z', 'notEligible'],
  ['2026-09-30T16:00:00Z', 'phaseOne'],
  ['2027-01-31T16:00:00Z', 'phaseTwo'],
  ['2027-03-31T16:00:00Z', 'phaseWrap'],
  ['2027-04-30T16:00:00Z', 'phaseEnd'],
  ['2027-05-31T16:00:00Z', 'phaseEnd'],
  ['2027-05-31T16:00:00.001Z', 'notEligible'],
])('at %s the campaign is in the stage %s', (moment, stage) => {
  expect(currentBriselStage(Date.parse(moment))).toBe(stage);
});

test('the milestone after the last reached one is in progress', () => {
  const targets = [200_000, 400_000, 600_000, 800_000, 1_000_000];
  const states = (total: number) => targets.map((target, index) => milestoneState(index, total, target));
  expect(states(0)).toEqual(['reaching', 'unreached', 'unreached', 'unreached', 'unreached']);
  expect(states(500_000)).toEqual(['reached', 'reached', 'reaching', 'unreached', 'unreached']);
});
