import { startTestApp } from '../../tools/testApp';
import { changeOnce } from '@/core/lostAnswers';
import type { ApiResponse } from '@/core/requests';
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
])('a coupon of %s may be that of a try at ten: %s, also by a wrong clock', (date, isSo) => {
  const reply = { ...answer(200)!, headers: { date: 'Wed, 10 Jun 2026 02:10:00 GMT' } };
  expect(isOfTry(Date.now() - 10 * 60_000, date, reply)).toBe(isSo);
});
