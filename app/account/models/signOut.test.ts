import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp } from '../../../tools/testApp';
import { persistState } from '@/core/persistence';
import { readEntry, Storage } from '@/core/storage';
import { createAction } from '@/core/store';
import { models } from '@/shell/models';

const mark = 'the member’s';

/** A copy of the state that has the mark in place of each value. */
const marked = (value: unknown): any => {
  if (Array.isArray(value)) return [mark];
  if (!value || typeof value !== 'object') return mark;
  return { mark, ...Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, marked(entry)])) };
};

/** Slices that do not belong to the member, except for the marked fields. */
const sharedSlices = {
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
  scanner: {}, // The scanner resets it when it opens, and its `step` must go on counting.
  openTries: {}, // Kept, so that a member who signs in again does not pay twice.
};

const findMarks = (state: object) =>
  Object.entries(state).flatMap(([name, slice]) =>
    Object.keys(slice)
      .filter((field) => JSON.stringify(slice[field])?.includes(mark))
      .map((field) => `${name}.${field}`),
  );

test('signing out removes all of the member’s data from the state and from the phone’s storage', async () => {
  fakeServer(() => undefined);
  const everything = Object.fromEntries(models.map(({ namespace, state }) => [namespace, marked(state)]));
  const { app, state, dispatch } = startTestApp({ ...everything, ...sharedSlices });
  const { writeNow } = persistState(app.getStore());
  for (const key of ['REFRESH_TOKEN', 'ACCESS_TOKEN']) await Storage.set(key, mark);
  dispatch(createAction('users/logout')());
  await jest.runAllTimersAsync();
  writeNow();
  const phoneFields = ['users.AFCConfig', 'users.appInstallationID', 'users.pushToken'];
  // The member's shortcuts stay until those for guests have loaded, so that the home tab always has some.
  expect(findMarks(state()).sort()).toEqual([...phoneFields, 'whatToDoNext.whatToDoNext']);
  expect(findMarks(readEntry('root') as object).sort()).toEqual(phoneFields);
  expect(['REFRESH_TOKEN', 'ACCESS_TOKEN', 'IS_LOGIN'].map(readEntry)).toEqual(['', '', false]);
});
