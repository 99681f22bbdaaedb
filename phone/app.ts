import type { ControlMessage, Controls, settingsKey as key } from '../app/platform/bridge.ts';

// The app in its frame: what the phone is set to, and the messages that the app gets.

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

/** Opens the app anew, as after its icon was touched, or through a link. */
export const openApp = (launchLink: string | null = null): void => {
  localStorage.setItem(settingsKey, JSON.stringify({ ...settings, launchLink }));
  const [width, height] = settings.size!.split('x');
  Object.assign(frame, { width, height, src: '/app/' });
};

/** The page of all that the app's screens are made of. */
export const openKit = (): void => {
  frame.src = '/app/?kit';
};

export const tell = <K extends keyof Controls>(name: K, value: Controls[K]): void => {
  const message: ControlMessage<K> = { toPhone: name, value };
  frame.contentWindow!.postMessage(message, location.origin);
};

/** Changes a setting of the phone under the running app. */
export const change = <K extends keyof Controls>(name: K, value: Controls[K]): void => {
  keep({ [name]: value });
  tell(name, value);
};

/** Changes what a phone tells its apps only when they start. */
export const changeAndOpen = (changed: Settings): void => {
  keep(changed);
  openApp();
};

/** The app as if it had just been installed. */
export const eraseApp = (): void => {
  localStorage.clear();
  openApp();
};

const keep = (changed: Settings) => {
  Object.assign(settings, changed);
  localStorage.setItem(settingsKey, JSON.stringify(settings));
};
