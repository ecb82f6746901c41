import type { Role } from '@/api/types/role';

const DOCUMENTS = { vendor: 'store', courier: 'courier' } as const;

/** The agreement that stores and couriers must accept; null for other roles. */
export const agreementOf = (role: Role) => (role === 'vendor' || role === 'courier' ? DOCUMENTS[role] : null);

/** How far from the end counts as the end, in points. */
const TOLERANCE = 24;

/** A height of 0 isn't measured yet. */
export const readToTheEnd = (view: number, offset: number, content: number) =>
  view > 0 && content > 0 && view + offset >= content - TOLERANCE;
