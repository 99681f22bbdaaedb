import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /** Changes that were sent and never answered, each with the time at which its last try began. */
    openTries: Record<string, number | undefined>;
  }
}

export const openTries = defineModel('openTries', { state: {}, resetOn: 'users/logoutUser' });
