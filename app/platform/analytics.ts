import {
  getAnalytics,
  logEvent as log,
  setAnalyticsCollectionEnabled,
  setSessionTimeoutDuration,
  setUserProperty as setProperty,
} from '@react-native-firebase/analytics';

type Fields = Record<string, unknown>;

/** Runs the work and ignores its errors, because a failure of the analytics must not affect the app. */
const quietly = (work: () => unknown): void => {
  Promise.resolve()
    .then(work)
    .catch(() => undefined);
};

export const sendEvent = (name: string, fields: Fields): void =>
  quietly(() => log(getAnalytics(), name as never, fields));
export const sendUserProperty = (name: string, value: string | null): void =>
  quietly(() => setProperty(getAnalytics(), name, value));
export const setCollectionEnabled = (enabled: boolean, sessionTimeoutMs?: number): void =>
  quietly(async () => {
    await setAnalyticsCollectionEnabled(getAnalytics(), enabled);
    if (sessionTimeoutMs) await setSessionTimeoutDuration(getAnalytics(), sessionTimeoutMs);
  });
