import { backToTop, isRouteFocused } from '@/core/navigation';
import { offerPhoneSettings } from '@/core/permissions';
import { createAction, dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { getPermission, requestPermission } from '@/platform/permissions';
import {
  getCurrentPosition,
  watchPosition,
  type Position,
  type PositionError,
  type PositionRequest,
} from '@/platform/position';

let isAlertShown = false;

/**
 * Explains that the phone cannot determine its position, and offers its settings. If the member declines, the app
 * returns to its first screen, because the open one needs a position.
 */
const showLocationAlert = async (): Promise<void> => {
  if (isAlertShown) return;
  isAlertShown = true;
  const goesToSettings = await offerPhoneSettings('location');
  isAlertShown = false;
  if (!goesToSettings) backToTop();
};

/** The middle of Hong Kong, in place of the member's position while that is unknown. */
export const defaultLocation = { latitude: 22.3193, longitude: 114.1694 };

/** The scanner accepts a stored position that is younger than this. */
export const LOCATION_CACHE_TIME = 300_000;

// The codes of a `PositionError`.
const notAllowed = 1;
const notAvailable = 2;
const notInTime = 3;

const savePosition = (position: Position): Position => {
  dispatch(createAction('location/updateLastLocation')({ location: position }));
  return position;
};

const getPositionOrError = (request: PositionRequest): Promise<Position | PositionError> =>
  getCurrentPosition(request).catch((error: PositionError) => error);

/** Requests and stores one position. Returns undefined if the phone has none. */
const requestAndSavePosition = async (request: PositionRequest): Promise<Position | undefined> => {
  const result = await getPositionOrError(request);
  return result.coords?.longitude ? savePosition(result as Position) : undefined;
};

export const requestPosition = () => requestAndSavePosition({ maximumAgeMs: 30_000, timeoutMs: 5000 });

/** Requests a position after one second, when the phone may have found it. */
export const requestPositionSoon = async (): Promise<Position | undefined> => {
  await delay(1000);
  return requestAndSavePosition({ maximumAgeMs: 2500, timeoutMs: 6000 });
};

const isOlderThan = (ms: number): boolean => Date.now() - (readState().location.lastLocation.timestamp ?? 0) >= ms;

/** The phone's last known position. Empty if there is none, or only the map's default location. */
export const lastPosition = (): Partial<Position> => {
  const { lastLocation } = readState().location;
  return lastLocation.timestamp ? lastLocation : {};
};

/**
 * The position to send to the server: a new one if the last one is old, or the last one if the phone has no new one.
 */
export const currentPosition = async (): Promise<Partial<Position>> =>
  (isOlderThan(80_000) && (await requestPosition())) || lastPosition();

type Search = {
  onWatchError?: (error: PositionError) => void;
  /** Called if the first second has brought no exact position. True ends the search. */
  isGivenUp?: () => boolean;
  /** The timeout of the second try for a rough position. */
  lastTryMs: number;
};

/**
 * Watches the exact position for one second and returns the last one. If there is none, it requests a rough position,
 * and tries again after a timeout.
 */
const search = async ({ onWatchError, isGivenUp, lastTryMs }: Search): Promise<Position | PositionError> => {
  let exact = undefined as Position | undefined;
  const stopWatching = watchPosition((position) => (exact = position), onWatchError);
  await delay(1000);
  stopWatching();
  if (exact?.coords.latitude) return savePosition(exact);
  if (isGivenUp?.()) return { code: notAvailable };
  const rough = (timeoutMs: number) => getPositionOrError({ maximumAgeMs: 0, timeoutMs });
  const first = await rough(3000);
  const result = !first.coords && first.code === notInTime ? await rough(lastTryMs) : first;
  return result.coords ? savePosition(result) : result;
};

/**
 * Why there is no position.
 *
 * - 'refused': the member has just refused the permission.
 * - 'blocked': the member had refused it before, and the system does not ask again.
 * - 'unavailable': the phone gives its position to no app, for example because its location service is off.
 * - 'notFound': the phone has not found its position in time.
 */
export type PositionFailure = 'refused' | 'blocked' | 'unavailable' | 'notFound';
export type PositionResult =
  { position: Position; missing?: undefined } | { position?: undefined; missing: PositionFailure };

/** Finds the phone's position. Asks for the permission first, if the system still allows it. */
export const findPosition = async (): Promise<PositionResult> => {
  const checked = await getPermission('location').catch(() => undefined);
  const state = checked === 'denied' ? await requestPermission('location').catch(() => checked) : checked;
  if (!state) return { missing: 'notFound' };
  if (state === 'unavailable') return { missing: 'unavailable' };
  if (state !== 'granted') return { missing: checked === 'denied' ? 'refused' : 'blocked' };

  /** Finds out whether the phone gives its position to apps at all. Runs at the same time as the search. */
  const isUnavailable = getPositionOrError({ isExact: true, maximumAgeMs: 0, timeoutMs: 3000 }).then((result) => {
    const code = result.coords ? undefined : result.code;
    if (code === notAvailable) showLocationAlert();
    return code === notAvailable || code === notAllowed;
  });
  const result = await search({ lastTryMs: 10_000 });
  if (result.coords) return { position: result };
  return { missing: (await isUnavailable) ? 'unavailable' : 'notFound' };
};

const recentMs = 60_000;

/** Stores a new position, unless the last one is recent. `isForced` always looks for a new one. */
export const refreshPosition = async (isForced = false): Promise<void> => {
  if (!isForced && !isOlderThan(recentMs)) return;
  let isStopped = false;
  const stop = () => {
    isStopped = true;
    stopLocationUpdates();
    showLocationAlert();
  };
  const result = await search({
    onWatchError: ({ code }) => code === notAvailable && stop(),
    isGivenUp: () => isStopped,
    lastTryMs: 15_000,
  });
  if (!result.coords && result.code !== notInTime && !isStopped) stop();
};

const updatePauseMs = 10_000;
let updates: ReturnType<typeof setInterval> | undefined;

/** Stores a new position every ten seconds, for as long as the scanner is on top. */
export const startLocationUpdates = (): void => {
  updates ??= setInterval(() => {
    if (isRouteFocused('Scanner')) refreshPosition(true);
    else stopLocationUpdates();
  }, updatePauseMs);
};

export const stopLocationUpdates = (): void => {
  clearInterval(updates);
  updates = undefined;
};
