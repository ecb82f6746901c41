import { apiDetail, apiStatus } from '@/core/failure';

const NEEDS_A_PHONE = 'A delivery needs a phone number the courier can call at the door';
const NEEDS_A_PROVEN_PHONE = 'A delivery needs the phone number proven by WhatsApp first';

const refusedWith = (detail: string) => (failure: unknown) =>
  apiStatus(failure) === 409 && apiDetail(failure) === detail;

/** Why an order was refused. */
export const needsAPhone = refusedWith(NEEDS_A_PHONE);
export const needsAProvenPhone = refusedWith(NEEDS_A_PROVEN_PHONE);
