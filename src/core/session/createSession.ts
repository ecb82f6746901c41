import type { Account } from '@/api/types/account';
import type { AuthSession } from '@/api/types/authSession';
import type { FacebookSignIn } from '@/api/types/facebookSignIn';
import type { Permission } from '@/api/types/permission';
import { onActive } from '@/core/appState';
import { hasReason, apiStatus } from '@/core/server/failure';
import {
  type RealtimeEntity,
  reconnectRealtime,
  resumeRealtime,
  subscribeRealtime,
  notifyResumed,
} from '@/core/server/realtime';
import { createRetry } from '@/core/server/retry';
import { registerRenewer, renewSession } from '@/core/session/renewal';
import { nextSession, sessionNumber } from '@/core/session/sessionNumber';
import { createTokenPair } from '@/core/session/tokenPair';
import { createStore } from '@/core/storage/createStore';
import type { SecureSlot } from '@/core/storage/storage';

export type SessionUser = Required<Account>;

type FacebookCredential = Pick<FacebookSignIn, 'ticket' | 'nonce'>;

export type SessionGateway = {
  /** With Google. */
  signIn: (
    idToken: string,
    nonce: string | null,
    acceptsPolicies: boolean,
    inviteCode: string | null,
  ) => Promise<AuthSession>;
  signInWithFacebook: (
    credential: FacebookCredential,
    acceptsPolicies: boolean,
    inviteCode: string | null,
  ) => Promise<AuthSession>;
  signInWithPassword: (email: string, password: string) => Promise<AuthSession>;
  changePassword: (current: string, next: string) => Promise<unknown>;
  refresh: (refreshToken: string) => Promise<AuthSession>;
  /** Reads the account of the given token, by default of the stored one. */
  me: (accessToken?: string) => Promise<SessionUser>;
  signOut: () => Promise<unknown>;
  closeAccount: () => Promise<unknown>;
};

/** The session as components see it: a new object only when one of its fields changes. */
export type Session = {
  status: 'loading' | 'signedIn' | 'signedOut';
  user: SessionUser | null;
  /** There are tokens, but the server hasn't answered whose they are. Open pages treat the user as a guest meanwhile. */
  unreachable: boolean;
  can: (permission: Permission) => boolean;
  /** With Google. */
  signIn: (
    idToken: string,
    nonce?: string | null,
    acceptsPolicies?: boolean,
    inviteCode?: string | null,
  ) => Promise<SessionUser>;
  signInWithFacebook: (
    credential: FacebookCredential,
    acceptsPolicies?: boolean,
    inviteCode?: string | null,
  ) => Promise<SessionUser>;
  signInWithPassword: (email: string, password: string) => Promise<SessionUser>;
  changePassword: (current: string, next: string) => Promise<SessionUser>;
  /** Reads the account again; after a failure it retries by itself. */
  refreshUser: () => Promise<SessionUser>;
  signOut: () => Promise<void>;
  closeAccount: () => Promise<void>;
};

export type SessionInputs = {
  gateway: SessionGateway;
  access: SecureSlot;
  refresh: SecureSlot;
  /** Called when an account has left the device, to delete its other data. */
  onForget: () => void;
};

/** Signals after which the account is read again: its store, or the proof of its phone number, may have changed. */
const ACCOUNT_ENTITIES: RealtimeEntity[] = ['vendor_application', 'phone_check'];

/** The device failed to read its secure store, so nobody knows whether there are tokens. */
const UNREADABLE = Symbol();

/** Knows who is signed in. Only the user or a refusal by the server ends a session, never a missing answer. */
export function createSession({ gateway, access, refresh, onForget }: SessionInputs) {
  const tokens = createTokenPair(access, refresh);
  const retry = createRetry(restore);
  // Requests are numbered, so that a late answer doesn't replace that of a newer one.
  let reads = 0;
  let latestShown = 0;
  let signIns = 0;
  let latestSignIn = 0;
  /** A renewal got no answer. Until one succeeds, the server refuses requests with the expired token. */
  let renewalFailed = false;

  const operations = {
    signIn: async (idToken, nonce = null, acceptsPolicies = false, inviteCode = null) =>
      finishSignIn(gateway.signIn(idToken, nonce, acceptsPolicies, inviteCode)),
    signInWithFacebook: async (credential, acceptsPolicies = false, inviteCode = null) =>
      finishSignIn(gateway.signInWithFacebook(credential, acceptsPolicies, inviteCode)),
    signInWithPassword: async (email, password) => finishSignIn(gateway.signInWithPassword(email, password)),
    refreshUser,

    async changePassword(current, next) {
      const begun = sessionNumber();
      await gateway.changePassword(current, next);
      const { user } = session.get();
      const changed = user && { ...user, must_change_password: false };
      if (changed) showUser(changed, begun, ++reads);
      return refreshUser().catch((failure) => {
        if (changed) return changed; // the password was changed, only the account couldn't be read again
        throw failure;
      });
    },

    async signOut() {
      const begun = sessionNumber();
      try {
        await tokens.inTurn(() => tokens.keepInMemory()).catch(() => null); // `endIfCurrent` deletes what fails here
        await gateway.signOut();
      } finally {
        await endIfCurrent(begun);
      }
    },

    async closeAccount() {
      const begun = sessionNumber();
      await gateway.closeAccount();
      await endIfCurrent(begun);
    },
  } satisfies Partial<Session>;

  const session = createStore(record('loading', null));

  function record(status: Session['status'], user: SessionUser | null, unreachable = false): Session {
    return { status, user, unreachable, can: (permission) => !!user?.permissions.includes(permission), ...operations };
  }

  const show = (status: Session['status'], user: SessionUser | null) => session.set(record(status, user));

  function showUser(user: SessionUser, begun: number, read: number) {
    if (begun !== sessionNumber() || read < latestShown) return;
    latestShown = read;
    retry.reset();
    if (JSON.stringify(user) !== JSON.stringify(session.get().user)) show('signedIn', user);
  }

  /** Switches to another user, or to nobody. */
  function switchTo(user: SessionUser | null) {
    nextSession();
    retry.reset();
    show(user ? 'signedIn' : 'signedOut', user);
    reconnectRealtime();
  }

  /** Finishes a sign-in. It reads the account before it stores the tokens, so that a failure leaves the former session alone. */
  async function finishSignIn(opening: Promise<AuthSession>) {
    const own = ++signIns;
    const opened = await opening;
    const user = await gateway.me(opened.access_token);
    await tokens.inTurn(async () => {
      if (own < latestSignIn) throw new Error('Somebody else has signed in since');
      latestSignIn = own;
      const replaces = (await tokens.access().catch(() => UNREADABLE)) && session.get().user?.id !== user.id;
      try {
        await tokens.clear(); // if the app is closed now, it mustn't keep one token of each account
        await tokens.store(opened);
      } catch (failure) {
        await endSession();
        throw failure;
      }
      switchTo(user);
      if (replaces) onForget();
    });
    return user;
  }

  /** Ends the session, unless another one has begun since. */
  const endIfCurrent = (begun: number) =>
    tokens.inTurn(async () => {
      if (begun === sessionNumber()) await endSession();
    });

  async function endSession() {
    try {
      await tokens.clear();
    } finally {
      switchTo(null);
      onForget();
    }
  }

  /** Gets new tokens. Resolves to the access token, or to null if there is none. */
  async function renew() {
    const begun = sessionNumber();
    try {
      const former = await tokens.refresh();
      if (!former) return null;
      const opened = await gateway.refresh(former);
      await tokens.inTurn(async () => {
        if (begun === sessionNumber()) await tokens.store(opened);
      });
      resumeRealtime();
      if (renewalFailed) notifyResumed();
      renewalFailed = false;
    } catch (failure) {
      if (isRefusal(failure)) await endIfCurrent(begun);
      else {
        renewalFailed = true;
        retry.later();
      }
      if (begun === sessionNumber()) return null;
    }
    return tokens.inTurn(tokens.access);
  }

  async function refreshUser() {
    const begun = sessionNumber();
    const read = ++reads;
    try {
      const user = await gateway.me();
      showUser(user, begun, read);
      return user;
    } catch (failure) {
      const renewable = apiStatus(failure) !== 401 || (await tokens.refresh().catch(() => true));
      if (!renewable) await endIfCurrent(begun);
      else if (begun === sessionNumber()) retry.later();
      throw failure;
    }
  }

  /** Reads the account of the stored tokens. Without an answer it sets `unreachable` and retries. */
  async function restore() {
    const begun = sessionNumber();
    const token = await tokens.access().catch(() => UNREADABLE);
    const unanswered = token ? await refreshUser().then(() => false, isUnanswered) : false;
    const now = session.get();
    if (begun !== sessionNumber() || now.user) return;
    const unreachable = unanswered && token !== UNREADABLE;
    if (now.status === 'loading' || now.unreachable !== unreachable)
      session.set(record('signedOut', null, unreachable));
  }

  return {
    session,
    /** Restores the session and keeps it up to date; returns the function that stops it. */
    start: () => {
      const ends = [
        registerRenewer(renew),
        subscribeRealtime({
          signal: ({ entity }) => void (ACCOUNT_ENTITIES.includes(entity) && restore()),
          resumed: () => void restore(),
          refused: async () => {
            const begun = sessionNumber();
            if (!(await renewSession()) && begun === sessionNumber()) retry.later();
          },
        }),
        onActive(() => {
          if (!retry.pending()) return;
          retry.reset();
          void restore();
        }),
      ];
      void restore();
      return () => {
        ends.forEach((end) => end());
        retry.reset();
        nextSession();
      };
    },
  };
}

/** Whether the server has refused the tokens. A busy server, a timeout or a proxy's answer says nothing about them. */
function isRefusal(failure: unknown) {
  const status = apiStatus(failure) ?? 0;
  const aboutTokens = status >= 400 && status < 500 && ![404, 408, 429].includes(status);
  return status === 401 || (aboutTokens && hasReason(failure));
}

/** A 401 that reaches this point means that the renewal got no answer: a refused renewal has ended the session already. */
const isUnanswered = (failure: unknown) => apiStatus(failure) === 401 || !isRefusal(failure);
