import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /**
     * Changes that were sent and never answered, each with its last try. They outlive a sign-out: whoever comes back must
     * not pay twice. Their names tell nothing of the member.
     */
    openTries: Record<string, Try | undefined>;
  }
}

/** By the server's clock. */
export type Try = {
  began: number;
  /** When another change began that leaves the same traces: later ones are not of this try. */
  ended?: number;
  /** What such changes have in common. */
  kind: string;
};

export const openTries = defineModel('openTries', { state: {} });
