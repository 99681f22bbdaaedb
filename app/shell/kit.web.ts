import type { ComponentType } from 'react';

/** The phone's frame opens the page of the kit in place of the app. */
const isAsked = typeof window !== 'undefined' && /[?&]kit\b/.test(window.location?.search ?? '');

export const KitPage: ComponentType | undefined = isAsked ? require('@/components/base/KitPage').KitPage : undefined;
