import * as Location from 'expo-location';
import { Location as AndroidLocation, LocationProfile, type Position as AndroidPosition } from 'expo-location/next';
import { currentAppState } from '@/platform/appState';
import { isIos } from '@/platform/phone';

export type Position = { coords: { latitude: number; longitude: number }; timestamp: number };
/** 1: no permission, 2: position unavailable, 3: timeout. */
export type PositionError = { code: 1 | 2 | 3; coords?: undefined };
export type PositionRequest = { isExact?: boolean; maximumAgeMs: number; timeoutMs: number };

const staleAfterMs = 10_000;
/**
 * iOS first reports its last known position, which may be old. Android does not, and its timestamps come from the
 * satellites: the phone's own clock may differ from them by minutes.
 */
const isStale = ({ timestamp }: Position) => isIos && Date.now() - timestamp >= staleAfterMs;

// If the location service is off, the app shows its own message.
const noSystemDialog = { mayShowUserSettingsDialog: false };

const errorOf = (error: unknown): PositionError => {
  // Phones refuse the position to an app in the background, even if the member has allowed it. That counts as a timeout.
  if (currentAppState() === 'background') return { code: 3 };
  const { code } = error as { code?: string };
  return { code: /UNAUTHORIZED|PERMISSION/.test(code ?? '') ? 1 : 2 };
};

/**
 * Whether the phone has no Google services, like newer ones by Huawei. It then rejects each request of the position, and
 * Android's own location service has to find it.
 */
let isWithoutGoogle = false;

const readAndroidPosition = ({ coordinates, timestamp }: AndroidPosition): Position => ({
  coords: coordinates,
  timestamp,
});

const findWithoutGoogle = async ({ isExact, maximumAgeMs }: PositionRequest): Promise<Position> => {
  // Indoors there may be no signal from satellites, but a rough position from the networks nearby. Without either,
  // `getPosition` returns an old position, but only after 30 seconds, when nobody waits for it any more.
  const profiles = isExact ? [LocationProfile.FITNESS] : [LocationProfile.FITNESS, LocationProfile.LOW_POWER];
  const position = await Promise.race(
    profiles.map((profile) => AndroidLocation.getPosition({ profile, maxCachedAge: maximumAgeMs / 1000 })),
  );
  if (!position) throw new Error('The phone has no position');
  return readAndroidPosition(position);
};

const watchWithoutGoogle = async (onPosition: (position: Position) => void, onError: (error: unknown) => void) => {
  const watch = AndroidLocation.watchPosition({
    profile: LocationProfile.FITNESS,
    onPosition: (position) => onPosition(readAndroidPosition(position)),
    onError,
  });
  return { remove: () => watch.dispose() };
};

const find = async (request: PositionRequest): Promise<Position> => {
  const { isExact, maximumAgeMs } = request;
  const lastPosition = maximumAgeMs > 0 && (await Location.getLastKnownPositionAsync({ maxAge: maximumAgeMs }));
  if (lastPosition) return lastPosition;
  const accuracy = isExact ? Location.Accuracy.Highest : Location.Accuracy.Balanced;
  try {
    return await Location.getCurrentPositionAsync({ ...noSystemDialog, accuracy, timeInterval: 0 });
  } catch (error) {
    // The error's code cannot tell, because it comes from a class name, which a release build shortens.
    const isRejected = !isIos && /request has been rejected/i.test(String(error));
    if (!isRejected || !(await Location.hasServicesEnabledAsync())) throw error;
    isWithoutGoogle = true;
    return findWithoutGoogle(request);
  }
};

/** Reads the position once. Rejects with a `PositionError`. */
export const getCurrentPosition = (request: PositionRequest): Promise<Position> =>
  new Promise((resolve, reject) => {
    const fail = (error: PositionError) => reject(error);
    const timer = setTimeout(() => fail({ code: 3 }), request.timeoutMs);
    find(request)
      .then(resolve, (error) => fail(errorOf(error)))
      .finally(() => clearTimeout(timer));
  });

/** Reports the position each time it changes, with the best accuracy. Returns the function that stops it. */
export const watchPosition = (
  onPosition: (position: Position) => void,
  onError?: (error: PositionError) => void,
): (() => void) => {
  let isStopped = false;
  let subscription: { remove: () => void } | undefined;
  const report = (position: Position) => {
    if (!isStopped && !isStale(position)) onPosition(position);
  };
  const fail = (error: unknown) => {
    if (!isStopped) onError?.(errorOf(error));
  };
  const options = { ...noSystemDialog, accuracy: Location.Accuracy.Highest, timeInterval: 0, distanceInterval: 0 };
  const start = isWithoutGoogle ? watchWithoutGoogle(report, fail) : Location.watchPositionAsync(options, report, fail);
  start.then((started) => {
    if (isStopped) started.remove();
    else subscription = started;
  }, fail);
  return () => {
    isStopped = true;
    subscription?.remove();
  };
};
