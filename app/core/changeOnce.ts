import type { Try } from '@/core/models/openTries';
import type { ApiResponse, ServerResponse } from '@/core/requests';
import { isSuccess } from '@/core/requestStatus';
import { serverNow } from '@/core/serverClock';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showSimpleToast } from '@/core/toasts';
import { currentSession, defaultTimeout, hasSignedOutSince, isExpired } from '@/core/tokens';
import { t, type TextKey } from '@/localisation/i18n';

// Makes sure that nobody pays or earns twice because a response was lost. On a slow connection the server may process a
// request although its response never arrives. If the app sent it again, the server would make the change twice, or
// refuse it as a duplicate. So `changeOnce` looks up in the server's records whether the change was made:
// directly after the failure, and again before the next try, even if the app was closed in between.
//
// One case remains: the connection breaks, and the member tries again while a slow server still works on the first
// request. To prevent it, every retry after a short interruption would have to wait for `serverWorkMs`.

type Change<T> = {
  /** Identifies the change. Each try of the same change passes the same text. */
  id: string;
  /**
   * Groups changes whose records on the server differ only by their time, for example all that bring the member a
   * coupon. They are sent one after the other.
   */
  kind?: string;
  send: () => Promise<ApiResponse<T>>;
  /** Looks up what the server has recorded for the try. Returns undefined if this request fails as well. */
  lookUp: (tried: Try) => Promise<T[] | undefined>;
};
export type ChangeOutcome<T> =
  | { is: 'done'; data: T; response?: undefined }
  | { is: 'refused'; response: ServerResponse }
  /** 'failed': the server has no record of the change. 'unclear': the lookup failed too. The member can try again. */
  | { is: 'failed' | 'unclear'; response?: undefined };

/** The messages for a change without a response. */
export const failureTexts = {
  failed: 'ticket_cannot_process_your_request',
  unclear: 'seems_there_is_an_error_here',
} as const satisfies Record<string, TextKey>;

export const showChangeFailure = (is: keyof typeof failureTexts): void => showSimpleToast(t(failureTexts[is]));

/** The timeout of a lookup. It is short, because the member has already waited for the request itself. */
const lookupTimeoutMs = 10_000;

/** How long a slow server may work on a request. The app itself stops waiting earlier, after `defaultTimeout`. */
const serverWorkMs = 30_000;

/** Returns undefined if the lookup takes too long. */
const withTimeout = <T>(lookup: Promise<T>): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, lookupTimeoutMs, undefined);
    lookup.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/**
 * After this time a try is forgotten, and the same change counts as a new one. A member can check in every day, for
 * example: yesterday's must not be taken for today's.
 */
const tryLifetimeMs = 6 * 3_600_000;

const openTry = (id: string): Try | undefined => {
  const tried = readState().openTries[id];
  return tried && serverNow() - tried.began < tryLifetimeMs ? tried : undefined;
};
const saveTry = (id: string, tried?: Try) => dispatch(createAction('openTries/updateState')({ [id]: tried }));

/** Ends the earlier tries of the same kind: what the server records from now on belongs to the new try. */
const endEarlierTries = ({ kind, began }: Try): void => {
  for (const [id, earlier] of Object.entries(readState().openTries)) {
    if (!earlier) continue;
    // The negated condition also removes an entry without a valid time, from an older version of the app.
    if (!(began - earlier.began < tryLifetimeMs)) saveTry(id);
    else if (earlier.kind === kind && !earlier.ended) saveTry(id, { ...earlier, ended: began });
  }
};

/**
 * Whether the response is the server's decision about the request. A 5xx may come from a proxy. An expired token may
 * have stopped only the first attempt: the request was then sent again with a new token, and that response was lost.
 */
export const isServerDecision = <T>(response: ApiResponse<T>): response is ServerResponse<T> =>
  !!response && response.status < 500 && !isExpired(response);

/** A hash (FNV-1a), so that the phone's storage reveals no codes or ids. Similar texts get different hashes. */
const hash = (text: string): string =>
  Array.from(text)
    .reduce((sum, letter) => Math.imul(sum ^ letter.charCodeAt(0), 16_777_619) >>> 0, 2_166_136_261)
    .toString(36);

const tryOnce = async <T>(id: string, kind: string, { send, lookUp }: Change<T>): Promise<ChangeOutcome<T>> => {
  const session = currentSession();
  /** Looks up the try. If the server may still be working on it, waits for that and looks again. */
  const findRecords = async (tried: Try): Promise<T[] | undefined> => {
    const records = await withTimeout(lookUp(tried));
    const remainingMs = tried.began + serverWorkMs - serverNow();
    if (records?.length !== 0 || !tried.isPending || remainingMs <= 0) return records;
    await delay(Math.min(remainingMs, serverWorkMs));
    return withTimeout(lookUp(tried));
  };
  const end = (outcome: ChangeOutcome<T>): ChangeOutcome<T> => {
    saveTry(id);
    return outcome;
  };
  const earlierTry = openTry(id);
  const earlierRecords = earlierTry ? await findRecords(earlierTry) : [];
  if (!earlierRecords) return { is: 'unclear' };
  if (earlierRecords.length) return end({ is: 'done', data: earlierRecords[0] });

  const sent: Try = { began: serverNow(), kind, isPending: true };
  endEarlierTries(sent);
  saveTry(id, sent);
  const response = await send();
  // A timer may end a little early.
  const isTimeout = response ? response.status === 504 : serverNow() - sent.began > defaultTimeout - 1000;
  if (isSuccess(response)) return end({ is: 'done', data: response.data });
  // After a logout, nobody waits for the outcome. The try stays stored, because the member may sign in again.
  if (hasSignedOutSince(session)) return { is: 'failed' };
  const tried: Try = { ...sent, isPending: isTimeout };
  saveTry(id, tried);
  // Look it up even after a refusal. When a connection breaks, the phone may send a request a second time by itself,
  // and the server then refuses the duplicate.
  const records = await findRecords(tried);
  if (records?.length) return end({ is: 'done', data: records[0] });
  if (isServerDecision(response)) return end({ is: 'refused', response });
  return { is: records ? 'failed' : 'unclear' };
};

/**
 * The pause between two changes of the same kind. The server's dates, and what the app knows of the server's time, are
 * only exact to a second. Without the pause, the record of one change could be mistaken for that of the next.
 */
const pauseBetweenChangesMs = 2000;
/** For each kind, a promise that resolves when the next change may be sent. */
const pauses = new Map<string, Promise<void>>();

/** The changes in flight. */
const inFlight = new Map<string, { kind: string; outcome: Promise<ChangeOutcome<any>> }>();

/**
 * Sends a request that earns, spends or joins something, and makes sure that it takes effect only once, however often
 * the member tries. A second call for the same change waits for the first one, and only sends the request again if that
 * has failed. Changes of the same kind run one after the other, so that the time of a record tells to which one it
 * belongs.
 */
export const changeOnce = <T>(change: Change<T>): Promise<ChangeOutcome<T>> => {
  const id = hash(change.id);
  const kind = hash(change.kind ?? change.id);
  const session = currentSession();
  const make = async (): Promise<ChangeOutcome<T>> => {
    for (const [earlierId, earlier] of Array.from(inFlight)) {
      if (earlier.kind !== kind) continue;
      const earlierOutcome = await earlier.outcome.catch(() => undefined);
      if (earlierId === id && earlierOutcome?.is === 'done') return earlierOutcome;
    }
    const tried = openTry(id);
    // Two different changes need a pause between them. A retry of the last one does not.
    if (change.kind && (!tried || tried.ended)) await pauses.get(kind);
    // Stop if the member has signed out in the meantime.
    if (hasSignedOutSince(session)) return { is: 'failed' };
    return tryOnce(id, kind, change).finally(() => pauses.set(kind, delay(pauseBetweenChangesMs)));
  };
  const outcome = make();
  inFlight.set(id, { kind, outcome });
  const end = () => inFlight.get(id)?.outcome === outcome && inFlight.delete(id);
  outcome.then(end, end);
  return outcome;
};
