import { watchRequest } from '@/platform/watch';

export type HttpRequest = {
  method: 'GET' | 'POST' | 'PATCH' | 'PUT' | 'DELETE';
  baseURL: string;
  /** A path behind `baseURL`, or a whole address. */
  url: string;
  headers: Record<string, string>;
  body?: string | FormData;
  timeoutMs: number;
  signal: AbortSignal;
};
export type HttpAnswer = {
  status: number;
  body: string;
  /** By lower-case name. */
  headers: Record<string, string | undefined>;
};

export const wholeAddress = ({ baseURL, url }: Pick<HttpRequest, 'baseURL' | 'url'>): string =>
  /^([a-z][a-z\d+.-]*:)?\/\//i.test(url) ? url : `${baseURL.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`;

const readHeaders = (lines: string | null): HttpAnswer['headers'] =>
  Object.fromEntries(
    Array.from((lines ?? '').matchAll(/^(.+?): *(.*)$/gm), ([, name, value]) => [name.toLowerCase(), value]),
  );

/**
 * An answer of any status, or nothing when none came. It is no `fetch`: a phone has Expo's there, which sends no photo
 * by its address.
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
