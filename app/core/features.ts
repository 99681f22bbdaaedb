/** The features that the server can switch off, at once or at a time that it announces. */
export const FEATURE = {
  GS1HK: 'gs1hk',
  POINT_CONVERSION: 'point_conversion',
  REGISTRATION: 'registration',
  PHOTO_TAKING: 'photo_taking',
  BARCODE_SCANNING: 'barcode_scanning',
  QR_SCANNING: 'qr_scanning',
  RECEIPT_CAPTURE: 'receipt_capture',
  FRIEND_REFERRAL: 'friend_referral',
  STEPS: 'steps',
  TRAMEX_RIDES: 'tramex_rides',
  MYLF_SHUTDOWN_REMARK: 'mylf_shutdown_remark',
  SHUTDOWN_SCREEN: 'shutdown_screen',
} as const;
export type Feature = (typeof FEATURE)[keyof typeof FEATURE];

export type FeatureState = { enabled: boolean; nextTransitionAt: string | null };
export type Features = { [feature: string]: FeatureState };

/** After an announced change, the app waits this long before it loads the states again. */
export const TRANSITION_REFETCH_BUFFER_MS = 2000;

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
const textOrNull = (value: unknown): string | null => (typeof value === 'string' ? value : null);

/** Ignores entries whose `enabled` is no boolean. A feature without an entry is on. */
export const parseFeatureStatesResponse = (
  body: unknown,
): { features: Features; serverTime: string | null } | undefined => {
  if (!isRecord(body) || !isRecord(body.features)) return undefined;
  const features: Features = {};
  for (const [key, entry] of Object.entries(body.features)) {
    if (typeof entry?.enabled !== 'boolean') continue;
    features[key] = { enabled: entry.enabled, nextTransitionAt: textOrNull(entry.next_transition_at) };
  }
  return { features, serverTime: textOrNull(body.server_time) };
};

const parseTime = (text: string | null | undefined): number | undefined => {
  const time = text ? Date.parse(text) : NaN;
  return Number.isNaN(time) ? undefined : time;
};

export const getServerOffsetMs = (serverTime: string | null, fetchedAt: number): number => {
  const time = parseTime(serverTime);
  return time === undefined ? 0 : time - fetchedAt;
};

/** The time until the next announced change. Undefined if there is none. */
export const getMsUntilNextTransition = (
  features: Features,
  serverOffsetMs = 0,
  now = Date.now(),
): number | undefined => {
  const serverNow = now + serverOffsetMs;
  const upcoming = Object.values(features)
    .map(({ nextTransitionAt }) => parseTime(nextTransitionAt))
    .filter((time): time is number => time !== undefined && time > serverNow);
  return upcoming.length > 0 ? Math.min(...upcoming) - serverNow : undefined;
};

export const isFeatureEnabled = (features: Features | undefined, key: string, fallback = true): boolean =>
  features?.[key]?.enabled ?? fallback;

export const isFeatureRetired = (features: Features | undefined, key?: string): boolean =>
  !!key && !isFeatureEnabled(features, key);

/** The modes of the scanner. It reads QR codes in the recycling mode, with the flag `isQrReceiptScanner`. */
export const SCAN_TYPE = { RECYCLING: 'RECYCLING', BARCODE: 'BARCODE', GREEN_DINING: 'GREEN_DINING' } as const;
export type ScanType = keyof typeof SCAN_TYPE;

/** The feature that a mode of the scanner belongs to. */
export const getScannerFeature = (scanType: string, isQrReceiptScanner = false): Feature | undefined => {
  if (scanType === 'BARCODE') return FEATURE.BARCODE_SCANNING;
  if (scanType === 'GREEN_DINING') return FEATURE.RECEIPT_CAPTURE;
  if (scanType !== 'RECYCLING') return undefined;
  return isQrReceiptScanner ? FEATURE.QR_SCANNING : FEATURE.PHOTO_TAKING;
};
