import { fakeServer } from '../../../tools/fakeServer';
import { aToken, startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';
import { shownAlerts } from '@/platform/alert.web';

// This test needs a file of its own: each app that a test starts goes on listening to the stored tokens, and an earlier
// one would react first and sign out in place of this one.
test('a refused token refresh signs the member out once and shows one alert', async () => {
  fakeServer(({ url }) =>
    url.includes('/oauth2/token')
      ? { status: 200, data: { access_token: aToken('m-1'), refresh_token: 'r-1' } }
      : { status: 404 },
  );
  const { state, dispatch, newActions } = startTestApp({ users: { appInstallationID: 55 } });
  dispatch(createAction('users/login')({ code: 'c' }));
  await wait(10);
  newActions();
  fakeServer(({ url }) =>
    url.includes('/oauth2/') ? { status: 400 } : { status: 403, data: { detail: 'Invalid or expired authorization.' } },
  );
  dispatch(createAction('users/fetchPointAccount')());
  dispatch(createAction('users/fetchCarbonAccount')());
  await wait(40);
  expect(state().users.isLogin).toBe(false);
  expect(newActions().filter((type) => type === 'users/logout')).toHaveLength(1);
  expect(shownAlerts).toHaveLength(1);
});
