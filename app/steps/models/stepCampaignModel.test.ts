import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { createAction } from '@/core/store';

test('only the first and the last of several step counts within five seconds are uploaded', async () => {
  const sent = fakeServer(({ method }) => ({ status: method === 'POST' ? 500 : 200, data: { id: 7 } }));
  const { dispatch, state } = startTestApp({ users: { isLogin: true, userInfo: { id: 7, uid: 'm-1' } } });
  const uploadSteps = (steps: number) =>
    dispatch(createAction('stepCampaignModel/updateSteps')({ steps, startDate: 'a', endDate: String(steps) }));
  [1, 2, 3].forEach(uploadSteps);
  const uploads = () => sent.filter(({ method }) => method === 'POST').map(({ body }) => body.step);
  await wait(4900);
  expect(uploads()).toEqual([1]);
  await wait(200);
  expect(uploads()).toEqual([1, 3]);
  // The profile is fetched even after a failed upload, because the server may have counted the steps.
  expect(sent.at(-1)).toMatchObject({ method: 'GET', url: expect.stringContaining('/customers/m-1?') });

  uploadSteps(4);
  dispatch(createAction('users/logoutUser')());
  await wait(6000);
  expect([uploads(), state().users.userInfo.uid]).toEqual([[1, 3], null]);
});
