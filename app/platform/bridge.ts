// The messages between the app and the phone simulator, which is the page in `phone/` that shows the app in an iframe.
// Browser tests send the same messages. Only web versions (`*.web.ts`) import this file, so phone builds do not contain
// it.

/** The messages from the phone simulator to the app. Each web version adds its own. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Controls {}

/** The messages from the app to the phone simulator. */
export interface Reports {
  action: { type: string; payload: unknown };
  request: { method: string; url: string; status: number | null; ms: number; sent?: string; response?: string };
  analytics: { name: string; fields: unknown };
  error: { message: string; stack?: string };
}

export type ControlMessage<K extends keyof Controls = keyof Controls> = { toPhone: K; value: Controls[K] };
export type ReportMessage<K extends keyof Reports = keyof Reports> = { fromPhone: K; value: Reports[K] };

/**
 * The `localStorage` key of the simulator's settings. The app reads them there, because a message would arrive too late
 * for the first modules.
 */
export const settingsKey = 'phone';

const handlers = new Map<string, (value: any) => void>();

const readSettings = (): Partial<Controls> => {
  try {
    return JSON.parse(globalThis.localStorage?.getItem(settingsKey) ?? '{}');
  } catch {
    return {};
  }
};

/** Reads a setting of the phone simulator. */
export const phoneSetting = <K extends keyof Controls>(name: K, fallback: Controls[K]): Controls[K] =>
  (readSettings() as Controls)[name] ?? fallback;

export function registerControl<K extends keyof Controls>(name: K, handle: (value: Controls[K]) => void): void {
  handlers.set(name, handle);
}

/** Handles a message from the phone simulator. Unit tests call this directly, because they have no window. */
export function control<K extends keyof Controls>(name: K, value: Controls[K]): void {
  handlers.get(name)?.(value);
}

export function report<K extends keyof Reports>(name: K, value: Reports[K]): void {
  if (typeof window === 'undefined' || !window.parent?.postMessage || !window.location) return;
  const message: ReportMessage<K> = { fromPhone: name, value };
  // `postMessage` throws for functions, such as callbacks in a payload. The conversion to JSON removes them.
  window.parent.postMessage(JSON.parse(JSON.stringify(message)), window.location.origin);
}

if (typeof window !== 'undefined' && window.location) {
  window.addEventListener?.('message', (event: MessageEvent) => {
    if (event.origin !== window.location.origin || !event.data?.toPhone) return;
    const message = event.data as ControlMessage;
    control(message.toPhone, message.value);
  });
}
