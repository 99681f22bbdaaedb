import { fakeServer } from '../../tools/fakeServer';
import { APIHelper } from '@/core/requests';

jest.mock('@/core/configuration', () => ({
  ...jest.requireActual('@/core/configuration'),
  CMS_DOMAIN: 'https://api.example/v1',
}));

test('addresses of our own server become https, and other links stay', async () => {
  const link = 'http://partner.example/';
  fakeServer(() => ({ status: 200, data: { icon_url: 'http://api.example/a.png', link } }));
  expect((await APIHelper.get({ link: '/x' }))?.data).toEqual({ icon_url: 'https://api.example/a.png', link });
});
