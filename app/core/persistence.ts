import type { Store } from 'redux';
import { readEntry, writeEntry } from '@/core/storage';
import type { RootState } from '@/core/store';
import { currentAppState } from '@/platform/appState';

const entry = 'root';
const writePauseMs = 300;

/** The slices that are stored on the phone: the whole slice, or only the named fields. */
const persistedSlices: { [N in keyof RootState]?: readonly (keyof RootState[N])[] | 'whole' } = {
  users: [
    'accessToken',
    'refreshToken',
    'userInfo',
    'availablePoints',
    'isLogin',
    'displayName',
    'appInstallationID',
    'AFCConfig',
    'pushToken',
    'carbonInfo',
    'userSignUp',
  ],
  settings: 'whole',
  stepCampaignModel: ['iOSHealthRequested', 'androidHealthRequested'],
  featureStates: 'whole',
  openTries: 'whole',
  rewardCode: ['isCouponDue', 'isWelcomed'],
  // The rewards for scanned products, until the member has collected them.
  barcode: ['barcodeCoupons', 'relatedBrands', 'submitProductCount', 'transactionOfflineEventType'],
};

type Slices = Record<string, Record<string, unknown>>;

const pick = (slice: Record<string, unknown>, fields: readonly string[] | 'whole') =>
  fields === 'whole'
    ? slice
    : Object.fromEntries(fields.filter((name) => slice?.[name] !== undefined).map((name) => [name, slice[name]]));

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads the stored slices, for the `initialState` of `createModelApp`. */
export const readPersistedState = (): Slices => {
  const stored = readEntry(entry);
  if (!isRecord(stored)) return {};
  const slices: Slices = {};
  for (const [name, fields] of Object.entries(persistedSlices)) {
    const slice = stored[name];
    if (isRecord(slice)) slices[name] = pick(slice, fields as readonly string[] | 'whole');
  }
  return slices;
};

/**
 * Stores the slices shortly after each change, so that several changes in a row are written once. `writeNow` does not
 * wait, for example when the app goes to the background.
 */
export const persistState = (store: Store<RootState>): { writeNow: () => void } => {
  const names = Object.keys(persistedSlices) as (keyof RootState)[];
  let written = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const writeNow = () => {
    clearTimeout(timer);
    timer = undefined;
    const state = store.getState();
    if (names.every((name) => state[name] === written[name])) return;
    written = state;
    const slices = names
      .filter((name) => state[name])
      .map((name) => [name, pick(state[name] as never, persistedSlices[name] as readonly string[] | 'whole')]);
    writeEntry(entry, Object.fromEntries(slices));
  };

  store.subscribe(() => {
    const state = store.getState();
    // Android runs no timers in the background, and may close the app there. `changeOnce` sends its request right after
    // it has stored the try.
    if (currentAppState() === 'background' || state.openTries !== written.openTries) writeNow();
    else if (!timer && names.some((name) => state[name] !== written[name])) timer = setTimeout(writeNow, writePauseMs);
  });
  return { writeNow };
};
