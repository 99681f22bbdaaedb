import { getBaseFormattedDate, hongKongTime } from '@/core/dates';
import { t } from '@/localisation/i18n';

/** The sum of the member's expiring points, and when the server has calculated it. */
export type PointSnapshot = { points: number; snapshotAt: string | null };

/** Returns null if the server does not send a positive number of points. */
export const parsePointSnapshot = (
  snapshot?: { points?: unknown; snapshot_at?: unknown } | null,
): PointSnapshot | null => {
  const points = Number(snapshot?.points ?? 0);
  if (!Number.isFinite(points) || points <= 0) return null;
  return { points, snapshotAt: typeof snapshot?.snapshot_at === 'string' ? snapshot.snapshot_at : null };
};

type PointStatus = { points: number; expiration_date?: string | null };

/** The only row of expiring points if the server sends no list of them. */
export const getSnapshotBreakdownRow = (
  statuses?: readonly PointStatus[] | null,
  snapshot?: PointSnapshot | null,
): { points: number } | null => (statuses?.length || !snapshot ? null : { points: snapshot.points });

/** The expiring points with their expiry dates, earliest first. */
export const expiringPoints = (statuses?: readonly PointStatus[] | null, snapshot?: PointSnapshot | null) => {
  const snapshotRow = getSnapshotBreakdownRow(statuses, snapshot);
  if (snapshotRow) return [{ ...snapshotRow, date: t('lf_points_expired_status') }];
  const dayOf = ({ expiration_date: day }: PointStatus) => day ?? '';
  return [...(statuses ?? [])]
    .sort((a, b) => dayOf(a).localeCompare(dayOf(b)))
    .map((status) => ({ points: status.points, date: getBaseFormattedDate(hongKongTime(status.expiration_date)) }));
};
