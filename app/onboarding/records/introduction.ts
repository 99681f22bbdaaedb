import { decoded } from '@/core/address';
import type { RootState } from '@/core/store';

type Shortcut = RootState['whatToDoNext']['whatToDoNext'][number];

/** The pictures of the introduction in one language, or in the other where there are none. */
export const introductionIn = (isEnglish: boolean, shortcut?: Shortcut): string[] => {
  const english = shortcut?.custom_image_large_device_urls ?? [];
  const translated = shortcut?.translations?.[0]?.custom_image_large_device_urls ?? [];
  const [own, other] = isEnglish ? [english, translated] : [translated, english];
  return (own.length ? own : other).map(decoded);
};
