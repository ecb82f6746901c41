import type { AuthSession } from '@/api/types/authSession';
import type { SecureSlot } from '@/core/storage/storage';

/** The access and refresh tokens stored on the device. */
export function createTokenPair(access: SecureSlot, refresh: SecureSlot) {
  let changing: Promise<unknown> = Promise.resolve();

  return {
    access: () => access.get(),
    /** Null if there is no access token: then an interrupted sign-out has left the refresh token behind. */
    refresh: async () => (await access.get()) && refresh.get(),

    /** Stores the refresh token first: if the app is closed in between, the old access token can still be renewed. */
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

    /** For a sign-out: deletes the tokens from the device but keeps them for its request, in case the app is closed now. */
    async keepInMemory() {
      await access.keepInMemory();
      await refresh.keepInMemory();
    },

    /** Runs changes one after the other, so that they don't mix the tokens of two accounts. */
    inTurn<T>(change: () => Promise<T>) {
      const done = changing.then(change);
      changing = done.catch(() => null);
      return done;
    },
  };
}
