import { safeDecode } from '@/core/address';
import type { RootState } from '@/core/store';

type Shortcut = RootState['whatToDoNext']['whatToDoNext'][number];

/** The pictures of the introduction in one language, or in the other if there are none. */
export const introductionIn = (isEnglish: boolean, shortcut?: Shortcut): string[] => {
  const picturesOf = (item?: { custom_image_large_device_urls?: string[] }) =>
    (item?.custom_image_large_device_urls ?? []).filter(Boolean);
  const english = picturesOf(shortcut);
  const translated = picturesOf(shortcut?.translations?.[0]);
  const [own, other] = isEnglish ? [english, translated] : [translated, english];
  return (own.length ? own : other).map(safeDecode);
};
