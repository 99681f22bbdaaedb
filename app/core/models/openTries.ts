import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /**
     * The last try of each change that got no response, by a hash of the change's name. `changeOnce` keeps them here. A
     * logout does not remove them: the member may sign in again and must not pay twice.
     */
    openTries: Record<string, Try | undefined>;
  }
}

/** One attempt to make a change. Its times are the server's, in milliseconds. */
export type Try = {
  began: number;
  /** When the next change of the same kind was sent. Later records on the server belong to that one. */
  ended?: number;
  /** A hash of the `kind` that `changeOnce` was called with. */
  kind: string;
};

export const openTries = defineModel('openTries', { state: {} });
