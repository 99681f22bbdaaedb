import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    /**
     * The last try of each change whose outcome is not certain, by a hash of the change's `id`. `changeOnce` keeps them
     * here. A logout does not remove them: the member may sign in again and must not pay twice.
     */
    openTries: Record<string, Try | undefined>;
  }
}

/** One attempt to make a change. Its times are the server's, in milliseconds. */
export type Try = {
  began: number;
  /** When the next change of the same kind was sent. Later records on the server belong to that one. */
  ended?: number;
  /**
   * Whether the server may still be working on the request: the response has not arrived yet, or did not arrive in
   * time. It stays true if the app was closed in between.
   */
  isPending?: boolean;
  /** A hash of the `kind` that `changeOnce` was called with. */
  kind: string;
};

export const openTries = defineModel('openTries', { state: {} });
