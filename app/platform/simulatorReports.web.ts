import type { Middleware } from 'redux';
import { report } from '@/platform/bridge';
import { fullUrl, type HttpRequest, type HttpResponse } from '@/platform/http';
import { masked } from '@/platform/mask';
import { isOnlineNow } from '@/platform/network.web';

const short = (_name: string, value: unknown) =>
  typeof value === 'string' && value.length > 300 ? `${value.slice(0, 300)}…` : value;

/** Reports every action to the phone simulator, which lists them. */
export const reportActions: Middleware[] = [
  () => (next) => (action: any) => {
    report('action', { type: action.type, payload: JSON.parse(JSON.stringify(masked(action.payload) ?? null, short)) });
    return next(action);
  },
];

/** The start of the body, without secrets, for the simulator's list. */
const readable = (body: unknown) => (typeof body === 'string' ? masked(body.slice(0, 3000)) : undefined);

// Requests wait for the first render. A phone sends them in parallel, but in a browser they would delay it.
const firstRender = new Promise<unknown>((resolve) =>
  'requestIdleCallback' in globalThis ? requestIdleCallback(resolve, { timeout: 1000 }) : resolve(undefined),
);

/** Sends the request and reports it to the phone simulator. While the simulator is offline, nothing is sent. */
export const reportRequest = async (
  request: HttpRequest,
  send: () => Promise<HttpResponse | undefined>,
): Promise<HttpResponse | undefined> => {
  await firstRender;
  const startedAt = Date.now();
  const response = isOnlineNow() ? await send() : undefined;
  report('request', {
    method: request.method,
    url: fullUrl(request),
    status: response?.status ?? null,
    ms: Date.now() - startedAt,
    sent: readable(request.body),
    response: readable(response?.body),
  });
  return response;
};

export const reportError = (error: unknown): void => {
  const { message, stack } = error instanceof Error ? error : new Error(String(error));
  console.error(error);
  report('error', { message, stack });
};

if (typeof window !== 'undefined') {
  window.addEventListener?.('error', (event) => reportError(event.error ?? event.message));
  window.addEventListener?.('unhandledrejection', (event) => reportError(event.reason));
}
