import { lazy, type ComponentType } from 'react';

const pages: Record<string, () => Promise<ComponentType>> = {
  '': async () => (await import('@/kit/pages/KitPage')).KitPage,
  load: async () => (await import('@/kit/pages/KitLoad')).KitLoad,
};

/** The phone's frame opens the page of the kit in place of the app, by `?kit`; it loads only then. */
const asked = typeof window === 'undefined' ? null : new URLSearchParams(window.location?.search).get('kit');
const load = pages[asked ?? 'none'];

export const KitPage: ComponentType | undefined = load && lazy(async () => ({ default: await load() }));
