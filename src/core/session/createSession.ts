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
  /** The account of the token given, or else of the stored one. */
  me: (accessToken?: string) => Promise<SessionUser>;
  signOut: () => Promise<unknown>;
  closeAccount: () => Promise<unknown>;
};

/** A new object whenever one of its facts changes, and only then. */
export type Session = {
  status: 'loading' | 'signedIn' | 'signedOut';
  user: SessionUser | null;
  /** Tokens are held, but no answer has told whose: open pages serve a guest meanwhile, and nobody is asked to sign in. */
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
  /** After a failure it is repeated by itself until it succeeds. */
  refreshUser: () => Promise<SessionUser>;
  signOut: () => Promise<void>;
  closeAccount: () => Promise<void>;
};

export type SessionInputs = {
  gateway: SessionGateway;
  access: SecureSlot;
  refresh: SecureSlot;
  /** Drops what else is known of the account. */
  onForget: () => void;
};

/** The store that it runs, or its phone number and whether that is proven. */
const CHANGES_THE_ACCOUNT: RealtimeEntity[] = ['vendor_application', 'phone_check'];

/** The device's store failed, so there may be tokens or none. */
const UNREADABLE = Symbol();

/** Who is signed in. It ends only when the user or the server says so, never for want of an answer. */
export function createSession({ gateway, access, refresh, onForget }: SessionInputs) {
  const tokens = createTokenPair(access, refresh);
  const retry = createRetry(restore);
  let reads = 0;
  let latestShown = 0;
  let signIns = 0;
  let latestSignIn = 0;
  /** Since a renewal got no answer, reads are refused. */
  let refused = false;

  const operations = {
    signIn: async (idToken, nonce = null, acceptsPolicies = false, inviteCode = null) =>
      establish(gateway.signIn(idToken, nonce, acceptsPolicies, inviteCode)),
    signInWithFacebook: async (credential, acceptsPolicies = false, inviteCode = null) =>
      establish(gateway.signInWithFacebook(credential, acceptsPolicies, inviteCode)),
    signInWithPassword: async (email, password) => establish(gateway.signInWithPassword(email, password)),
    refreshUser,

    async changePassword(current, next) {
      const begun = sessionNumber();
      await gateway.changePassword(current, next);
      const { user } = session.get();
      const changed = user && { ...user, must_change_password: false };
      if (changed) showRead(changed, begun, ++reads);
      return refreshUser().catch((failure) => {
        if (changed) return changed; // what the server accepted is no failure
        throw failure;
      });
    },

    async signOut() {
      const begun = sessionNumber();
      try {
        await tokens.inTurn(() => tokens.keepInMemory()).catch(() => null); // what can't be deleted now is tried again below
        await gateway.signOut();
      } finally {
        await forget(begun);
      }
    },

    async closeAccount() {
      const begun = sessionNumber();
      await gateway.closeAccount();
      await forget(begun);
    },
  } satisfies Partial<Session>;

  const session = createStore(record('loading', null));

  function record(status: Session['status'], user: SessionUser | null, unreachable = false): Session {
    return { status, user, unreachable, can: (permission) => !!user?.permissions.includes(permission), ...operations };
  }

  const show = (status: Session['status'], user: SessionUser | null) => session.set(record(status, user));

  function showRead(user: SessionUser, begun: number, read: number) {
    if (begun !== sessionNumber() || read < latestShown) return;
    latestShown = read;
    retry.rest();
    if (JSON.stringify(user) !== JSON.stringify(session.get().user)) show('signedIn', user);
  }

  /** Signs another user in, or nobody. */
  function change(user: SessionUser | null) {
    nextSession();
    retry.rest();
    show(user ? 'signedIn' : 'signedOut', user);
    reconnectRealtime();
  }

  /** The account is read before its tokens are stored: a sign-in that fails leaves the former session as it was. */
  async function establish(opening: Promise<AuthSession>) {
    const own = ++signIns;
    const opened = await opening;
    const user = await gateway.me(opened.access_token);
    await tokens.inTurn(async () => {
      if (own < latestSignIn) throw new Error('Somebody else has signed in since');
      latestSignIn = own;
      const replaces = (await tokens.access().catch(() => UNREADABLE)) && session.get().user?.id !== user.id;
      try {
        await tokens.clear(); // an app that ends here must not keep one token of each account
        await tokens.store(opened);
      } catch (failure) {
        await end();
        throw failure;
      }
      change(user);
      if (replaces) onForget();
    });
    return user;
  }

  const forget = (begun: number) =>
    tokens.inTurn(async () => {
      if (begun === sessionNumber()) await end();
    });

  async function end() {
    try {
      await tokens.clear();
    } finally {
      change(null);
      onForget();
    }
  }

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
      if (refused) notifyResumed();
      refused = false;
    } catch (failure) {
      if (isRefusal(failure)) await forget(begun);
      else {
        refused = true;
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
      showRead(user, begun, read);
      return user;
    } catch (failure) {
      const renewable = apiStatus(failure) !== 401 || (await tokens.refresh().catch(() => true));
      if (!renewable) await forget(begun);
      else if (begun === sessionNumber()) retry.later();
      throw failure;
    }
  }

  /** Reads whose tokens are stored; without an answer it says so, and tries again. */
  async function restore() {
    const begun = sessionNumber();
    const held = await tokens.access().catch(() => UNREADABLE);
    const unanswered = held ? await refreshUser().then(() => false, isUnanswered) : false;
    const now = session.get();
    if (begun !== sessionNumber() || now.user) return;
    const unreachable = unanswered && held !== UNREADABLE;
    if (now.status === 'loading' || now.unreachable !== unreachable)
      session.set(record('signedOut', null, unreachable));
  }

  return {
    session,
    /** Finds out who is signed in and keeps it right, until told to stop. */
    start: () => {
      const ends = [
        registerRenewer(renew),
        subscribeRealtime({
          signal: ({ entity }) => void (CHANGES_THE_ACCOUNT.includes(entity) && restore()),
          resumed: () => void restore(),
          refused: async () => {
            const begun = sessionNumber();
            if (!(await renewSession()) && begun === sessionNumber()) retry.later();
          },
        }),
        onActive(() => {
          if (!retry.pending()) return;
          retry.rest();
          void restore();
        }),
      ];
      void restore();
      return () => {
        ends.forEach((end) => end());
        retry.rest();
        nextSession();
      };
    },
  };
}

/** A server that is busy, slow or being replaced says nothing about the tokens. */
function isRefusal(failure: unknown) {
  const status = apiStatus(failure) ?? 0;
  const speaksOfTokens = status >= 400 && status < 500 && ![404, 408, 429].includes(status);
  return status === 401 || (speaksOfTokens && hasReason(failure));
}

/** A refused token ends the session, unless it was its renewal that got no answer. */
const isUnanswered = (failure: unknown) => apiStatus(failure) === 401 || !isRefusal(failure);
