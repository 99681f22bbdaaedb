import { texts as english } from '@/localisation/texts/en';
import { texts as simplified } from '@/localisation/texts/zh-cn';
import { texts as traditional } from '@/localisation/texts/zh-hk';

type Texts = { [key: string]: string | Texts };

/** The names of each text's placeholders, under the text's whole key. */
const placeholders = (texts: Texts, path = ''): Record<string, string[]> =>
  Object.assign(
    {},
    ...Object.entries(texts).map(([key, text]) =>
      typeof text === 'string'
        ? { [path + key]: [...text.matchAll(/[%{]\{(\w+)\}/g)].map(([, name]) => name).sort() }
        : placeholders(text, `${path}${key}.`),
    ),
  );

test('Traditional Chinese has every text, and its placeholders', () => {
  expect(placeholders(traditional)).toEqual({
    ...placeholders(english),
    // Chinese names the distance before what it earns.
    'rideCampaign.extraRewardsFirst': ['distance'],
    'rideCampaign.extraRewardsSecond': [],
    // A Chinese numeral.
    'brisel.relay_challenge_milestone': ['zhNumber'],
  });
});

test('Simplified Chinese has some of the texts, and their placeholders', () => {
  expect(placeholders(english)).toMatchObject(placeholders(simplified));
});

test.each(Object.entries({ english, simplified, traditional }))(
  '%s: a campaign card finds the number that it replaces by its points',
  (_, { home_redeem_with_points }) => expect(home_redeem_with_points.split('4000')).toHaveLength(2),
);
