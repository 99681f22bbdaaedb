import * as Location from 'expo-location';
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

const find = async ({ isExact, maximumAgeMs }: PositionRequest): Promise<Position> => {
  const lastPosition = maximumAgeMs > 0 && (await Location.getLastKnownPositionAsync({ maxAge: maximumAgeMs }));
  if (lastPosition) return lastPosition;
  const accuracy = isExact ? Location.Accuracy.Highest : Location.Accuracy.Balanced;
  return Location.getCurrentPositionAsync({ ...noSystemDialog, accuracy, timeInterval: 0 });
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
  let subscription: Location.LocationSubscription | undefined;
  const fail = (error: unknown) => {
    if (!isStopped) onError?.(errorOf(error));
  };
  Location.watchPositionAsync(
    { ...noSystemDialog, accuracy: Location.Accuracy.Highest, timeInterval: 0, distanceInterval: 0 },
    (position) => {
      if (!isStopped && !isStale(position)) onPosition(position);
    },
    fail,
  ).then((started) => {
    if (isStopped) started.remove();
    else subscription = started;
  }, fail);
  return () => {
    isStopped = true;
    subscription?.remove();
  };
};
