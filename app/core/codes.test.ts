import { refreshQRCode } from '@/core/codes';

const read = (codeString: string) => JSON.parse(Buffer.from(JSON.parse(codeString).code, 'base64').toString('utf8'));

test('a QR code contains its payload and the time, and is renewed every five minutes until it is stopped', () => {
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  const onRefresh = jest.fn();
  const { codeString, id } = refreshQRCode({ uid: 'u1', nickname: '小葉🌱', lastName: null }, onRefresh);
  expect(read(codeString)).toEqual({ uid: 'u1', nickname: '小葉🌱', lastName: null, date: 1_700_000_000_000 });

  jest.advanceTimersByTime(299_999);
  expect(onRefresh).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(read(onRefresh.mock.calls[0][0].codeString)).toMatchObject({ uid: 'u1', date: 1_700_000_300_000 });

  clearInterval(id);
  jest.advanceTimersByTime(900_000);
  expect(onRefresh).toHaveBeenCalledTimes(1);
});
