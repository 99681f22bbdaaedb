import { reportRequest } from '@/platform/simulatorReports';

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
export type HttpResponse = {
  status: number;
  body: string;
  /** The names are in lower case. */
  headers: Record<string, string | undefined>;
};

export const fullUrl = ({ baseURL, url }: Pick<HttpRequest, 'baseURL' | 'url'>): string =>
  /^([a-z][a-z\d+.-]*:)?\/\//i.test(url) ? url : `${baseURL.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`;

const readHeaders = (lines: string | null): HttpResponse['headers'] =>
  Object.fromEntries(
    Array.from((lines ?? '').matchAll(/^(.+?): *(.*)$/gm), ([, name, value]) => [name.toLowerCase(), value]),
  );

/**
 * Sends the request. Resolves with the response, whatever its status, or with `undefined` if there was none. This does
 * not use `fetch`, because Expo's version on phones cannot upload a photo by its `uri`.
 */
export const sendRequest = (request: HttpRequest): Promise<HttpResponse | undefined> =>
  reportRequest(
    request,
    () =>
      new Promise((resolve) => {
        const { method, headers, body, timeoutMs, signal } = request;
        if (signal.aborted) return resolve(undefined);
        const xhr = new XMLHttpRequest();
        xhr.open(method, fullUrl(request));
        xhr.timeout = timeoutMs;
        for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
        xhr.onload = () =>
          resolve({ status: xhr.status, body: xhr.responseText, headers: readHeaders(xhr.getAllResponseHeaders()) });
        xhr.onerror = xhr.ontimeout = xhr.onabort = () => resolve(undefined);
        signal.addEventListener('abort', () => xhr.abort());
        xhr.send(body);
      }),
  );
