import type { Role } from '@/api/types/role';

const DOCUMENTS = { vendor: 'store', courier: 'courier' } as const;

/** What an account of this role must agree to before it works; nothing for the others. */
export const agreementOf = (role: Role) => (role === 'vendor' || role === 'courier' ? DOCUMENTS[role] : null);

/** What may stay out of sight below, in points. */
const TOLERANCE = 24;

/** A length of 0 is one that isn't known yet. */
export const readToTheEnd = (view: number, offset: number, content: number) =>
  view > 0 && content > 0 && view + offset >= content - TOLERANCE;
