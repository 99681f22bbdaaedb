import { logException } from '@/core/errorReports';

type Identified = { id?: number | string | null };

/** A server record as the app reads it; nothing when it has no `id` or cannot be read. */
export const readRecord = <R extends Identified, T>(
  record: R | null | undefined,
  read: (record: R) => T,
): T | undefined => {
  if (record?.id == null) return undefined;
  try {
    return read(record);
  } catch (error) {
    logException(error);
    return undefined;
  }
};

/** What can be read of a list: one bad record does not take the others with it. Without `read` they stay as they are. */
export const readRecords = <R extends Identified, T = R>(
  records: readonly (R | null | undefined)[] | null | undefined,
  read: (record: R) => T = (record) => record as unknown as T,
): T[] => (Array.isArray(records) ? records : []).flatMap((record) => readRecord(record, read) ?? []);
