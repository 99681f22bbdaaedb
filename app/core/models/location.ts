import { defineModel } from '@/core/store';
import type { Position } from '@/platform/position';

declare module '@/core/store' {
  interface RootState {
    /** Empty until the first position of a run; without a timestamp when it was not taken by the phone. */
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
