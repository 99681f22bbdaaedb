import { texts as english } from '@/localisation/texts/en';
import { texts as simplified } from '@/localisation/texts/zh-cn';
import { texts as traditional } from '@/localisation/texts/zh-hk';

type Texts = { [key: string]: string | Texts };

/** The placeholder names of each text, by its full key. */
const placeholders = (texts: Texts, path = ''): Record<string, string[]> =>
  Object.assign(
    {},
    ...Object.entries(texts).map(([key, text]) =>
      typeof text === 'string'
        ? { [path + key]: [...text.matchAll(/[%{]\{(\w+)\}/g)].map(([, name]) => name).sort() }
        : placeholders(text, `${path}${key}.`),
    ),
  );

test('Traditional Chinese has the same texts and placeholders as English', () => {
  expect(placeholders(traditional)).toEqual({
    ...placeholders(english),
    // In Chinese the distance comes before the reward.
    'rideCampaign.extraRewardsFirst': ['distance'],
    'rideCampaign.extraRewardsSecond': [],
    // Chinese writes the number as a Chinese numeral.
    'brisel.relay_challenge_milestone': ['zhNumber'],
  });
});

test('every text in Simplified Chinese also exists in English, with the same placeholders', () => {
  expect(placeholders(english)).toMatchObject(placeholders(simplified));
});

test.each(Object.entries({ english, simplified, traditional }))(
  'home_redeem_with_points in %s contains 4000 once, because campaign cards replace it with their points',
  (_, { home_redeem_with_points }) => expect(home_redeem_with_points.split('4000')).toHaveLength(2),
);
