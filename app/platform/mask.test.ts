import { masked } from '@/platform/mask';

test.each([
  [
    { Authorization: 'Bearer x', access_token: 'x', code: 7, newPassword: 'x', id: 7, code_list: [1] },
    { Authorization: '•••', access_token: '•••', code: '•••', newPassword: '•••', id: 7, code_list: [1] },
  ],
  [
    { user: { email_address: 'a@b.hk', mobile_phone_number: '61234567' }, emailAddress: { value: 'a@b.hk' } },
    { user: { email_address: '•••', mobile_phone_number: '•••' }, emailAddress: '•••' },
  ],
  ['GET /home/?code=abc&state=1 with Bearer abc.def', 'GET /home/?code=•••&state=1 with Bearer •••'],
  ['{"refresh_token":"abc","id":7}', '{"refresh_token":"•••","id":7}'],
  ['No member ada.wong@mail.example.hk in hk.leafora.app@1.0.0', 'No member ••• in hk.leafora.app@1.0.0'],
])('the error reporter receives %j as %j', (value, reported) => expect(masked<unknown>(value)).toEqual(reported));
