import type { PhoneCheckStart } from '../../src/api/types/phoneCheckStart';
import { addressOf } from '../addressOf';
import { HOUR } from '../clock';
import type { Db } from '../db';
import { Refusal, type Handlers, type Page } from '../handler';
import { page, escapeMarkup } from '../page';
import type { User } from '../people';

const CODES_AN_HOUR = 5;

export const tables = () => ({
  phoneCodes: new Map<string, (PhoneCheckStart & { at: number })[]>(),
  /** With `simulated`, the app passes the check without a message. */
  phoneChat: { simulated: false },
});

export const handlers: Handlers = {
  readPhoneCheck: ({ user }) => ({ verified: user.phone_verified }),

  startPhoneCheck({ user, db, headers }) {
    if (!user.phone || user.phone_verified) throw new Refusal(409, 'No number to prove');
    const recent = (db.phoneCodes.get(user.id) ?? []).filter(({ at }) => at > db.clock.now() - HOUR);
    if (recent.length >= CODES_AN_HOUR) throw new Refusal(429, 'Too many codes');
    const start = {
      phone: user.phone,
      code: String(100_000 + Math.floor(900_000 * Math.random())),
      chat_url: addressOf(headers, '/chat'),
      ...db.phoneChat,
    };
    db.phoneCodes.set(user.id, [...recent, { ...start, at: db.clock.now() }]);
    return start;
  },

  simulatePhoneCheck({ user, db }) {
    if (!pendingCode(db, user)?.simulated) throw new Refusal(409, 'No code to send');
    verifyPhone(db, user);
    return { verified: true };
  },
};

/** Stands in for the chat app. A message counts as sent from the number whose code it contains. */
export const pages: Page[] = [
  {
    pattern: '/chat',
    async answer(request, db) {
      if (request.method !== 'POST') return chat(new URL(request.url).searchParams.get('text') ?? '');
      const text = new URLSearchParams(await request.text()).get('text') ?? '';
      const sender = [...db.users.values()].find((user) => {
        const code = pendingCode(db, user)?.code;
        return code && text.includes(code);
      });
      if (!sender) return page('Ese código ya no sirve', '<p>Pide uno nuevo en la app.</p>');
      verifyPhone(db, sender);
      return page('Número verificado', '<p>Ya puedes volver a la app.</p>');
    },
  },
];

const chat = (text: string) =>
  page(
    'WhatsApp de prueba',
    `<p>${escapeMarkup(text)}</p><form method="post"><button class="main" name="text" value="${escapeMarkup(text)}">Enviar</button></form>`,
  );

/** The account's latest code, if it is still valid for its current number. */
function pendingCode(db: Db, { id, phone }: User) {
  const last = db.phoneCodes.get(id)?.at(-1);
  return last?.phone === phone && last.at > db.clock.now() - HOUR ? last : undefined;
}

function verifyPhone(db: Db, user: User) {
  user.phone_verified = true;
  db.signal(user.id, { entity: 'phone_check', id: user.id });
}
