import { fakeServer } from '../../../tools/fakeServer';
import { aToken, startTestApp, wait } from '../../../tools/testApp';
import { persistState } from '@/core/persistence';
import { Storage } from '@/core/storage';
import { createAction } from '@/core/store';
import * as network from '@/platform/network';
import * as storage from '@/platform/storage';

afterEach(() => jest.restoreAllMocks());

const start = async () => {
  const sent = fakeServer(() => ({ status: 404 }));
  const [accessToken, refreshToken] = [aToken('m-1'), 'r-1'];
  const app = startTestApp({
    users: { isLogin: true, accessToken, refreshToken, userInfo: { uid: 'm-1' } },
  });
  const { writeNow } = persistState(app.app.getStore());
  app.dispatch(createAction('startUp/startUp')());
  await wait(10);
  writeNow();
  const bearers = new Set(
    sent.filter(({ url }) => url.startsWith('/customers')).map(({ headers }) => headers.Authorization),
  );
  expect([...bearers]).toEqual([`Bearer ${accessToken}`]);
  expect(app.state()).toMatchObject({ startUp: { loadedToken: true } });
  expect(await Storage.get('REFRESH_TOKEN')).toBe(refreshToken);
};

test('a member stays signed in when the stored tokens are damaged', async () => {
  storage.writeStored('ACCESS_TOKEN', '"eyJ');
  storage.writeStored('REFRESH_TOKEN', '"r-');
  await start();
});

test('a member stays signed in when the storage of the phone is full', async () => {
  jest.spyOn(storage, 'writeStored').mockImplementation(() => {
    throw new Error('The phone is full');
  });
  await start();
});

test('after a start without a connection, the missing data is requested once', async () => {
  fakeServer(() => undefined);
  const isOnline = jest.spyOn(network, 'isOnline').mockResolvedValue(false);
  const { dispatch, newActions } = startTestApp({ startUp: { loadedToken: true } });
  const requestsAppData = async (isStartUp: boolean) => {
    dispatch(createAction('TramexHome/getHomeData')({ isStartUp }));
    await wait(10);
    return newActions().includes('startUp/getAppData');
  };
  expect(await requestsAppData(true)).toBe(false);
  isOnline.mockResolvedValue(true);
  expect(await requestsAppData(false)).toBe(true);
  expect(await requestsAppData(false)).toBe(false);
});

test('the balance is loaded when the member returns to the app', async () => {
  fakeServer(({ url }) =>
    url.startsWith('/point-accounts/') ? { status: 200, data: { balance: 400 } } : { status: 404 },
  );
  const { dispatch, state } = startTestApp({
    startUp: { loadedToken: true, hasAskedForAppData: true },
    users: { isLogin: true, accessToken: 'a', userInfo: { uid: 'm1' } },
  });
  dispatch(createAction('TramexHome/getHomeData')());
  await wait(10);
  expect(state().users.availablePoints).toBe(400);
});
