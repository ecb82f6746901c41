import type { PhoneCheckStart } from '../../src/api/types/phoneCheckStart';
import { Refusal, type Handlers } from '../handler';

const HOUR = 3_600_000;
const CODES_AN_HOUR = 5;

export const tables = () => ({ phoneCodes: new Map<string, (PhoneCheckStart & { at: number })[]>() });

export const handlers: Handlers = {
  readPhoneCheck: ({ user }) => ({ verified: user.phone_verified }),

  startPhoneCheck({ user, db }) {
    if (!user.phone || user.phone_verified) throw new Refusal(409, 'No number to prove');
    const recent = (db.phoneCodes.get(user.id) ?? []).filter(({ at }) => at > db.clock.now() - HOUR);
    if (recent.length >= CODES_AN_HOUR) throw new Refusal(429, 'Too many codes');
    const start = { phone: user.phone, code: String(100_000 + Math.floor(900_000 * Math.random())), simulated: true };
    db.phoneCodes.set(user.id, [...recent, { ...start, at: db.clock.now() }]);
    return start;
  },

  simulatePhoneCheck({ user, db }) {
    const last = db.phoneCodes.get(user.id)?.at(-1);
    if (!last || last.phone !== user.phone || last.at < db.clock.now() - HOUR)
      throw new Refusal(409, 'No code to send');
    user.phone_verified = true;
    db.signal(user.id, { entity: 'phone_check', id: user.id });
    return { verified: true };
  },
};
