import { isSuccess } from '@/core/outcomes';
import type { ApiResponse, Reply } from '@/core/requests';
import { createAction, dispatch, readState } from '@/core/store';
import { showSimpleToast } from '@/core/toasts';
import { currentSession, isExpired, isOver } from '@/core/tokens';
import { t, type TextKey } from '@/localisation/i18n';

// On a bad line the server often does what a member has asked for, and only its answer is lost. Sent once more it would
// be done twice, or refused as done already: what has become of it is looked up instead, at once and again before the
// next try, also in a later run of the app.

type Change<T> = {
  /** The same text for each try of the same change. */
  what: string;
  send: () => Promise<ApiResponse<T>>;
  /** What the server has of the try that began then: an empty list, or nothing when that gets no answer either. */
  look: (triedAt: number) => Promise<T[] | undefined>;
};
export type Outcome<T> =
  | { is: 'done'; data: T; reply?: undefined }
  | { is: 'refused'; reply: Reply }
  /** Not done so far, or nobody knows. The member may try again. */
  | { is: 'failed' | 'unclear'; reply?: undefined; isFirstTry: boolean };

/** What the member is told. Either way another try does no harm. */
export const lostTexts = {
  failed: 'ticket_cannot_process_your_request',
  unclear: 'seems_there_is_an_error_here',
} as const satisfies Record<string, TextKey>;

export const tellLost = (is: keyof typeof lostTexts): void => showSimpleToast(t(lostTexts[is]));

/** The member has waited for the answer already. */
const longestLookMs = 10_000;

const inTime = <T>(look: Promise<T>): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, longestLookMs, undefined);
    look.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/** Whoever comes back a day later has seen what became of it, and wants it anew. */
const rememberedMs = 24 * 3_600_000;

const openTry = (what: string): number | undefined => {
  const triedAt = readState().openTries[what];
  return triedAt && Date.now() - triedAt < rememberedMs ? triedAt : undefined;
};
const keepTry = (what: string, triedAt?: number) =>
  dispatch(createAction('openTries/updateState')({ [what]: triedAt }));

/** What fails on the way speaks for nobody, and "expired" may be the word on the try before new tokens came. */
export const isAnswer = <T>(reply: ApiResponse<T>): reply is Reply<T> =>
  !!reply && reply.status < 500 && !isExpired(reply);

/** Makes a change that earns, spends or joins: however often the member tries, it is made once. */
export const changeOnce = async <T>({ what, send, look }: Change<T>): Promise<Outcome<T>> => {
  const end = (outcome: Outcome<T>): Outcome<T> => {
    keepTry(what);
    return outcome;
  };
  const before = openTry(what);
  const isFirstTry = before === undefined;
  const done = isFirstTry ? [] : await inTime(look(before));
  if (!done) return { is: 'unclear', isFirstTry };
  if (done.length) return end({ is: 'done', data: done[0] });

  const asked = currentSession();
  const triedAt = Date.now();
  keepTry(what, triedAt);
  const reply = await send();
  if (isSuccess(reply)) return end({ is: 'done', data: reply.data });
  // Who has signed out meanwhile is told nothing.
  if (isOver(asked)) return end({ is: 'failed', isFirstTry });
  // Also a refusal may speak of this very try, which the phone has sent again by itself on a cut line.
  const found = await inTime(look(triedAt));
  if (found?.length) return end({ is: 'done', data: found[0] });
  if (isAnswer(reply)) return end({ is: 'refused', reply });
  return { is: found ? 'failed' : 'unclear', isFirstTry };
};
