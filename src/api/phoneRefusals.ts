import type { RefusalType } from '@/api/types/refusalType';
import { apiDetail, apiRefusedType, apiStatus } from '@/core/server/failure';

/** Some backends send the sentence instead of the code. */
const refusedFor = (code: RefusalType, sentence: string) => (failure: unknown) =>
  apiRefusedType(failure, code) || (apiStatus(failure) === 409 && apiDetail(failure) === sentence);

export const needsAPhone = refusedFor(
  'phone_missing',
  'A delivery needs a phone number the courier can call at the door',
);
export const needsAProvenPhone = refusedFor(
  'phone_unproven',
  'A delivery needs the phone number proven by WhatsApp first',
);
