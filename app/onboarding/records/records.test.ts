import { introductionIn } from '@/onboarding/records/introduction';
import { itemIsExist, itemOnPress } from '@/onboarding/records/options';

test.each([
  [null, 'Recycling', 'Recycling'],
  ['Recycling', 'Green Dining', 'Recycling,Green Dining'],
  ['Recycling,Green Dining', 'Recycling', 'Green Dining'],
  ['Recycling', 'Recycling', ''],
  [',An older option,,Recycling', 'Plant Milk', 'An older option,Recycling,Plant Milk'],
])('with the answer %j, a press on %s gives %j', (answer, option, expected) => {
  expect(itemOnPress(answer, option)).toBe(expected);
  expect(itemIsExist(expected, option)).toBe(!itemIsExist(answer, option));
});

test.each([
  ['en', ['a%20b.png'], ['c.png'], ['a b.png']],
  ['en', [], ['100%.png'], ['100%.png']],
  ['zh-hk', ['a.png'], ['c.png'], ['c.png']],
  ['zh-hk', ['a.png'], undefined, ['a.png']],
  ['zh-hk', undefined, undefined, []],
])(
  'in %s, with English pictures %j and Chinese ones %j, the introduction shows %j',
  (language, english, translated, expected) => {
    const shortcut = {
      id: 1,
      key: 'GETTING_STARTED' as const,
      custom_image_large_device_urls: english,
      translations: [{ custom_image_large_device_urls: translated }],
    };
    expect(introductionIn(language === 'en', shortcut)).toEqual(expected);
  },
);
