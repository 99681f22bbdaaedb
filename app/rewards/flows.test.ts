import { fakeServer } from '../../tools/fakeServer';
import { startTestApp, wait } from '../../tools/testApp';
import { createAction } from '@/core/store';
import { shownAlerts } from '@/platform/alert.web';
import * as links from '@/platform/links';
import { handleCouponPress } from '@/rewards/flows';
import type { CouponDetailData } from '@/rewards/records';

test('a railway coupon can be used only if the railway’s app is installed, but more than once', async () => {
  const canOpen = jest.spyOn(links, 'canOpenUrl').mockResolvedValue(false);
  const open = jest.spyOn(links, 'openUrl').mockResolvedValue();
  const template = { id: 31, formats: 'COUPON_TRAMEX_CODE' };
  const sent = fakeServer(() => ({ status: 200, data: { id: 5, code: 'A&B', template } }));
  const uses = () => sent.filter(({ method }) => method === 'POST').length;
  const { dispatch, state } = startTestApp({ users: { isLogin: true, userInfo: { uid: 'm1' } } } as never);
  dispatch(createAction('myCoupon/prepareDetailData')({ couponID: 5 }));
  await wait();
  const confirmUse = async () => {
    handleCouponPress(5, (state().myCoupon.detailDataMap[5] as CouponDetailData).base);
    shownAlerts.at(-1)!.buttons[1].onPress!();
    await wait();
  };
  await confirmUse();
  expect([shownAlerts.at(-1)!.title, uses()]).toEqual(['Tramex Mobile App not installed?', 0]);

  canOpen.mockResolvedValue(true);
  await confirmUse();
  await confirmUse();
  const address = 'tramexmobile://promotioncode/?code=A%26B';
  expect([open.mock.calls, uses()]).toEqual([[[address], [address]], 2]);
});
