import { phoneSetting, registerControl } from '@/platform/bridge';
import { listeners } from '@/platform/listeners';
import { getPermission } from '@/platform/permissions';
import type { Position, PositionError, PositionRequest } from '@/platform/position';

declare module '@/platform/bridge' {
  interface Controls {
    /** With a `code`, the phone simulator reports this error instead of the position. */
    position: { latitude: number; longitude: number; code?: 1 | 2 | 3 };
  }
}

const moves = listeners<void>();
let place = phoneSetting('position', { latitude: 22.2819, longitude: 114.1581 });
registerControl('position', (next) => {
  place = next;
  moves.notify();
});

const readPosition = async (): Promise<Position | PositionError> => {
  const { code, latitude, longitude } = place;
  if ((await getPermission('location')) !== 'granted') return { code: 1 };
  return code ? { code } : { coords: { latitude, longitude }, timestamp: Date.now() };
};

export const getCurrentPosition = async ({ timeoutMs }: PositionRequest): Promise<Position> => {
  const seen = await readPosition();
  if (seen.coords) return seen;
  if (seen.code === 3) await new Promise((resolve) => setTimeout(resolve, timeoutMs));
  throw seen;
};

export const watchPosition = (
  onPosition: (position: Position) => void,
  onError?: (error: PositionError) => void,
): (() => void) => {
  let isOver = false;
  const reportPosition = async () => {
    const seen = await readPosition();
    if (isOver) return;
    if (seen.coords) onPosition(seen);
    else if (seen.code !== 3) onError?.(seen); // Watching has no timeout.
  };
  reportPosition();
  const stop = moves.add(reportPosition);
  return () => {
    isOver = true;
    stop();
  };
};
