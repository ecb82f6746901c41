import type { AuthSession } from '@/api/types/authSession';
import type { StorageSlot } from '@/core/storage';

/** An account's two tokens on the device. */
export function createTokenPair(access: StorageSlot, refresh: StorageSlot) {
  let changing: Promise<unknown> = Promise.resolve();

  return {
    access: () => access.get(),
    /** Without an access token beside it, it is nobody's. */
    refresh: async () => (await access.get()) && refresh.get(),

    /** The refresh token first: should the app end here, the session can still be renewed. */
    async store({ access_token, refresh_token }: AuthSession) {
      if (refresh_token) await refresh.set(refresh_token);
      await access.set(access_token);
    },

    async clear() {
      try {
        await access.clear();
      } finally {
        await refresh.clear();
      }
    },

    /** Whoever changes the tokens waits for the change before, so that no two of them mix. */
    inTurn<T>(change: () => Promise<T>) {
      const done = changing.then(change);
      changing = done.catch(() => null);
      return done;
    },
  };
}
