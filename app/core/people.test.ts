import { getDisplayName } from '@/core/people';

test.each([
  [{ nickname: 'Leaf', firstName: 'Mary', lastName: 'Chan' }, 'Leaf'],
  [{ nickname: '', firstName: 'Mary', lastName: 'Chan' }, 'Mary'],
  [{ nickname: null, firstName: '大文', lastName: '陳' }, '陳 大文'],
  [{ lastName: 'Chan' }, 'Chan'],
  [{}, ''],
])('a member with the names %j is shown as %p', (names, displayName) => {
  expect(getDisplayName(names)).toBe(displayName);
});
