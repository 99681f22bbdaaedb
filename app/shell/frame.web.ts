import { lazy, type ComponentType } from 'react';
import { navigate, navigationRef, navReplace, type RouteName } from '@/core/navigation';
import { phoneSetting, registerControl, report } from '@/platform/bridge';

// What the phone's frame and the browser tests do with the app that no phone does.

declare module '@/platform/bridge' {
  interface Controls {
    /** Off: the first screen shows at once. */
    hasSplash: boolean;
    /** Opens any screen, without the way that leads there. */
    route: { name: string; params?: object };
  }
  interface Reports {
    /** The names of all routes, once the app listens. */
    routes: string[];
  }
}

const pages: Record<string, () => Promise<ComponentType>> = {
  '': async () => (await import('@/kit/pages/KitPage')).KitPage,
  load: async () => (await import('@/kit/pages/KitLoad')).KitLoad,
};

/** The phone's frame opens the page of the kit in place of the app, by `?kit`; it loads only then. */
const asked = typeof window === 'undefined' ? null : new URLSearchParams(window.location?.search).get('kit');
const load = pages[asked ?? 'none'];

export const KitPage: ComponentType | undefined = load && lazy(async () => ({ default: await load() }));

export const hasSplash = phoneSetting('hasSplash', true);

navigationRef.addListener('ready', () => report('routes', navigationRef.getRootState()!.routeNames));

registerControl('route', ({ name, params }) => {
  // The same screen again is drawn anew, as a popup is for its next content.
  const open = navigationRef.getCurrentRoute()?.name === name ? navReplace : navigate;
  open(name as RouteName, params as never);
});
