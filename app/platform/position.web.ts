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

const positionListeners = listeners<void>();
let simulated = phoneSetting('position', { latitude: 22.2819, longitude: 114.1581 });
registerControl('position', (next) => {
  simulated = next;
  positionListeners.notify();
});

const readPosition = async (): Promise<Position | PositionError> => {
  const { code, latitude, longitude } = simulated;
  if ((await getPermission('location')) !== 'granted') return { code: 1 };
  return code ? { code } : { coords: { latitude, longitude }, timestamp: Date.now() };
};

export const getCurrentPosition = async ({ timeoutMs }: PositionRequest): Promise<Position> => {
  const current = await readPosition();
  if (current.coords) return current;
  if (current.code === 3) await new Promise((resolve) => setTimeout(resolve, timeoutMs));
  throw current;
};

export const watchPosition = (
  onPosition: (position: Position) => void,
  onError?: (error: PositionError) => void,
): (() => void) => {
  let isOver = false;
  const reportPosition = async () => {
    const current = await readPosition();
    if (isOver) return;
    if (current.coords) onPosition(current);
    else if (current.code !== 3) onError?.(current); // Watching has no timeout.
  };
  reportPosition();
  const stop = positionListeners.add(reportPosition);
  return () => {
    isOver = true;
    stop();
  };
};
