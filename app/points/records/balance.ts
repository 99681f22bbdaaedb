/** Points that expire soon, as they stood at a moment. */
export type PointSnapshot = { points: number; snapshotAt: string | null };

/** Nothing to show unless a positive number of points is told. */
export const parsePointSnapshot = (
  snapshot?: { points?: unknown; snapshot_at?: unknown } | null,
): PointSnapshot | null => {
  const points = Number(snapshot?.points ?? 0);
  if (!Number.isFinite(points) || points <= 0) return null;
  return { points, snapshotAt: typeof snapshot?.snapshot_at === 'string' ? snapshot.snapshot_at : null };
};
