import type { NavigationState } from '@react-navigation/native';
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

const screensKey = 'screens';

const isReload = () => performance.getEntriesByType?.('navigation').some((entry) => entry.toJSON().type === 'reload');

/** A saved change that the running app cannot take in loads it anew: whoever works on it stays on the open screen. */
export const openScreens: NavigationState | undefined =
  __DEV__ && isReload() ? JSON.parse(sessionStorage.getItem(screensKey) ?? 'null') : undefined;

const keepScreens = () => {
  const state = navigationRef.isReady() && navigationRef.getRootState();
  if (!state) return;
  const needsFunction = ({ params }: { params?: object }) =>
    Object.values(params ?? {}).some((value) => value instanceof Function);
  // Whoever gave a screen a function is gone with the reload.
  const lost = state.routes.findIndex(needsFunction);
  // The tabs' parameters name the tab that they began with.
  const routes = state.routes
    .slice(0, lost < 0 ? undefined : lost)
    .map((route) => (route.state ? { ...route, params: undefined } : route));
  sessionStorage.setItem(screensKey, JSON.stringify({ ...state, routes, index: routes.length - 1 }));
};
if (typeof window !== 'undefined') window.addEventListener?.('pagehide', keepScreens);

export const hasSplash = !openScreens && phoneSetting('hasSplash', true);

navigationRef.addListener('ready', () => report('routes', navigationRef.getRootState()!.routeNames));

registerControl('route', ({ name, params }) => {
  // The same screen again is drawn anew, as a popup is for its next content.
  const open = navigationRef.getCurrentRoute()?.name === name ? navReplace : navigate;
  open(name as RouteName, params as never);
});
