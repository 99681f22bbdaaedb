import type { NavigationState } from '@react-navigation/native';
import { lazy, type ComponentType } from 'react';
import { navigate, navigationRef, navReplace, type RouteName } from '@/core/navigation';
import { phoneSetting, registerControl, report } from '@/platform/bridge';

// The parts of the app shell that only the phone simulator and the browser tests need.

declare module '@/platform/bridge' {
  interface Controls {
    /** False: the app starts without the splash screen. */
    hasSplash: boolean;
    /** Opens any screen directly. */
    route: { name: string; params?: object };
  }
  interface Reports {
    /** The names of all routes. Sent as soon as the app can open them. */
    routes: string[];
  }
}

const pages: Record<string, () => Promise<ComponentType>> = {
  '': async () => (await import('@/kit/pages/KitPage')).KitPage,
  load: async () => (await import('@/kit/pages/KitLoad')).KitLoad,
};

/** With `?kit` in the URL the app shows the page of the kit instead. Its code is loaded only then. */
const kitPageName = typeof window === 'undefined' ? null : new URLSearchParams(window.location?.search).get('kit');
const load = pages[kitPageName ?? 'none'];

export const KitPage: ComponentType | undefined = load && lazy(async () => ({ default: await load() }));

const screensKey = 'screens';

const isReload = () => performance.getEntriesByType?.('navigation').some((entry) => entry.toJSON().type === 'reload');

/**
 * The screens that were open before a reload. In development the app reloads when a saved change cannot be applied by
 * Fast Refresh, and the developer should stay on the same screen.
 */
export const openScreens: NavigationState | undefined =
  __DEV__ && isReload() ? JSON.parse(sessionStorage.getItem(screensKey) ?? 'null') : undefined;

const saveScreens = () => {
  const state = navigationRef.isReady() && navigationRef.getRootState();
  if (!state) return;
  const needsFunction = ({ params }: { params?: object }) =>
    Object.values(params ?? {}).some((value) => value instanceof Function);
  // A function in the params cannot be stored, so this screen and those above it are not restored.
  const firstLost = state.routes.findIndex(needsFunction);
  // The params of the tab navigator name its first tab. Without them, the tab that was open is restored.
  const routes = state.routes
    .slice(0, firstLost < 0 ? undefined : firstLost)
    .map((route) => (route.state ? { ...route, params: undefined } : route));
  sessionStorage.setItem(screensKey, JSON.stringify({ ...state, routes, index: routes.length - 1 }));
};
if (typeof window !== 'undefined') window.addEventListener?.('pagehide', saveScreens);

export const hasSplash = !openScreens && phoneSetting('hasSplash', true);

navigationRef.addListener('ready', () => report('routes', navigationRef.getRootState()!.routeNames));

registerControl('route', ({ name, params }) => {
  // If the screen is already open, it is replaced. It then mounts again with the new params.
  const open = navigationRef.getCurrentRoute()?.name === name ? navReplace : navigate;
  open(name as RouteName, params as never);
});
