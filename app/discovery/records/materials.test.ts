import { InstructionConfig } from '@/discovery/records/instructions';
import {
  getInstructionSubCategories,
  getRecycleSubCategories,
  photoTakingRecyclingItems,
  RECYCLING_TIPS_ALL_SUBCATEGORIES,
} from '@/discovery/records/materials';

const idsOf = (options: ({ value: number } | undefined)[]) => options.map((option) => option?.value);

test('pickers list the common materials first, then the others, and no activity', () => {
  const ids = idsOf(getInstructionSubCategories(RECYCLING_TIPS_ALL_SUBCATEGORIES));
  // Five more ids come from the build configuration, which the tests do not set.
  expect(ids).toEqual([4, 5, 6, 7, 8, 9, 10, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 26, 27]);
  expect(ids.filter((id) => !InstructionConfig[id!]?.canBeRecycled.length)).toEqual([]);
});

test('materials that a photo can record keep their positions, even if a store does not take all of them', () => {
  const rows = [
    { id: 6, category: 2 },
    { id: 4, categoryId: 2 },
    { id: 1, category: 1 },
  ];
  expect(idsOf(getRecycleSubCategories(rows))).toEqual([4, undefined, undefined, undefined, undefined, 6]);
  expect(photoTakingRecyclingItems('en')[2]).toEqual({ value: 9, label: 'Aluminium Cans' });
  expect(photoTakingRecyclingItems('zh-cn')[2].label).toBe('鋁罐');
});
