import { defineModel } from '@/core/store';
import type { Position } from '@/platform/position';

declare module '@/core/store' {
  interface RootState {
    /**
     * Empty until the app has a position. Only a position of the phone has a timestamp: the map may store its
     * default location instead.
     */
    location: { lastLocation: Partial<Position> };
  }
  interface Actions {
    'location/updateLastLocation': { location: Partial<Position> };
  }
}

export const location = defineModel('location', {
  state: { lastLocation: {} },
  reducers: {
    updateLastLocation: (state, { payload }) =>
      payload.location.coords?.longitude ? { ...state, lastLocation: payload.location } : state,
  },
});
