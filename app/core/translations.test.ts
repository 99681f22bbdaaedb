import { getTranslationData, translated } from '@/core/translations';
import { i18n } from '@/localisation/i18n';

const aRecord = () => ({
  id: 7,
  name: 'own name',
  tags: ['own'],
  stock: 3,
  translations: [
    { id: 70, language: 'en', name: 'Bottle', tags: [], stock: 9 },
    { id: 71, language: 'zh-Hant', name: '水樽', tags: ['環保'], stock: 9 },
    { id: 72, language: 'en', name: '', tags: ['green'], stock: 9 },
  ],
});

test('the texts and lists of the language replace those of the record itself', () => {
  i18n.locale = 'en';
  const record = aRecord();
  expect(getTranslationData(record)).toBe(record);
  expect(record).toMatchObject({ id: 7, name: 'Bottle', tags: ['green'], stock: 3 });
  expect(record.translations.some((translation) => 'id' in translation)).toBe(false);
  expect(getTranslationData(record, 'zh-hk')).toMatchObject({ id: 7, name: '水樽', tags: ['環保'], stock: 3 });
});

test('a record without translations becomes empty, one with an empty list stays as it is', () => {
  expect(getTranslationData({ name: 'own name', translations: null })).toEqual({});
  expect(getTranslationData(undefined)).toEqual({});
  expect(getTranslationData({ name: 'own name', translations: [] })).toEqual({ name: 'own name', translations: [] });
});

test('`translated` does not change the record itself', () => {
  const record = aRecord();
  expect(translated(record, 'zh-hk')).toMatchObject({ id: 7, name: '水樽' });
  expect(record).toEqual(aRecord());
  expect(translated({ translations: null })).toEqual({});
});
