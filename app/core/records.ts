import { logException } from '@/core/errorReports';

type Identified = { id?: number | string | null };

/** Converts a server record with `read`. Returns undefined if the record has no `id` or if `read` throws. */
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

/** Converts a list of server records and leaves out the invalid ones. Without `read`, the records stay as they are. */
export const readRecords = <R extends Identified, T = R>(
  records: readonly (R | null | undefined)[] | null | undefined,
  read: (record: R) => T = (record) => record as unknown as T,
): T[] => (Array.isArray(records) ? records : []).flatMap((record) => readRecord(record, read) ?? []);
