import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';
import { tryDecodeURIComponent } from 'hono/utils/url';

// Controls the mock server: the phone simulator and the browser tests post a `ControlMessage` to /control, and read the
// `ControlState` from it.

/** Replaces the response to matching requests. */
export type FakeResponse = {
  /** A part of the request as it is logged, for example "GET /api/campaigns?" or "/profile-bundle". */
  to: string;
  /** 0 cuts the connection. */
  status?: number;
  delayMs?: number;
  /** "html" is a page such as the login page of a public Wi-Fi network. */
  body?: 'empty' | 'html' | object;
  /** How many responses it replaces. If this is not set, it replaces all of them until it is removed. */
  times?: number;
};

export type Feature = { enabled: boolean; next_transition_at?: string };
type Words = { title: string; content: string };

export type Switches = {
  responses: FakeResponse[];
  /**
   * Parts of requests, as in `FakeResponse.to`. The server processes the next matching request, but cuts the connection
   * during the response.
   */
  lostResponses: string[];
  maintenance: { is_maintenance: boolean; message?: { en?: Words; 'zh-hk'?: Words } };
  versions: { iOS: string; Android: string };
  features: Record<string, Feature>;
  /** How far the server's clock is ahead of the real one. Announced changes of features follow this clock. */
  clockAheadMs: number;
  splashAd: boolean;
  /** Build keys that override the app's own when it next starts. */
  build: Record<string, string>;
};

/** Each switch in the message replaces the current one. */
export type ControlMessage = Partial<Switches> & {
  /** Resets all data and switches, before the rest of the message applies. */
  reset?: true;
  expireTokens?: true;
};

export type LoggedRequest = {
  /** The method and the decoded path with its query, separated by a space. */
  request: string;
  headers: Record<string, string>;
  body: string;
  status: number | null;
};
export type ControlState = { switches: Switches; requests: LoggedRequest[] };
/** The response of GET /control. */
export type ControlResponse = ControlState & { codes: Record<string, string> };

const enabled = (...keys: string[]) => keys.map((key) => [key, { enabled: true }]);

export const newControlState = (): ControlState => ({
  switches: {
    responses: [],
    lostResponses: [],
    maintenance: { is_maintenance: false },
    versions: { iOS: '1.0.0', Android: '1.0.0' },
    features: {
      ...Object.fromEntries(
        enabled(
          'gs1hk',
          'point_conversion',
          'registration',
          'photo_taking',
          'barcode_scanning',
          'qr_scanning',
          'receipt_capture',
          'friend_referral',
          'steps',
          'tramex_rides',
        ),
      ),
      // The app treats a missing feature as enabled. These two announce that a service has ended, so they must be off.
      mylf_shutdown_remark: { enabled: false },
      shutdown_screen: { enabled: false },
    },
    clockAheadMs: 0,
    splashAd: false,
    build: {},
  },
  requests: [],
});

const isText = /json|urlencoded|text/;

/** Logs each request in the order of arrival, and replaces or cuts the responses that the switches ask for. */
export const control =
  ({ switches, requests }: ControlState): MiddlewareHandler =>
  async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const request = `${c.req.method} ${tryDecodeURIComponent(pathname + search)}`;
    const entry: LoggedRequest = { request, headers: c.req.header(), body: '', status: null };
    requests.push(entry);
    if (isText.test(c.req.header('content-type') ?? '')) entry.body = await c.req.text();

    const replacement = switches.responses.find(({ to, times }) => request.includes(to) && times !== 0);
    if (replacement?.times) replacement.times -= 1;
    if (replacement?.delayMs) await new Promise((resolve) => setTimeout(resolve, replacement.delayMs));
    if (replacement?.status === 0) {
      c.res = new Response(null);
      // Closes the socket, not the request: a request whose body has been read would still get a response.
      c.env.incoming.socket.destroy();
      return;
    }
    if (replacement?.status === undefined && replacement?.body === undefined) await next();
    else c.res = replacedResponse(replacement);
    entry.status = c.res.status;
    const lost = switches.lostResponses.findIndex((to) => request.includes(to));
    if (lost < 0) return;
    switches.lostResponses.splice(lost, 1);
    await cutConnection(c.env);
    // Otherwise Hono would merge the headers of the old response into the new one.
    c.res = undefined;
    c.res = RESPONSE_ALREADY_SENT;
  };

/**
 * Sends the first byte of a response and then cuts the connection. Without that byte, a browser would repeat the
 * request.
 */
const cutConnection = async ({ outgoing }: HttpBindings): Promise<void> => {
  await new Promise((resolve) => outgoing.writeHead(200, { 'content-length': 2 }).write(' ', resolve));
  outgoing.destroy();
};

const replacedResponse = ({
  status = 200,
  body = { detail: `Status ${status}, as set through /control.` },
}: FakeResponse): Response => {
  if (body === 'empty') return new Response('', { status });
  if (body === 'html') {
    return new Response('<html><body><h1>Free Wi-Fi: please log in</h1></body></html>', {
      status,
      headers: { 'content-type': 'text/html' },
    });
  }
  return Response.json(body, { status });
};
