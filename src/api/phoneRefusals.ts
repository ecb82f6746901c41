import type { RefusalType } from '@/api/types/refusalType';
import { apiDetail, apiRefusedType, apiStatus } from '@/core/server/failure';

/** A backend may still say it in a sentence instead of the code. */
const refusedFor = (code: RefusalType, sentence: string) => (failure: unknown) =>
  apiRefusedType(failure, code) || (apiStatus(failure) === 409 && apiDetail(failure) === sentence);

/** Why an order was refused. */
export const needsAPhone = refusedFor(
  'phone_missing',
  'A delivery needs a phone number the courier can call at the door',
);
export const needsAProvenPhone = refusedFor(
  'phone_unproven',
  'A delivery needs the phone number proven by WhatsApp first',
);
