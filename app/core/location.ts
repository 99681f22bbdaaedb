import { backToTop, navigationRef } from '@/core/navigation';
import { createAction, type Action } from '@/core/store';
import { delay } from '@/core/time';
import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { openPhoneSettings } from '@/platform/links';
import { askPermission, readPermission, type PermissionName, type PermissionState } from '@/platform/permissions';
import { isIos } from '@/platform/phone';
import { readPosition, watchPosition, type Position, type PositionError } from '@/platform/position';

export const CAMERA_PERMISSION: PermissionName = 'camera';
export const LOCATION_PERMISSION: PermissionName = 'location';

type PermissionAnswers = {
  onUnavailable?: () => void;
  onGranted?: () => void;
  onCheckBlocked?: () => void;
  onRequestBlocked?: () => void;
  onCheckDenied?: () => void;
  onRequestDenied?: () => void;
  /** After the answer's own callback. Silent about a refusal that was not followed by a request. */
  onResult?: (result: PermissionState) => void;
  onError?: (error: unknown) => void;
};
type PermissionOptions = PermissionAnswers & { permission?: PermissionName };

export const checkPermission = async ({
  permission,
  requestAfterDenied = false,
  ...on
}: PermissionOptions & { requestAfterDenied?: boolean }): Promise<void> => {
  if (!permission) return;
  const fail = (error: unknown) => void on.onError?.(error);
  const checked = await readPermission(permission).catch(fail);
  if (checked === 'denied') {
    on.onCheckDenied?.();
    if (!requestAfterDenied) return;
    const asked = await askPermission(permission).catch(fail);
    if (asked === 'denied') on.onRequestDenied?.();
    if (asked === 'blocked') on.onRequestBlocked?.();
    tell(asked, on);
  } else {
    if (checked === 'blocked') on.onCheckBlocked?.();
    tell(checked, on);
  }
};

const tell = (state: PermissionState | void, on: PermissionAnswers): void => {
  if (state === 'unavailable') on.onUnavailable?.();
  if (state === 'granted') on.onGranted?.();
  if (state) on.onResult?.(state);
};

export const checkAndRequestPermission = (options: PermissionOptions): Promise<void> =>
  checkPermission({ ...options, requestAfterDenied: true });

export const checkAndRequestLocationPermission = (options: PermissionOptions): Promise<void> =>
  checkAndRequestPermission({ permission: LOCATION_PERMISSION, ...options });

export const LOCATION_ALERT_TITLE: TextKey = 'campaignDetail.locationPermissionTitle';
export const LOCATION_ALERT_CONTENT: TextKey = isIos
  ? 'campaignDetail.iOSDeviceLocationContent'
  : 'campaignDetail.androidDeviceLocationContent';

/** Whether the member wants to go to the phone's settings; the caller opens them. */
export const showCustomLocationAlert = (): Promise<boolean> =>
  new Promise((resolve) =>
    showAlert({
      title: t(LOCATION_ALERT_TITLE),
      message: t(LOCATION_ALERT_CONTENT),
      buttons: [
        { text: t('campaignDetail.cancel'), onPress: () => resolve(false) },
        { text: t('campaignDetail.settings'), onPress: () => resolve(true) },
      ],
      cancelable: false,
    }),
  );

let isLocationAlertShown = false;

/** For a phone that cannot tell where it is: nothing that needs the position goes on. */
const showLocationAlert = (): void => {
  if (isLocationAlertShown) return;
  isLocationAlertShown = true;
  const leave = () => {
    isLocationAlertShown = false;
    backToTop();
  };
  showAlert({
    title: t(LOCATION_ALERT_TITLE),
    message: t(LOCATION_ALERT_CONTENT),
    buttons: [{ text: t('enable_cancel'), onPress: leave }],
    cancelable: false,
  });
};

/** A stored position younger than this counts as the present one. */
export const LOCATION_CACHE_TIME = 300_000;

const notAvailable = 2;
const notInTime = 3;

type Dispatch = (action: Action) => void;

const keep = (location: Position, dispatch?: Dispatch): void =>
  dispatch?.(createAction('location/updateLastLocation')({ location }));

type Search = {
  onSuccess?: (position: Position) => void;
  dispatch?: Dispatch;
  onWatchError?: (error: PositionError) => void;
  /** Asked when a second of watching has brought nothing. */
  isGivenUp?: () => boolean;
  lastTryMs: number;
  /** The first rough try failed, and not for want of time. */
  onRefused: (error: PositionError) => void;
  onLastError: (error: PositionError) => void;
};

/** The best position of one second, else a rough one, for which a slow phone gets a second try. */
const search = async (wish: Search): Promise<void> => {
  let exact = undefined as Position | undefined;
  const stopWatching = watchPosition((position) => (exact = position), wish.onWatchError);
  await delay(1000);
  stopWatching();
  if (exact?.coords.latitude) {
    wish.onSuccess?.(exact);
    keep(exact, wish.dispatch);
    return;
  }
  if (wish.isGivenUp?.()) return;
  const ask = (timeoutMs: number) => readPosition({ maximumAgeMs: 0, timeoutMs });
  const rough = await ask(3000).catch((error: PositionError) =>
    error.code === notInTime ? ask(wish.lastTryMs).catch(wish.onLastError) : wish.onRefused(error),
  );
  if (!rough) return;
  keep(rough, wish.dispatch);
  wish.onSuccess?.(rough);
};

type OnPosition = (position: Position) => void;
/** Told `true` when the phone has no position to give, whatever the member allows. */
type OnDenied = (isUnavailable?: boolean) => void;

/** Asks for the permission when it may still be asked for, then takes one position. */
export const getLocation = async (
  onSuccess?: OnPosition,
  onError?: (error: unknown) => void,
  onStart?: () => void,
  onDenied?: OnDenied,
  dispatch?: Dispatch,
): Promise<void> => {
  const fail = (error: unknown) => void onError?.(error);
  const checked = await readPermission(LOCATION_PERMISSION).catch(fail);
  const state = checked === 'denied' ? await askPermission(LOCATION_PERMISSION).catch(fail) : checked;
  if (!state) return;
  if (state === 'granted') await takePosition(onSuccess, onError, onStart, onDenied, dispatch);
  else if (state === 'unavailable') onDenied?.(true);
  // The system's own question has just been answered: the app does not ask once more.
  else if (onDenied || checked === 'denied') onDenied?.();
  else if (await showCustomLocationAlert()) openPhoneSettings().catch(() => undefined);
};

const takePosition: typeof getLocation = async (onSuccess, onError, onStart, onDenied, dispatch) => {
  let outcome: 'found' | 'failed' | undefined;

  /** Learns whether the phone tells its position at all, while the search is already under way. */
  const probe = async () => {
    try {
      await readPosition({ isExact: true, maximumAgeMs: 0, timeoutMs: 3000 });
      if (!outcome) onStart?.();
    } catch (error) {
      const { code } = error as PositionError;
      if (outcome === 'found' || code === notInTime) return;
      if (code === notAvailable) showLocationAlert();
      else onDenied?.(true);
      // Who has been told once hears of no later failure.
      if (code === notAvailable || onDenied) outcome = 'failed';
    }
  };
  if (isIos && onStart) onStart();
  else probe();

  const succeed = (position: Position) => {
    outcome = 'found';
    onSuccess?.(position);
  };
  const fail = (error: PositionError) => {
    if (!outcome) onError?.(error);
    outcome = 'failed';
  };
  await search({ onSuccess: succeed, dispatch, lastTryMs: 10_000, onRefused: fail, onLastError: fail });
};

type Listeners = { onSuccess?: OnPosition; onFail?: (error: PositionError) => void; dispatch?: Dispatch };

/** One plain position after a pause, in which the phone may have found itself. */
export const getOnceGeo = async ({ onSuccess, onFail, dispatch }: Listeners): Promise<void> => {
  await delay(1000);
  const request = readPosition({ maximumAgeMs: 2500, timeoutMs: 6000 });
  const position = await request.catch((error: PositionError) => void onFail?.(error));
  if (!position) return;
  keep(position, dispatch);
  onSuccess?.(position);
};

/** The position, or the error in its place: it never rejects. */
export const getLastLocation = (): Promise<Position | PositionError> =>
  readPosition({ maximumAgeMs: 30_000, timeoutMs: 5000 }).catch((error: PositionError) => error);

const recentMs = 60_000;

/** A new position, unless the given one is recent. */
export const getAndUpdateGeo = async ({
  lastLocation,
  onFail,
  ...wish
}: Listeners & { lastLocation?: Partial<Position> }): Promise<void> => {
  if (lastLocation?.timestamp && Date.now() - lastLocation.timestamp < recentMs) return;
  let isStopped = false;
  const stop = () => {
    isStopped = true;
    stopLocationUpdates();
    showLocationAlert();
  };
  await search({
    ...wish,
    onWatchError: ({ code }) => code === notAvailable && stop(),
    isGivenUp: () => isStopped,
    lastTryMs: 15_000,
    onRefused: stop,
    onLastError: (error) => onFail?.(error),
  });
};

const updatePauseMs = 10_000;
let updates: ReturnType<typeof setInterval> | undefined;

/** Keeps the position fresh for as long as the scanner is the screen on top. */
export const startLocationUpdates = (dispatch: Dispatch): void => {
  updates ??= setInterval(() => {
    const isScanning = navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'Scanner';
    if (isScanning) getAndUpdateGeo({ dispatch });
    else stopLocationUpdates();
  }, updatePauseMs);
};

export const stopLocationUpdates = (): void => {
  clearInterval(updates);
  updates = undefined;
};
