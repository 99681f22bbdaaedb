import { lazy, type ComponentType } from 'react';

/** The phone's frame opens the page of the kit in place of the app; it loads only then. */
const isAsked = typeof window !== 'undefined' && /[?&]kit\b/.test(window.location?.search ?? '');

export const KitPage: ComponentType | undefined = isAsked
  ? lazy(async () => ({ default: (await import('@/components/base/KitPage')).KitPage }))
  : undefined;
