// The one way between the app and the browser's phone: the frame's buttons and the browser tests send the same
// typed messages. Only the browser twins use this file; a phone build holds none of it.

/** What the frame may tell the app. Each twin adds its own control. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Controls {}

/** What the app tells the frame. */
export interface Reports {
  action: { type: string; payload: unknown };
  request: { method: string; url: string; status: number | null; ms: number; sent?: string; answer?: string };
  analytics: { name: string; fields: unknown };
  error: { message: string; stack?: string };
}

export type ControlMessage<K extends keyof Controls = keyof Controls> = { toPhone: K; value: Controls[K] };
export type ReportMessage<K extends keyof Reports = keyof Reports> = { fromPhone: K; value: Reports[K] };

/** The frame keeps its switches here, so that they hold from the first line of the app on. */
export const settingsKey = 'phone';

const handlers = new Map<string, (value: any) => void>();

const readSettings = (): Partial<Controls> => {
  try {
    return JSON.parse(globalThis.localStorage?.getItem(settingsKey) ?? '{}');
  } catch {
    return {};
  }
};

/** A switch of the frame as it stood when the app was opened. */
export const phoneSetting = <K extends keyof Controls>(name: K, fallback: Controls[K]): Controls[K] =>
  (readSettings() as Controls)[name] ?? fallback;

export function registerControl<K extends keyof Controls>(name: K, handle: (value: Controls[K]) => void): void {
  handlers.set(name, handle);
}

/** Tests use a control without a window. */
export function control<K extends keyof Controls>(name: K, value: Controls[K]): void {
  handlers.get(name)?.(value);
}

export function report<K extends keyof Reports>(name: K, value: Reports[K]): void {
  if (typeof window === 'undefined' || !window.parent?.postMessage || !window.location) return;
  const message: ReportMessage<K> = { fromPhone: name, value };
  // Functions (callbacks in payloads) cannot cross a window border.
  window.parent.postMessage(JSON.parse(JSON.stringify(message)), window.location.origin);
}

if (typeof window !== 'undefined' && window.location) {
  window.addEventListener?.('message', (event: MessageEvent) => {
    if (event.origin !== window.location.origin || !event.data?.toPhone) return;
    const message = event.data as ControlMessage;
    control(message.toPhone, message.value);
  });
}
