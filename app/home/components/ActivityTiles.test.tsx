import { render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../../tools/testApp';
import type { UserInfo } from '@/account/records';
import { StepsSection, TramexRidesSection } from '@/home/components/ActivityTiles';

beforeAll(() => jest.useFakeTimers({ now: new Date(2027, 0, 9), doNotFake: ['queueMicrotask'] }));

const AFCConfig = { level2Distance: 20, level3Distance: 35.2, level4Distance: 50 };
const linked = { octopusID: '1', isRewardCollected: true };
const rides = ['Level 3', 'Jan 2027'];
const hints = ['Link your Octopus to start', 'Allow step tracking to start'];

test.each<[string, { isLogin?: boolean; userInfo?: UserInfo }, string[], hasReward: boolean]>([
  ['a guest', {}, hints, false],
  ['a new member', { isLogin: true }, hints, true],
  [
    'a ride level that is reached exactly',
    { isLogin: true, userInfo: { ...linked, currentMonthDistance: 35.2 } },
    rides,
    false,
  ],
  [
    'a linked card without rides',
    { isLogin: true, userInfo: { ...linked, isRewardCollected: null } },
    ['Level 0'],
    true,
  ],
  ['a short walk', { isLogin: true, userInfo: { trackingActivity: true, weeklySteps: 600 } }, ['0.40/42 km'], true],
  ['a long walk', { isLogin: true, userInfo: { trackingActivity: true, weeklySteps: 18_150 } }, ['12.34/42 km'], true],
  ['a week without steps', { isLogin: true, userInfo: { trackingActivity: true } }, ['0.00/42 km', 'This week'], true],
])('the tiles of the rides and the steps show the right texts for %s', async (_, users, texts, hasReward) => {
  const { app } = startTestApp({ users: { AFCConfig, ...users }, settings: { language: 'en' } });
  const Root = app.start(() => (
    <>
      <TramexRidesSection />
      <StepsSection />
    </>
  ));
  await render(<Root />);
  texts.forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
  expect(screen.queryAllByText('Reward')).toHaveLength(Number(hasReward));
});
