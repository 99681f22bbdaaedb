import type { Try } from '@/core/models/openTries';
import { isSuccess } from '@/core/outcomes';
import type { ApiResponse, Reply } from '@/core/requests';
import { serverNow } from '@/core/serverClock';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showSimpleToast } from '@/core/toasts';
import { currentSession, defaultTimeout, isExpired, isOver } from '@/core/tokens';
import { t, type TextKey } from '@/localisation/i18n';

// On a bad line the server often does what a member has asked for, and only its answer is lost. Sent once more it would
// be done twice, or refused as done already: what has become of it is looked up instead, at once and again before the
// next try, also in a later run of the app.

type Change<T> = {
  /** The same text for each try of the same change. */
  what: string;
  /** The same text for all changes that the server's records tell apart by nothing but their time. */
  kind?: string;
  send: () => Promise<ApiResponse<T>>;
  /** What the server has of that try: an empty list, or nothing when that gets no answer either. */
  look: (tried: Try) => Promise<T[] | undefined>;
};
export type Outcome<T> =
  | { is: 'done'; data: T; reply?: undefined }
  | { is: 'refused'; reply: Reply }
  /** Not done so far, or nobody knows. The member may try again. */
  | { is: 'failed' | 'unclear'; reply?: undefined };

/** What the member is told. Either way another try does no harm. */
export const lostTexts = {
  failed: 'ticket_cannot_process_your_request',
  unclear: 'seems_there_is_an_error_here',
} as const satisfies Record<string, TextKey>;

export const tellLost = (is: keyof typeof lostTexts): void => showSimpleToast(t(lostTexts[is]));

/** The member has waited for the answer already. */
const longestLookMs = 10_000;

/** Few servers go on for longer once nobody has waited for their answer. */
const stillAtWorkMs = 10_000;

const inTime = <T>(look: Promise<T>): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, longestLookMs, undefined);
    look.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/** Whoever comes back the next morning has seen what became of it, and wants it anew: a check-in counts daily. */
const rememberedMs = 6 * 3_600_000;

const openTry = (what: string): Try | undefined => {
  const tried = readState().openTries[what];
  return tried && serverNow() - tried.began < rememberedMs ? tried : undefined;
};
const keepTry = (what: string, tried?: Try) => dispatch(createAction('openTries/updateState')({ [what]: tried }));

/** Closes the earlier tries of the kind: what the server records from now on belongs to the new one. */
const endEarlier = ({ kind, began }: Try): void => {
  for (const [what, earlier] of Object.entries(readState().openTries)) {
    if (!earlier) continue;
    // Also what an older app has left in a form of its own.
    if (!(began - earlier.began < rememberedMs)) keepTry(what);
    else if (earlier.kind === kind && !earlier.ended) keepTry(what, { ...earlier, ended: began });
  }
};

/**
 * Whether the server has decided about the request. A 5xx may come from anything on the way, and an expired token may
 * have met the first sending only, before the tokens were renewed.
 */
export const isAnswer = <T>(reply: ApiResponse<T>): reply is Reply<T> =>
  !!reply && reply.status < 500 && !isExpired(reply);

/** A short name that nobody can read. Codes of one series, which differ in a letter or two, each get their own. */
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
  // Who has signed out meanwhile is told nothing, and may come back.
  if (isOver(asked)) return { is: 'failed' };
  // Also a refusal may speak of this very try, which the phone has sent again by itself on a cut line.
  let found = await inTime(look(tried));
  // On a working line the server itself may have been too slow, and do it yet.
  if (!reply && found?.length === 0 && serverNow() - tried.began >= defaultTimeout) {
    await delay(stillAtWorkMs);
    found = await inTime(look(tried));
  }
  if (found?.length) return end({ is: 'done', data: found[0] });
  if (isAnswer(reply)) return end({ is: 'refused', reply });
  return { is: found ? 'failed' : 'unclear' };
};

/**
 * The server's dates may be cut to the second, and the phone knows its time to the second: closer together, one change's
 * record would pass for that of the next.
 */
const apartMs = 2000;
/** By kind: over when the next change may begin. */
const pauses = new Map<string, Promise<void>>();

/** The changes that wait for their answer. */
const underWay = new Map<string, { kind: string; outcome: Promise<Outcome<any>> }>();

/**
 * Makes a change that earns, spends or joins: however often the member tries, it is made once. Who asks for it again
 * before its answer has come waits for that, and tries anew only after a failure. Changes of one kind are made one after
 * the other, so that the server's records tell by their time whose they are.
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
    // The pause keeps two changes apart. Trying the last one again needs none.
    if (change.kind && (!tried || tried.ended)) await pauses.get(kind);
    // Whoever has signed out meanwhile wants nothing more.
    if (isOver(asked)) return { is: 'failed' };
    return tryOnce(what, kind, change).finally(() => pauses.set(kind, delay(apartMs)));
  };
  const outcome = make();
  underWay.set(what, { kind, outcome });
  const end = () => underWay.get(what)?.outcome === outcome && underWay.delete(what);
  outcome.then(end, end);
  return outcome;
};
