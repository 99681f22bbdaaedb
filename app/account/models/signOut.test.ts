import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import { readEntry, Storage } from '@/core/keyValues';
import { keepState } from '@/core/persistence';
import { createAction } from '@/core/store';
import { models } from '@/shell/models';

const mark = 'the member’s';

/** The same shape, with the mark in each place. */
const marked = (value: unknown): any => {
  if (Array.isArray(value)) return [mark];
  if (!value || typeof value !== 'object') return mark;
  return { mark, ...Object.fromEntries(Object.entries(value).map(([name, part]) => [name, marked(part)])) };
};

/** These are the phone's or everybody's, but for what is marked in them. */
const others = {
  discover: { brandRelatedCampaigns: marked([]), nearByCampaigns: marked([]) },
  settings: { infoBar: marked([]) },
  whatToDoNext: { whatToDoNext: marked([]) },
  featureStates: {},
  location: {},
  pullrefreshandloadmore: {},
  splashAd: {},
  startUp: {},
  TramexHome: {},
  guidePreview: {},
  offerContainer: {},
  stepCampaignModel: {},
  stores: {},
  tramexEarningCampaign: {},
  scanner: {}, // Its screen puts it back, and counts its steps on.
  openTries: {}, // Whoever comes back must not pay twice.
};

const findMarks = (state: object) =>
  Object.entries(state).flatMap(([name, slice]) =>
    Object.keys(slice)
      .filter((field) => JSON.stringify(slice[field])?.includes(mark))
      .map((field) => `${name}.${field}`),
  );

test('a sign-out leaves nothing of the member, in the state and on the phone', async () => {
  fakeServer(() => undefined);
  const everything = Object.fromEntries(models.map(({ namespace, state }) => [namespace, marked(state)]));
  const { app, state, dispatch } = startTestApp({ ...everything, ...others });
  const { writeNow } = keepState(app.getStore());
  for (const key of ['REFRESH_TOKEN', 'ACCESS_TOKEN']) await Storage.set(key, mark);
  dispatch(createAction('users/logout')());
  await jest.runAllTimersAsync();
  writeNow();
  const phones = ['users.AFCConfig', 'users.appInstallationID', 'users.pushToken'];
  // The shortcuts stay until the guest's have come: the home tab is never without them.
  expect(findMarks(state()).sort()).toEqual([...phones, 'whatToDoNext.whatToDoNext']);
  expect(findMarks(readEntry('root') as object).sort()).toEqual(phones);
  expect(['REFRESH_TOKEN', 'ACCESS_TOKEN', 'IS_LOGIN'].map(readEntry)).toEqual(['', '', false]);
});
