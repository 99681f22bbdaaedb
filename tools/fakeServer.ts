import * as http from '@/platform/http';

type FakeResponse = { status: number; data?: unknown; headers?: Record<string, string> } | undefined;
export type Sent = { method: string; url: string; body: any; headers: Record<string, unknown> };

/**
 * Replaces the network in a unit test, and nothing else. `respond` returns the response to each request, or undefined
 * if the connection fails. Returns the list of sent requests, which grows during the test.
 */
export const fakeServer = (respond: (request: Sent) => FakeResponse | Promise<FakeResponse>): Sent[] => {
  const sent: Sent[] = [];
  jest.spyOn(http, 'sendRequest').mockImplementation(async ({ method, url, body, headers, signal }) => {
    const request: Sent = {
      method,
      url: decodeURIComponent(url),
      body: typeof body === 'string' && body.startsWith('{') ? JSON.parse(body) : body,
      headers,
    };
    if (signal.aborted) return undefined;
    sent.push(request);
    const aborted = new Promise<undefined>((resolve) => signal.addEventListener('abort', () => resolve(undefined)));
    const response = await Promise.race([respond(request), aborted]);
    if (!response) return undefined;
    const { status, data = '', headers: responseHeaders = {} } = response;
    return { status, body: typeof data === 'string' ? data : JSON.stringify(data), headers: responseHeaders };
  });
  return sent;
};
