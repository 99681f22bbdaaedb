import type { Try } from '@/core/models/openTries';
import { isSuccess } from '@/core/outcomes';
import type { ApiResponse, Reply } from '@/core/requests';
import { serverNow } from '@/core/serverClock';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showSimpleToast } from '@/core/toasts';
import { currentSession, defaultTimeout, isExpired, isOver } from '@/core/tokens';
import { t, type TextKey } from '@/localisation/i18n';

// Makes sure that nobody pays or earns twice because a response was lost. On a slow connection the server may process a
// request although its response never arrives. If the app sent it again, the server would make the change twice, or
// refuse it as a duplicate. So `changeOnce` looks up in the server's records whether the change was made:
// directly after the failure, and again before the next try, even if the app was closed in between.

type Change<T> = {
  /** Identifies the change. Each try of the same change passes the same text. */
  what: string;
  /**
   * Groups changes whose records on the server differ only by their time, for example all that bring the member a
   * coupon. They are sent one after the other.
   */
  kind?: string;
  send: () => Promise<ApiResponse<T>>;
  /** Looks up what the server has recorded for the try. Returns undefined if this request fails as well. */
  look: (tried: Try) => Promise<T[] | undefined>;
};
export type Outcome<T> =
  | { is: 'done'; data: T; reply?: undefined }
  | { is: 'refused'; reply: Reply }
  /** 'failed': the server has no record of the change. 'unclear': the lookup failed too. Trying again is safe. */
  | { is: 'failed' | 'unclear'; reply?: undefined };

/** The messages for a change without a response. */
export const lostTexts = {
  failed: 'ticket_cannot_process_your_request',
  unclear: 'seems_there_is_an_error_here',
} as const satisfies Record<string, TextKey>;

export const tellLost = (is: keyof typeof lostTexts): void => showSimpleToast(t(lostTexts[is]));

/** The timeout of a lookup. It is short, because the member has already waited for the request itself. */
const longestLookMs = 10_000;

/** How long the server may still work on a request after the app has stopped waiting for it. */
const stillAtWorkMs = 10_000;

/** Returns undefined if the lookup takes too long. */
const inTime = <T>(look: Promise<T>): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, longestLookMs, undefined);
    look.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/**
 * After this time a try is forgotten, and the same change counts as a new one. A member can check in every day, for
 * example: yesterday's must not be taken for today's.
 */
const rememberedMs = 6 * 3_600_000;

const openTry = (what: string): Try | undefined => {
  const tried = readState().openTries[what];
  return tried && serverNow() - tried.began < rememberedMs ? tried : undefined;
};
const keepTry = (what: string, tried?: Try) => dispatch(createAction('openTries/updateState')({ [what]: tried }));

/** Ends the earlier tries of the same kind: what the server records from now on belongs to the new try. */
const endEarlier = ({ kind, began }: Try): void => {
  for (const [what, earlier] of Object.entries(readState().openTries)) {
    if (!earlier) continue;
    // The negated condition also removes an entry without a valid time, from an older version of the app.
    if (!(began - earlier.began < rememberedMs)) keepTry(what);
    else if (earlier.kind === kind && !earlier.ended) keepTry(what, { ...earlier, ended: began });
  }
};

/**
 * Whether the response is the server's decision about the request. A 5xx may come from a proxy. An expired token may
 * have stopped only the first attempt: the request was then sent again with a new token, and that response was lost.
 */
export const isAnswer = <T>(reply: ApiResponse<T>): reply is Reply<T> =>
  !!reply && reply.status < 500 && !isExpired(reply);

/** A hash (FNV-1a), so that the phone's storage reveals no codes or ids. Similar texts get different hashes. */
const nameOf = (text: string): string =>
  Array.from(text)
    .reduce((sum, letter) => Math.imul(sum ^ letter.charCodeAt(0), 16_777_619) >>> 0, 2_166_136_261)
    .toString(36);

const tryOnce = async <T>(what: string, kind: string, { send, look }: Change<T>): Promise<Outcome<T>> => {
  const asked = currentSession();
  const end = (outcome: Outcome<T>): Outcome<T> => {
    keepTry(what);
    return outcome;
  };
  const before = openTry(what);
  const done = before ? await inTime(look(before)) : [];
  if (!done) return { is: 'unclear' };
  if (done.length) return end({ is: 'done', data: done[0] });

  const tried: Try = { began: serverNow(), kind };
  endEarlier(tried);
  keepTry(what, tried);
  const reply = await send();
  if (isSuccess(reply)) return end({ is: 'done', data: reply.data });
  // After a logout, nobody waits for the outcome. The try stays stored, because the member may sign in again.
  if (isOver(asked)) return { is: 'failed' };
  // Look it up even after a refusal. When a connection breaks, the phone may send a request a second time by itself,
  // and the server then refuses the duplicate.
  let found = await inTime(look(tried));
  // After a timeout, the server may still be working on the request: look again a little later.
  if (!reply && found?.length === 0 && serverNow() - tried.began >= defaultTimeout) {
    await delay(stillAtWorkMs);
    found = await inTime(look(tried));
  }
  if (found?.length) return end({ is: 'done', data: found[0] });
  if (isAnswer(reply)) return end({ is: 'refused', reply });
  return { is: found ? 'failed' : 'unclear' };
};

/**
 * The pause between two changes of the same kind. The server's dates, and what the app knows of the server's time, are
 * only exact to a second. Without the pause, the record of one change could be mistaken for that of the next.
 */
const apartMs = 2000;
/** For each kind, a promise that resolves when the next change may be sent. */
const pauses = new Map<string, Promise<void>>();

/** The changes in flight. */
const underWay = new Map<string, { kind: string; outcome: Promise<Outcome<any>> }>();

/**
 * Sends a request that earns, spends or joins something, and makes sure that it takes effect only once, however often
 * the member tries. A second call for the same change waits for the first one, and only sends the request again if that
 * has failed. Changes of the same kind run one after the other, so that the time of a record tells to which one it
 * belongs.
 */
export const changeOnce = <T>(change: Change<T>): Promise<Outcome<T>> => {
  const what = nameOf(change.what);
  const kind = nameOf(change.kind ?? change.what);
  const asked = currentSession();
  const make = async (): Promise<Outcome<T>> => {
    for (const [name, other] of Array.from(underWay)) {
      if (other.kind !== kind) continue;
      const earlier = await other.outcome.catch(() => undefined);
      if (name === what && earlier?.is === 'done') return earlier;
    }
    const tried = openTry(what);
    // Two different changes need a pause between them. A retry of the last one does not.
    if (change.kind && (!tried || tried.ended)) await pauses.get(kind);
    // Stop if the member has signed out in the meantime.
    if (isOver(asked)) return { is: 'failed' };
    return tryOnce(what, kind, change).finally(() => pauses.set(kind, delay(apartMs)));
  };
  const outcome = make();
  underWay.set(what, { kind, outcome });
  const end = () => underWay.get(what)?.outcome === outcome && underWay.delete(what);
  outcome.then(end, end);
  return outcome;
};
