import { startTestApp } from '../../tools/testApp';
import { isFromTry } from '@/core/changeLookups';
import { changeOnce } from '@/core/changeOnce';
import { persistState, readPersistedState } from '@/core/persistence';
import type { ApiResponse } from '@/core/requests';
import { serverNow } from '@/core/serverClock';
import { delay } from '@/core/time';
import { addAuthorization, removeAuthorization } from '@/core/tokens';

const response = (status: number, data: unknown = 'data'): ApiResponse => ({
  status,
  data,
  headers: {},
  config: { url: '' },
});
const expired = response(403, { detail: 'Invalid or expired authorization.' });

beforeEach(() => void jest.useFakeTimers({ now: Date.parse('2026-06-10T10:00:00+08:00') }));
afterEach(() => void jest.useRealTimers());
/** Also lets the pause between two changes pass. */
const settled = async <T>(outcome: Promise<T>): Promise<T> => {
  await jest.advanceTimersByTimeAsync(5000);
  return outcome;
};

type Try = { sent?: ApiResponse; lookups: (string[] | undefined)[]; is: string };
const record = ['record'];

test.each<[string, Try[], expectedRequests: number]>([
  ['with a successful response needs no lookup', [{ sent: response(201), lookups: [], is: 'done' }], 1],
  ['that the server refuses is refused', [{ sent: response(400), lookups: [[]], is: 'refused' }], 1],
  ['stays refused if the lookup fails', [{ sent: response(400), lookups: [undefined], is: 'refused' }], 1],
  ['that is refused as a duplicate of itself is done', [{ sent: response(400), lookups: [record], is: 'done' }], 1],
  ['without a response is done if the lookup finds it', [{ lookups: [record], is: 'done' }], 1],
  ['with a 504 is done if the lookup finds it', [{ sent: response(504), lookups: [record], is: 'done' }], 1],
  [
    'with an expired token is done if the lookup finds its retry',
    [{ sent: expired, lookups: [record], is: 'done' }],
    1,
  ],
  [
    'that a slow server makes late is found at the next try',
    [
      { lookups: [[]], is: 'failed' },
      { lookups: [record], is: 'done' },
    ],
    1,
  ],
  [
    'is not sent again until a lookup shows whether the first try has succeeded',
    [
      { lookups: [undefined], is: 'unclear' },
      { lookups: [undefined], is: 'unclear' },
      { lookups: [[]], sent: response(200), is: 'done' },
      { sent: response(200), lookups: [], is: 'done' },
    ],
    3,
  ],
])('a change %s', async (name, tries, expectedRequests) => {
  const send = jest.fn<Promise<ApiResponse>, []>();
  let { state } = startTestApp();
  for (const { sent, lookups, is } of tries) {
    send.mockResolvedValue(sent);
    const lookUp = jest.fn(async () => lookups.shift());
    const outcome = await settled(changeOnce({ id: name, send, lookUp }));
    expect([outcome.is, lookups]).toEqual([is, []]);
    // Restart the app with its stored state, because a phone may close it between two tries.
    ({ state } = startTestApp(state()));
  }
  expect(send).toHaveBeenCalledTimes(expectedRequests);
});

test('the phone has stored the try when the request is sent, because the app may end at any moment', async () => {
  persistState(startTestApp().app.getStore());
  const send = jest.fn(async () => {
    expect(JSON.stringify(readPersistedState())).toContain('"isPending":true');
    return response(200);
  });
  await settled(changeOnce({ id: 'stored', send, lookUp: async () => [] }));
  expect(send).toHaveBeenCalled();
});

test.each([
  ['waits', false],
  ['signs out and tries again', true],
])('a server that needs 25 seconds makes a change only once if the member %s', async (_, triesAgain) => {
  startTestApp();
  addAuthorization('token');
  const records: string[] = [];
  const send = jest.fn(() => {
    setTimeout(() => records.push('record'), 25_000);
    return delay(20_000).then(() => undefined);
  });
  const redeem = () => changeOnce({ id: 'redemption', send, lookUp: async () => [...records] });
  let outcome = redeem();
  await jest.advanceTimersByTimeAsync(10_000);
  if (triesAgain) {
    removeAuthorization();
    addAuthorization('new token');
    outcome = redeem();
  }
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await outcome).toMatchObject({ is: 'done' });
  expect(send).toHaveBeenCalledTimes(1);
  removeAuthorization();
});

test.each([
  ['2026-06-10T09:59:58+08:00', false],
  ['2026-06-10T09:59:59.500+08:00', false],
  ['2026-06-10T10:00:00+08:00', true],
  ['2026-06-10T10:00:01+08:00', true],
  ['2026-06-10T10:05:00+08:00', false],
  [null, false],
])('a coupon dated %s can come from a try at ten o’clock: %s', (date, expected) => {
  expect(isFromTry({ began: Date.parse('2026-06-10T10:00:00+08:00'), kind: '' }, date)).toBe(expected);
});

/**
 * 'answered': the response arrives. 'unanswered': the server processes the request, but neither its response nor the
 * lookup arrives. 'lost': the server never gets the request.
 */
type RequestFate = 'answered' | 'unanswered' | 'lost';
test.each<[RequestFate, RequestFate, outcomes: string[]]>([
  ['lost', 'answered', ['failed', 'done']],
  ['unanswered', 'answered', ['unclear', 'done']],
  ['answered', 'lost', ['done', 'failed']],
])(
  'two codes in a row each count once, if the first request is %s and the second %s',
  async (first, second, outcomes) => {
    startTestApp();
    const dates: string[] = [];
    let isOffline = false;
    const claim = (fate: RequestFate, index: number) =>
      changeOnce({
        id: `code ${index}`,
        kind: 'campaign 1',
        send: async () => {
          isOffline = fate === 'unanswered';
          // The server's dates have no fractions of a second.
          if (fate !== 'lost') dates.push(new Date(serverNow()).toISOString().replace(/\.\d+/, ''));
          return fate === 'answered' ? response(200) : undefined;
        },
        lookUp: async (tried) => (isOffline ? undefined : dates.filter((date) => isFromTry(tried, date))),
      });
    expect(await settled(Promise.all([first, second].map(claim)))).toMatchObject(outcomes.map((is) => ({ is })));
    expect(await settled(claim('answered', outcomes.indexOf('done') ? 0 : 1))).toMatchObject({ is: 'done' });
    expect(dates).toHaveLength(2);
  },
);

test('a check-in is sent again the next morning, even if there is a record of the evening before', async () => {
  startTestApp();
  const send = jest.fn(async () => response(200)).mockResolvedValueOnce(undefined as never);
  const checkIn = (records?: string[]) => settled(changeOnce({ id: 'check-in', send, lookUp: async () => records }));
  await checkIn();
  jest.setSystemTime(Date.now() + 11 * 3_600_000);
  await checkIn(['of yesterday']);
  expect(send).toHaveBeenCalledTimes(2);
});

test('similar codes count as different changes', async () => {
  startTestApp();
  const send = jest.fn(async () => undefined);
  // The lookup fails, so the first code is not sent a second time. The other code is sent.
  for (const id of ['GRN-00O', 'GRN-00O', 'GRN-010'])
    await settled(changeOnce({ id, send, lookUp: async () => undefined }));
  expect(send).toHaveBeenCalledTimes(2);
});

test('two simultaneous calls send one request, and a later call sends another', async () => {
  startTestApp();
  const send = jest.fn(async () => response(200));
  const redeem = () => changeOnce({ id: 'redemption', send, lookUp: async () => [] });
  expect(await settled(Promise.all([redeem(), redeem()]))).toMatchObject([{ is: 'done' }, { is: 'done' }]);
  expect(send).toHaveBeenCalledTimes(1);
  await settled(redeem());
  expect(send).toHaveBeenCalledTimes(2);
});
