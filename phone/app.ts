import type { ControlMessage, Controls, settingsKey as key } from '../app/platform/bridge.ts';

// The app inside the phone simulator: the settings of the phone, and the messages to the app.

const settingsKey: typeof key = 'phone';
const frame = document.querySelector<HTMLIFrameElement>('#app')!;

export type Settings = Partial<Controls> & { size?: string };

const defaults: Settings = {
  size: '375x667',
  locale: 'en-HK',
  isIos: false,
  hasEdges: true,
  hasSplash: true,
  online: true,
  permissions: { location: 'granted', camera: 'granted', health: 'granted', push: 'granted' },
  position: { latitude: 22.2819, longitude: 114.1581 },
};

export const settings: Settings = { ...defaults, ...JSON.parse(localStorage.getItem(settingsKey) ?? '{}') };

/** Restarts the app, as a tap on its icon or on a link does. */
export const openApp = (initialUrl: string | null = null): void => {
  localStorage.setItem(settingsKey, JSON.stringify({ ...settings, initialUrl }));
  const [width, height] = settings.size!.split('x');
  Object.assign(frame, { width, height, src: '/app/' });
};

/** Opens the page that shows all components of the kit. */
export const openKit = (): void => {
  frame.src = '/app/?kit';
};

export const controlPhone = <K extends keyof Controls>(name: K, value: Controls[K]): void => {
  const message: ControlMessage<K> = { toPhone: name, value };
  frame.contentWindow!.postMessage(message, location.origin);
};

/** Changes a setting while the app is running. */
export const change = <K extends keyof Controls>(name: K, value: Controls[K]): void => {
  keep({ [name]: value });
  controlPhone(name, value);
};

/** Changes a setting that the app reads only when it starts, and restarts it. */
export const changeAndOpen = (changed: Settings): void => {
  keep(changed);
  openApp();
};

/** Clears the storage and restarts the app, as if it had just been installed. */
export const eraseApp = (): void => {
  localStorage.clear();
  openApp();
};

const keep = (changed: Settings) => {
  Object.assign(settings, changed);
  localStorage.setItem(settingsKey, JSON.stringify(settings));
};
