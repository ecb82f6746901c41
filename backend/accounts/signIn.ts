import { randomUUID } from 'node:crypto';

import type { AuthSession } from '../../src/api/types/authSession';
import type { SocialSignIn } from '../../src/api/types/socialSignIn';
import { addressOf } from '../addressOf';
import { DAY, MINUTE } from '../clock';
import type { Db } from '../db';
import { found, Refusal, refusal, type Handlers, type Page } from '../handler';
import { page, escapeMarkup } from '../page';
import { PASSWORD, people, type User } from '../people';
import { signalPromo } from '../rewards/signals';
import { endSession, giveAccess, openSession, type Session } from '../sessions';

type Attempt = { return_to: string; nonce: string };
/** `email` is null when the person didn't share it. */
type Ticket = { nonce: string; email: string | null };

export const tables = () => ({
  /** Passwords that differ from `PASSWORD`, by account. */
  passwords: new Map<string, string>(),
  /** Accounts that can't sign in any more. */
  deactivated: new Set<string>(),
  /**
   * Refresh tokens that were replaced. They keep working for a minute, since the answer with the new one may have got
   * lost.
   */
  replacedTokens: new Map<string, { session: Session; until: number }>(),
  usedGoogleTokens: new Set<string>(),
  facebookAttempts: new Map<string, Attempt>(),
  facebookTickets: new Map<string, Ticket>(),
  /** New customers: when they joined, and the invite code that they used. */
  newcomers: new Map<string, { since: string; invite_code: string | null }>(),
});

/** The first customer has two other sessions: on a phone, and on an unknown device. */
export function seed(db: Db) {
  const phone = { ip_address: '186.4.20.15', user_agent: 'Varelo/1.0 (Android 14; Samsung Galaxy A54)' };
  openSession(db, people.customer, { ...phone, active_since: db.clock.text(-6 * DAY) });
  openSession(db, people.customer, { active_since: db.clock.text(-40 * DAY) });
}

export const handlers: Handlers = {
  signInWithPassword({ body, db, headers }) {
    const user = byEmail(db, body.email);
    if (!user || body.password !== passwordOf(db, user)) throw new Refusal(403, 'Wrong e-mail or password');
    return signIn(db, user, headers);
  },

  /** Accepts tokens such as "google:somebody@example.com". Each works once; a suffix such as ":2" makes another one. */
  signInWithGoogle({ body, db, headers }) {
    const [provider, email] = body.id_token.split(':');
    if (provider !== 'google' || db.usedGoogleTokens.has(body.id_token)) throw new Refusal(400, 'Not a Google token');
    db.usedGoogleTokens.add(body.id_token);
    return signInSocially(db, email, body, headers);
  },

  startFacebookSignIn({ body, db, headers }) {
    if (!isOwnAddress(body.return_to, headers)) throw refusal(422, 'return_to', 'return_to');
    const attempt = randomUUID();
    db.facebookAttempts.set(attempt, body);
    return { url: addressOf(headers, `/facebook/${attempt}`) };
  },

  signInWithFacebook({ body, db, headers }) {
    const ticket = db.facebookTickets.get(body.ticket);
    db.facebookTickets.delete(body.ticket);
    if (ticket?.nonce !== body.nonce) throw new Refusal(400, 'Not a ticket of this dialog');
    return signInSocially(db, ticket.email, body, headers);
  },

  refreshSession({ body, db }) {
    const token = body.refresh_token ?? '';
    const replaced = db.replacedTokens.get(token);
    const session =
      replaced && replaced.until > db.clock.now()
        ? db.sessions.get(replaced.session.id)
        : [...db.sessions.values()].find((one) => one.refresh_token === token);
    const user = session && db.users.get(session.user_id);
    if (!user) throw new Refusal(401, 'Not a valid refresh token');
    if (!replaced) {
      db.replacedTokens.set(token, { session, until: db.clock.now() + MINUTE });
      session.refresh_token = randomUUID();
    }
    return tokensFor(db, user, session);
  },

  signOut: ({ db, session }) => endSession(db, session),

  listSessions: ({ db, user, session }) =>
    sessionsOf(db, user).map(({ id, active_since, ip_address, user_agent }) => ({
      id,
      current: id === session.id,
      active_since,
      ip_address,
      user_agent,
    })),
  closeSession({ path, db, user }) {
    endSession(db, found(sessionsOf(db, user).find(({ id }) => id === path.session_id)));
  },
  closeOtherSessions({ db, user, session }) {
    for (const other of sessionsOf(db, user)) if (other !== session) endSession(db, other);
  },
};

const WITHHELD = 'withheld';

/** Stands in for Facebook's dialog. Choosing an account returns to the app with a ticket, cancelling without one. */
export const pages: Page[] = [
  {
    pattern: '/facebook/{attempt}',
    answer(request, db, { attempt = '' }) {
      const { return_to, nonce } = found(db.facebookAttempts.get(attempt));
      const choice = new URL(request.url).searchParams.get('as');
      if (choice === null) return dialog(db);
      db.facebookAttempts.delete(attempt);
      const ticket = randomUUID();
      if (choice) db.facebookTickets.set(ticket, { nonce, email: choice === WITHHELD ? null : choice });
      const location = choice ? `${return_to}#facebook=${ticket}` : return_to;
      return new Response(null, { status: 302, headers: { location } });
    },
  },
];

const dialog = (db: Db) =>
  page(
    'Facebook de prueba',
    '<p>Elige con qué cuenta vuelves a Varelo.</p><form>',
    ...[...db.users.values()]
      .filter(({ role }) => role === 'customer')
      .map(
        ({ email, full_name }) =>
          `<button name="as" value="${escapeMarkup(email)}">${escapeMarkup(full_name)}</button>`,
      ),
    '</form><form><label>Otro correo<input name="as" type="email" required></label><button class="main">Continuar</button></form>',
    `<form><button name="as" value="${WITHHELD}">Entrar sin compartir el correo</button>`,
    '<button name="as" value="">Cancelar</button></form>',
  );

/** Whether an address belongs to the app, installed or in development, or to the web shop. */
function isOwnAddress(address: string, headers: Headers) {
  const { protocol, hostname } = URL.canParse(address) ? new URL(address) : { protocol: '', hostname: '' };
  if (protocol === 'varelo:' || protocol === 'exp:') return true;
  return /^https?:$/.test(protocol) && [headers.get('host')?.split(':')[0], 'localhost'].includes(hostname);
}

function signInSocially(db: Db, email: string | null | undefined, wish: SocialSignIn, headers: Headers) {
  if (!email) throw new Refusal(403, 'No e-mail address was shared');
  const known = byEmail(db, email);
  if (!known && !wish.accepts_policies) throw new Refusal(404, 'No account has this e-mail address');
  return signIn(db, known ?? createCustomer(db, email, wish.invite_code ?? null), headers);
}

function createCustomer(db: Db, email: string, invite_code: string | null) {
  const user: User = { ...people.customerWithoutPhone, id: randomUUID(), email, full_name: email.split('@')[0]! };
  db.users.set(user.id, user);
  db.newcomers.set(user.id, { since: db.clock.text(), invite_code });
  if (invite_code) signalPromo(db, 'referral', user.id);
  return user;
}

function signIn(db: Db, user: User, headers: Headers) {
  if (db.deactivated.has(user.id)) throw new Refusal(403, 'This account is switched off');
  const from = { ip_address: headers.get('x-forwarded-for'), user_agent: headers.get('user-agent') };
  return tokensFor(db, user, openSession(db, user, from));
}

function tokensFor(db: Db, user: User, session: Session): AuthSession {
  const { id, email, full_name, role, avatar_url, phone } = user;
  return {
    ...giveAccess(db, session),
    refresh_token: session.refresh_token,
    token_type: 'bearer',
    user: { id, email, full_name, role, avatar_url, phone },
  };
}

export const byEmail = (db: Db, email: string) =>
  [...db.users.values()].find((user) => user.email.toLowerCase() === email.toLowerCase());

export const sessionsOf = (db: Db, user: User) =>
  [...db.sessions.values()].filter(({ user_id }) => user_id === user.id);

export const passwordOf = (db: Db, user: User) => db.passwords.get(user.id) ?? PASSWORD;
