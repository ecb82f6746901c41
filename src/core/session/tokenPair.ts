import type { AuthSession } from '@/api/types/authSession';
import type { SecureSlot } from '@/core/storage/storage';

/** An account's two tokens on the device. */
export function createTokenPair(access: SecureSlot, refresh: SecureSlot) {
  let changing: Promise<unknown> = Promise.resolve();

  return {
    access: () => access.get(),
    /** Without an access token it doesn't count: it was left by a sign-out that was cut short. */
    refresh: async () => (await access.get()) && refresh.get(),

    /** The refresh token first: if the app ends in between, the old access token can still be renewed. */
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

    /** For an account that is about to leave: an app that closes now begins without it. */
    async keepInMemory() {
      await access.keepInMemory();
      await refresh.keepInMemory();
    },

    /** Makes changes one after the other, so that no two of them mix. */
    inTurn<T>(change: () => Promise<T>) {
      const done = changing.then(change);
      changing = done.catch(() => null);
      return done;
    },
  };
}
