import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';
import { tryDecodeURIComponent } from 'hono/utils/url';

// The one way to steer the server: the phone's frame and the browser tests post a `ControlMessage` to /control and
// read `ControlState` there.

/** How the server answers some requests in place of what it would answer. */
export type Answer = {
  /** A part of the request as the log writes it, for example "GET /api/campaigns?" or "/profile-bundle". */
  to: string;
  /** 0 cuts the connection. */
  status?: number;
  delayMs?: number;
  /** "html" is a page as a café's Wi-Fi puts it in the way. */
  body?: 'empty' | 'html' | object;
  /** Until it is taken away, when left out. */
  times?: number;
};

export type Feature = { enabled: boolean; next_transition_at?: string };
type Words = { title: string; content: string };

export type Switches = {
  answers: Answer[];
  /** Parts of requests: the server does what the next such one asks for, and the connection is cut while it tells. */
  lostAnswers: string[];
  maintenance: { is_maintenance: boolean; message?: { en?: Words; 'zh-hk'?: Words } };
  versions: { iOS: string; Android: string };
  features: Record<string, Feature>;
  /** The server's clock minus the real one. Announced changes happen by it. */
  clockAheadMs: number;
  splashAd: boolean;
  /** Build keys laid over the app's own from its next opening on. */
  build: Record<string, string>;
};

/** Each switch that is given takes the place of what was set. */
export type ControlMessage = Partial<Switches> & {
  /** Everything as at the start; the message's other fields come after. */
  reset?: true;
  expireTokens?: true;
};

export type LoggedRequest = {
  /** The method, a blank, and the path with its query, decoded. */
  request: string;
  headers: Record<string, string>;
  body: string;
  status: number | null;
};
export type ControlState = { switches: Switches; requests: LoggedRequest[] };
/** What the page at the control tells, beside the state. */
export type ControlReply = ControlState & { codes: Record<string, string> };

const enabled = (...keys: string[]) => keys.map((key) => [key, { enabled: true }]);

export const newControlState = (): ControlState => ({
  switches: {
    answers: [],
    lostAnswers: [],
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
      // A key that is left out counts as enabled, and these two announce the end of a service.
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

/** Writes each request down in the order of arrival, and answers as the control says where it says so. */
export const control =
  ({ switches, requests }: ControlState): MiddlewareHandler =>
  async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const request = `${c.req.method} ${tryDecodeURIComponent(pathname + search)}`;
    const entry: LoggedRequest = { request, headers: c.req.header(), body: '', status: null };
    requests.push(entry);
    if (isText.test(c.req.header('content-type') ?? '')) entry.body = await c.req.text();

    const answer = switches.answers.find(({ to, times }) => request.includes(to) && times !== 0);
    if (answer?.times) answer.times -= 1;
    if (answer?.delayMs) await new Promise((resolve) => setTimeout(resolve, answer.delayMs));
    if (answer?.status === 0) {
      c.res = new Response(null);
      // Not the request itself: one whose body has been read would still be answered.
      c.env.incoming.socket.destroy();
      return;
    }
    if (answer?.status === undefined && answer?.body === undefined) await next();
    else c.res = told(answer);
    entry.status = c.res.status;
    const lost = switches.lostAnswers.findIndex((to) => request.includes(to));
    if (lost < 0) return;
    switches.lostAnswers.splice(lost, 1);
    await cutShort(c.env);
    // What was there would be mixed in.
    c.res = undefined;
    c.res = RESPONSE_ALREADY_SENT;
  };

/** Once something has come, a browser does not send the request again by itself. */
const cutShort = async ({ outgoing }: HttpBindings): Promise<void> => {
  await new Promise((resolve) => outgoing.writeHead(200, { 'content-length': 2 }).write(' ', resolve));
  outgoing.destroy();
};

const told = ({ status = 200, body = { detail: `Answered ${status} as told.` } }: Answer): Response => {
  if (body === 'empty') return new Response('', { status });
  if (body === 'html') {
    return new Response('<html><body><h1>Free Wi-Fi: please log in</h1></body></html>', {
      status,
      headers: { 'content-type': 'text/html' },
    });
  }
  return Response.json(body, { status });
};
