import { CommunityUniversity } from '@/community/records/universities';
import { parseCommunity, parseTotals } from '@/community/records/community';
import { getMessageList, previewOf, separateButtonLink } from '@/community/records/messages';
import { parseNewsFeed, withPicturesInParagraphs } from '@/community/records/news';

jest.mock('@/core/configuration', () => ({
  ...jest.requireActual('@/core/configuration'),
  CITY_UNIVERSITY: 11,
}));

test('a message shows links to certain app pages as a button and not in its text', () => {
  const content = 'Ask [us](leafora://faq) or *scan* [here](leafora://scanner), see [more](https://a.example).';
  expect(separateButtonLink(content)).toEqual({
    buttonLink: { link: 'leafora://scanner', text: 'inbox.open_camera' },
    body: 'Ask  or *scan* , see [more](https://a.example).',
  });
  expect(separateButtonLink('Write leafora://faq').body).toBe('Write leafora://faq');
  expect(previewOf({ messageContent: '# Hi\n\n- **See** [this](a://b)<br>now' })).toBe('Hi\nSee this\nnow');
});

test('the inbox leaves out messages about levels, and links to other messages', () => {
  const titles = ['Level 2 reached', 'a new level', undefined];
  const list = getMessageList(titles.map((title, id) => ({ id, title, url: 'leafora://inboxMessage?id=1' })));
  expect(list.map(({ messageId, messageLink }) => [messageId, messageLink])).toEqual([
    [1, undefined],
    [2, undefined],
  ]);
});

test.each([
  ['a member with a hall of the university', 11, 'Hall 3', [true, 'Hall 3', 'Hall 3']],
  ['a member who has not chosen a hall yet', 11, null, [true, undefined, '---']],
  ['a member who has chosen "Not applicable"', 11, 'Not applicable', [true, 'Not applicable', '---']],
  ['a community without halls', 99, 'Hall 3', [false, undefined, '---']],
])('the hall is read correctly for %s', (_, id, community_hall, expected) => {
  const { showHall, communityHall, displayCommunityHall } = parseCommunity({ id, community_hall });
  expect([showHall, communityHall, displayCommunityHall]).toEqual(expected);
});

test('the totals of a community are numbers, even if the server sends them as texts', () => {
  const green_meals = { total_vegetarian_meals: '3.00', total_plant_milk: '1.00' };
  expect(parseTotals({ green_meals })).toMatchObject({ totalGreenMeals: 4, totalRecyclables: null });
});

test('each university lists its halls, with "Not applicable" at the end', () => {
  expect(CommunityUniversity.map(({ hall }) => hall.length)).toEqual([14, 4, 12, 40, 21, 16, 4, 6]);
  expect(CommunityUniversity.every(({ hall }) => hall.at(-1)!.zh === '不適用')).toBe(true);
});

test('a news item uses its translation, and each picture gets a paragraph of its own', () => {
  const translations = [{ language: 'en', name: 'Green week', tag: 'a,b' }];
  expect(parseNewsFeed({ id: 1, translations })).toMatchObject({ name: 'Green week', tag: ['a', 'b'] });
  expect(parseNewsFeed({ id: 1, name: 'Own words' })).toMatchObject({ id: 1, name: '', tag: [] });
  expect(parseNewsFeed({ id: 1, tag: '', translations: [] }).tag).toEqual([]);
  expect(withPicturesInParagraphs('A ![cup](x.png) here')).toBe('A \n\n![cup](x.png)\n\n here');
});
