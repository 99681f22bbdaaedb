import { backToTop, isShown } from '@/core/navigation';
import { offerPhoneSettings } from '@/core/permissions';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { askPermission, readPermission } from '@/platform/permissions';
import {
  readPosition,
  watchPosition,
  type Position,
  type PositionError,
  type PositionRequest,
} from '@/platform/position';

let isAlertShown = false;

/** For a phone that cannot tell where it is: who does not change that leaves what needs the position. */
const showLocationAlert = async (): Promise<void> => {
  if (isAlertShown) return;
  isAlertShown = true;
  const goesToSettings = await offerPhoneSettings('location');
  isAlertShown = false;
  if (!goesToSettings) backToTop();
};

/** Stands for the member's position as long as the app knows none. */
export const defaultLocation = { latitude: 22.3193, longitude: 114.1694 };

/** A stored position younger than this counts as the present one. */
export const LOCATION_CACHE_TIME = 300_000;

const notAllowed = 1;
const notAvailable = 2;
const notInTime = 3;

const keep = (position: Position): Position => {
  dispatch(createAction('location/updateLastLocation')({ location: position }));
  return position;
};

const ask = (request: PositionRequest): Promise<Position | PositionError> =>
  readPosition(request).catch((error: PositionError) => error);

/** One position, or nothing. */
const take = async (request: PositionRequest): Promise<Position | undefined> => {
  const answer = await ask(request);
  return answer.coords?.longitude ? keep(answer as Position) : undefined;
};

export const takePosition = () => take({ maximumAgeMs: 30_000, timeoutMs: 5000 });

/** One plain position after a pause, in which the phone may have found itself. */
export const takePositionSoon = async (): Promise<Position | undefined> => {
  await delay(1000);
  return take({ maximumAgeMs: 2500, timeoutMs: 6000 });
};

const isOlderThan = (ms: number): boolean => Date.now() - (readState().location.lastLocation.timestamp ?? 0) >= ms;

/** Where the phone was last. A stored place that it has not taken, such as the map's first centre, is not meant. */
export const lastPosition = (): Partial<Position> => {
  const { lastLocation } = readState().location;
  return lastLocation.timestamp ? lastLocation : {};
};

/** What a request tells the server: the last position, taken anew where it is old and the phone gives one. */
export const currentPosition = async (): Promise<Partial<Position>> =>
  (isOlderThan(80_000) && (await takePosition())) || lastPosition();

type Search = {
  onWatchError?: (error: PositionError) => void;
  /** Asked when a second of watching has brought nothing. */
  isGivenUp?: () => boolean;
  lastTryMs: number;
};

/** The best position of one second, else a rough one, for which a slow phone gets a second try. */
const search = async ({ onWatchError, isGivenUp, lastTryMs }: Search): Promise<Position | PositionError> => {
  let exact = undefined as Position | undefined;
  const stopWatching = watchPosition((position) => (exact = position), onWatchError);
  await delay(1000);
  stopWatching();
  if (exact?.coords.latitude) return keep(exact);
  if (isGivenUp?.()) return { code: notAvailable };
  const rough = (timeoutMs: number) => ask({ maximumAgeMs: 0, timeoutMs });
  const first = await rough(3000);
  const found = !first.coords && first.code === notInTime ? await rough(lastTryMs) : first;
  return found.coords ? keep(found) : found;
};

/**
 * Why there is no position: the member has just said no, or had said it for good before; the phone gives none to
 * anybody, of which it has told the member where it could; or it has not found itself in time.
 */
export type NoPosition = 'refused' | 'blocked' | 'unavailable' | 'notFound';
export type Whereabouts = { position: Position; missing?: undefined } | { position?: undefined; missing: NoPosition };

/** Asks for the permission where the member may still be asked, then looks for the phone. */
export const findPosition = async (): Promise<Whereabouts> => {
  const checked = await readPermission('location').catch(() => undefined);
  const state = checked === 'denied' ? await askPermission('location').catch(() => checked) : checked;
  if (!state) return { missing: 'notFound' };
  if (state === 'unavailable') return { missing: 'unavailable' };
  if (state !== 'granted') return { missing: checked === 'denied' ? 'refused' : 'blocked' };

  /** Learns whether the phone tells its position at all, while the search is already under way. */
  const probe = ask({ isExact: true, maximumAgeMs: 0, timeoutMs: 3000 }).then((answer) => {
    const code = answer.coords ? undefined : answer.code;
    if (code === notAvailable) showLocationAlert();
    return code === notAvailable || code === notAllowed;
  });
  const found = await search({ lastTryMs: 10_000 });
  if (found.coords) return { position: found };
  return { missing: (await probe) ? 'unavailable' : 'notFound' };
};

const recentMs = 60_000;

/** Takes a new position, unless the stored one is recent. */
export const refreshPosition = async (isForced = false): Promise<void> => {
  if (!isForced && !isOlderThan(recentMs)) return;
  let isStopped = false;
  const stop = () => {
    isStopped = true;
    stopLocationUpdates();
    showLocationAlert();
  };
  const found = await search({
    onWatchError: ({ code }) => code === notAvailable && stop(),
    isGivenUp: () => isStopped,
    lastTryMs: 15_000,
  });
  if (!found.coords && found.code !== notInTime && !isStopped) stop();
};

const updatePauseMs = 10_000;
let updates: ReturnType<typeof setInterval> | undefined;

/** Keeps the position fresh for as long as the scanner is the screen on top. */
export const startLocationUpdates = (): void => {
  updates ??= setInterval(() => {
    if (isShown('Scanner')) refreshPosition(true);
    else stopLocationUpdates();
  }, updatePauseMs);
};

export const stopLocationUpdates = (): void => {
  clearInterval(updates);
  updates = undefined;
};
