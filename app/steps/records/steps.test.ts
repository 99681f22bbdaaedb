import { checkOctopusNumber, isOctopusCard } from '@/steps/records/octopus';
import { rideRing } from '@/steps/records/rides';
import { stepStartDate } from '@/steps/records/steps';
import { DARK_CYAN, SUNSET, TEAL } from '@/kit/look/colours';

afterEach(() => jest.useRealTimers());

// The tests take place on Wednesday, 6 January 2027. That week begins on Sunday, 3 January.
const local = (day: number, hour = 0, minute = 0) => new Date(2027, 0, day, hour, minute).toISOString();

test.each([
  ['after a sign-in last week, steps count from the start of this week', local(2, 23, 59), local(3)],
  ['after a sign-in this week, steps count from the next full hour', local(6, 10, 25), local(6, 11)],
  ['after a sign-in exactly on the hour, steps count from one hour later', local(6, 10), local(6, 11)],
  ['after a sign-in at the start of the week, steps count from one hour later', local(3), local(3, 1)],
  ['without a sign-in, no steps count', null, null],
  ['with an invalid sign-in date, no steps count', 'soon', null],
])('%s', (_, loginDate, start) => {
  jest.useFakeTimers({ now: new Date(2027, 0, 6, 12) });
  expect(stepStartDate(loginDate)).toBe(start);
});

test.each([
  ['40736215', '2', true],
  ['40736215', '1', false],
  ['01234567', String(checkOctopusNumber('1234567')), true],
  ['', '0', true],
  ['40736215', '', false],
])('the card number "%s" with the check digit "%s" is valid: %s', (number, checkDigit, isCard) => {
  expect(isOctopusCard(number, checkDigit)).toBe(isCard);
});

const distances = { level1Distance: 10, level2Distance: 30, level3Distance: 60, level4Distance: 100 };
const config = { ...distances, level5Distance: 150, level6ExtraDistance: 50 };

test.each([
  ['without rides', config, 0, { startNum: 0, maxNum: 10 }],
  ['at the start of a level', config, 30, { startNum: 30, maxNum: 60, progressBarColor: TEAL }],
  ['at the last level', config, 150, { startNum: 150, maxNum: 200, progressBarColor: DARK_CYAN, showStripe: false }],
  [
    'two stages after the last level',
    config,
    275,
    { startNum: 250, maxNum: 300, progressBarColor: SUNSET, showStripe: true },
  ],
  [
    'after the last level if there are no stages',
    { ...config, level6ExtraDistance: 0 },
    170,
    { startNum: 150, maxNum: 150 },
  ],
  ['without a configuration', {}, 50, { startNum: 0, maxNum: 0 }],
])('the progress ring of the railway rides has the right range %s', (_, settings, distance, ring) => {
  expect(rideRing(settings, distance)).toMatchObject(ring);
});
