import { readSignInLink, readSignInStep } from '@/account/flows/signIn';

test.each([
  ['http://127.0.0.1:4400/auth/oauth2/auth?x=1', { kind: 'load' }],
  ['https://play.google.com/store/apps/details?id=x', { kind: 'open' }],
  ['https://play.google.com.example/store', { kind: 'load' }],
  ['intent://scan/#Intent;end', { kind: 'open' }],
  ['leafora://home/?code=a%2Fb&state=17', { kind: 'signIn', code: 'a/b' }],
  ['leafora://home/?code=c', { kind: 'signIn', code: 'c' }],
  ['leafora://home/?code=c&state=18', { kind: 'refuse' }],
  ['leafora://faq', { kind: 'open' }],
])('a redirect to %s is read as %j', (address, step) => expect(readSignInStep(address, '17')).toEqual(step));

test.each([
  ['leafora://home/?code=c&state=17', 'c'],
  ['leafora://home/?code=c&state=18', undefined],
  ['leafora://home/?code=c', undefined],
])('the deep link %s gives the code %s', (link, code) => expect(readSignInLink(link, '17')).toBe(code));
