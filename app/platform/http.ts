import { watchRequest } from '@/platform/watch';

export type HttpRequest = {
  method: 'GET' | 'POST' | 'PATCH' | 'PUT' | 'DELETE';
  baseURL: string;
  /** A path relative to `baseURL`, or a complete URL. */
  url: string;
  headers: Record<string, string>;
  body?: string | FormData;
  timeoutMs: number;
  signal: AbortSignal;
};
export type HttpAnswer = {
  status: number;
  body: string;
  /** The names are in lower case. */
  headers: Record<string, string | undefined>;
};

export const wholeAddress = ({ baseURL, url }: Pick<HttpRequest, 'baseURL' | 'url'>): string =>
  /^([a-z][a-z\d+.-]*:)?\/\//i.test(url) ? url : `${baseURL.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`;

const readHeaders = (lines: string | null): HttpAnswer['headers'] =>
  Object.fromEntries(
    Array.from((lines ?? '').matchAll(/^(.+?): *(.*)$/gm), ([, name, value]) => [name.toLowerCase(), value]),
  );

/**
 * Sends the request. Resolves with the response, whatever its status, or with `undefined` if there was none. This does
 * not use `fetch`, because Expo's version on phones cannot upload a photo by its `uri`.
 */
export const exchange = (request: HttpRequest): Promise<HttpAnswer | undefined> =>
  watchRequest(
    request,
    () =>
      new Promise((resolve) => {
        const { method, headers, body, timeoutMs, signal } = request;
        if (signal.aborted) return resolve(undefined);
        const way = new XMLHttpRequest();
        way.open(method, wholeAddress(request));
        way.timeout = timeoutMs;
        for (const [name, value] of Object.entries(headers)) way.setRequestHeader(name, value);
        way.onload = () =>
          resolve({ status: way.status, body: way.responseText, headers: readHeaders(way.getAllResponseHeaders()) });
        way.onerror = way.ontimeout = way.onabort = () => resolve(undefined);
        signal.addEventListener('abort', () => way.abort());
        way.send(body);
      }),
  );
