import {
  checkLanguages,
  getCMSLanguage,
  i18n,
  serverText,
  t,
  type Language,
  type TextOptions,
} from '@/localisation/i18n';

test.each<[Language, string, TextOptions | undefined, string]>([
  ['en', 'home.whatToDoNextSettings.my_coupon', undefined, 'My Coupon'],
  ['en', 'progressive.$20000+', undefined, '$20,000+'],
  // An empty text is valid. A missing one falls back to English.
  ['zh-hk', 'through_friends', undefined, ''],
  ['zh-cn', 'mission.go', undefined, 'Go'],
  ['en', 'location_confirmation_title', { location_name: 'Tower %{1}' }, 'Are you currently at\nTower %{1}?'],
  ['en', 'community_join_name', { community_name: "$& $' {{x}}" }, "Joining $& $' {{x}}"],
  ['en', 'rideCampaign.extraRewardsFirst', { distance: 50 }, 'Earn'],
  ['en', 'barcode_total_recyclables', { total: 0 }, 'Total number of recyclables: 0'],
  ['en', 'barcode_total_recyclables', undefined, 'Total number of recyclables: '],
  // Keys from the server for which no text exists.
  ['zh-hk', 'mission.NEW_KIND', undefined, 'NEW_KIND'],
  ['en', 'mission.constructor', undefined, 'constructor'],
  ['en', 'mission', undefined, 'mission'],
])('the text in %s for %s with the options %j is %j', (language, key, options, text) => {
  i18n.locale = language;
  expect(serverText(key, options)).toBe(text);
});

test.each<[Language, number, string]>([
  ['zh-hk', 3, '第三關'],
  ['zh-hk', 10, '第十關'],
  ['zh-hk', 12, '第12關'],
  ['en', 3, 'Milestone 3'],
])('in %s, milestone %i reads %s', (language, position, text) => {
  i18n.locale = language;
  const options = { number: position, zhNumber: position };
  expect(i18n.withZhNumberFormat('brisel.relay_challenge_milestone', options)).toBe(text);
  expect(options.zhNumber).toBe(position);
});

test('the language codes of the app and the server are converted into each other', () => {
  expect(['zh-hk', 'en', 'zh-cn'].map(getCMSLanguage)).toEqual(['zh-Hant', 'en', 'en']);
  const languages = {
    en: 'en',
    'en-GB': 'en',
    'zh-Hans': 'zh-cn',
    zh_CN: 'zh-cn',
    'zh-CN': 'zh-hk',
    'zh-Hant': 'zh-hk',
  };
  expect(Object.keys(languages).map(checkLanguages)).toEqual(Object.values(languages));
  expect(checkLanguages(undefined)).toBe('zh-hk');
});

test('an unknown text key is a type error', () => {
  // @ts-expect-error
  t('mission.gone');
});
