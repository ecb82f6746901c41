import type { PayLink } from '@/api/types/payLink';
import { daysUntil, formatDateTime, formatTime } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';

export type PayLinkState = ReturnType<typeof payLinkView>;

/** Nobody can pay an open link whose cart has changed since. */
export const payLinkView = ({ status, changed }: Pick<PayLink, 'status' | 'changed'>) =>
  status === 'open' && changed ? 'changed' : status;

/** Of a state that only a newer app knows nobody can say so: somebody may be paying. */
export const payLinkOver = (state: PayLinkState) => ['changed', 'expired', 'cancelled'].includes(state);

export const payLinkExpiry = (t: Translate, expiresAt: string, now = new Date()) =>
  t('payLink:expires', { when: daysUntil(expiresAt, now) === 0 ? formatTime(expiresAt) : formatDateTime(expiresAt) });

export const payLinkMessage = (t: Translate, url: string) => t('payLink:share.message', { url });
