import type { Store } from 'redux';
import { readEntry, writeEntry } from '@/core/keyValues';
import type { RootState } from '@/core/store';

const entry = 'root';
const writePauseMs = 300;

/** The slices that outlive a run, each whole or only with the named fields. */
const kept: { [N in keyof RootState]?: readonly (keyof RootState[N])[] | 'whole' } = {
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
  // Won, and not collected yet.
  barcode: ['barcodeCoupons', 'relatedBrands', 'submitProductCount', 'transactionOfflineEventType'],
};

type Slices = Record<string, Record<string, unknown>>;

const pick = (slice: Record<string, unknown>, fields: readonly string[] | 'whole') =>
  fields === 'whole'
    ? slice
    : Object.fromEntries(fields.filter((name) => slice?.[name] !== undefined).map((name) => [name, slice[name]]));

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What an earlier run has left, by slice; the models lay it over their defaults. */
export const readKeptState = (): Slices => {
  const stored = readEntry(entry);
  if (!isRecord(stored)) return {};
  const slices: Slices = {};
  for (const [name, fields] of Object.entries(kept)) {
    const slice = stored[name];
    if (isRecord(slice)) slices[name] = pick(slice, fields as readonly string[] | 'whole');
  }
  return slices;
};

/** Writes the kept slices whenever they have changed, a short while later so that a burst is written once. */
export const keepState = (store: Store<RootState>): { writeNow: () => void } => {
  const names = Object.keys(kept) as (keyof RootState)[];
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
      .map((name) => [name, pick(state[name] as never, kept[name] as readonly string[] | 'whole')]);
    writeEntry(entry, Object.fromEntries(slices));
  };

  store.subscribe(() => {
    const state = store.getState();
    if (!timer && names.some((name) => state[name] !== written[name])) timer = setTimeout(writeNow, writePauseMs);
  });
  return { writeNow };
};
