import { startTestApp, wait } from '../../tools/testApp';
import { changeOnce } from '@/core/lostAnswers';
import type { ApiResponse } from '@/core/requests';
import { serverNow } from '@/core/serverClock';
import { isOfTry } from '@/core/traces';

const answer = (status: number, data: unknown = 'answer'): ApiResponse => ({
  ...{ status, data, headers: {}, config: { url: '' } },
});
const expired = answer(403, { detail: 'Invalid or expired authorization.' });

type Try = { sent?: ApiResponse; looks: (string[] | undefined)[]; is: string };
const found = ['found'];

test.each<[string, Try[], sendings: number]>([
  ['is not looked for when it is done', [{ sent: answer(201), looks: [], is: 'done' }], 1],
  ['is refused', [{ sent: answer(400), looks: [[]], is: 'refused' }], 1],
  ['is refused, and nothing more is known', [{ sent: answer(400), looks: [undefined], is: 'refused' }], 1],
  ['is refused as done, for the phone has sent it twice', [{ sent: answer(400), looks: [found], is: 'done' }], 1],
  ['was done, and only its answer lost', [{ looks: [found], is: 'done' }], 1],
  ['was done behind a gateway that gave up', [{ sent: answer(504), looks: [found], is: 'done' }], 1],
  ['was sent again with new tokens, and lost then', [{ sent: expired, looks: [found], is: 'done' }], 1],
  [
    'is done late by a slow server',
    [
      { looks: [[]], is: 'failed' },
      { looks: [found], is: 'done' },
    ],
    1,
  ],
  [
    'is not sent again before the server has told what became of it',
    [
      { looks: [undefined], is: 'unclear' },
      { looks: [undefined], is: 'unclear' },
      { looks: [[]], sent: answer(200), is: 'done' },
      { sent: answer(200), looks: [], is: 'done' },
    ],
    3,
  ],
])('a change %s', async (what, tries, sendings) => {
  const send = jest.fn<Promise<ApiResponse>, []>();
  let { state } = startTestApp();
  for (const { sent, looks, is } of tries) {
    send.mockResolvedValue(sent);
    const look = jest.fn(async () => looks.shift());
    const outcome = await changeOnce({ what, send, look });
    expect([outcome.is, looks]).toEqual([is, []]);
    // A phone may end the app between two tries.
    ({ state } = startTestApp(state()));
  }
  expect(send).toHaveBeenCalledTimes(sendings);
});

test.each([
  ['2026-06-10T09:59:58+08:00', false],
  ['2026-06-10T09:59:59.500+08:00', false],
  ['2026-06-10T10:00:00+08:00', true],
  ['2026-06-10T10:00:01+08:00', true],
  ['2026-06-10T10:05:00+08:00', false],
  [null, false],
])('a coupon of %s may be that of a try at ten: %s', (date, isSo) => {
  expect(isOfTry({ began: Date.parse('2026-06-10T10:00:00+08:00'), kind: '' }, date)).toBe(isSo);
});

test.each([
  ['afterwards', 0],
  ['while that was under way', 20],
])(
  'what a second code has brought %s is not taken for the first one’s, which never arrived',
  async (_, lostAfterMs) => {
    startTestApp();
    const records: string[] = [];
    const claim = (code: string, arrives: boolean) =>
      changeOnce({
        what: code,
        kind: 'campaign 1',
        send: async () => {
          if (arrives) records.push(new Date(serverNow()).toISOString());
          else await wait(lostAfterMs);
          return arrives ? answer(200) : undefined;
        },
        look: async (tried) => records.filter((date) => isOfTry(tried, date)),
      });
    const first = claim('first', false);
    if (!lostAfterMs) await first;
    expect((await claim('second', true)).is).toBe('done');
    expect((await first).is).toBe('failed');
    await claim('first', true);
    expect(records).toHaveLength(2);
  },
);

test('what was tried yesterday is made anew', async () => {
  startTestApp();
  const send = jest.fn(async () => answer(200)).mockResolvedValueOnce(undefined as never);
  const checkIn = (looks?: string[]) => changeOnce({ what: 'check-in', send, look: async () => looks });
  await checkIn();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 23 * 3_600_000);
  await checkIn(['of yesterday']);
  clock.mockRestore();
  expect(send).toHaveBeenCalledTimes(2);
});

test('two codes of one series are told apart', async () => {
  startTestApp();
  const send = jest.fn(async () => undefined);
  // Nobody knows what has become of the first one: it is not sent again, and the second one is no try of it.
  for (const what of ['GRN-00O', 'GRN-00O', 'GRN-010']) await changeOnce({ what, send, look: async () => undefined });
  expect(send).toHaveBeenCalledTimes(2);
});

test('a change that is asked for twice at once is sent once, and can be made again', async () => {
  startTestApp();
  const send = jest.fn(async () => answer(200));
  const ask = () => changeOnce({ what: 'redemption', send, look: async () => [] });
  expect(await Promise.all([ask(), ask()])).toMatchObject([{ is: 'done' }, { is: 'done' }]);
  expect(send).toHaveBeenCalledTimes(1);
  await ask();
  expect(send).toHaveBeenCalledTimes(2);
});
