import type { InvoicingStatus } from '@/api/types/invoicingStatus';
import type { SriMode } from '@/api/types/sriMode';
import { daysUntil, formatDateTime } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import type { Tone } from '@/design/tokens/tones';

/** Spread it onto an `Alert`. */
export type InvoicingNotice = { tone: Exclude<Tone, 'neutral' | 'primary'>; title?: string; text: string };

/** Days before a certificate's end in which staff are asked to renew it. */
const RENEW_WITHIN = 30;

const MODE_TONES: Record<SriMode, InvoicingNotice['tone']> = {
  off: 'warning',
  simulated: 'info',
  test: 'info',
  production: 'success',
};

export const modeNotice = (t: Translate, { mode }: InvoicingStatus): InvoicingNotice => ({
  tone: MODE_TONES[mode],
  title: t(`invoicing:mode.${mode}`),
  text: t(`invoicing:modeHint.${mode}`),
});

export function certificateNotice(t: Translate, status: InvoicingStatus, day = new Date()): InvoicingNotice | null {
  const problem = status.certificate_problem;
  if (problem)
    return { tone: problem === 'off' ? 'info' : 'danger', text: t(`invoicing:certificate.problem.${problem}`) };
  const count = certificateDaysLeft(status, day);
  return runsOut(count) ? warning(t('invoicing:certificate.runsOut', { count })) : null;
}

export const onlineNotice = (t: Translate, { mode, issuing_online }: InvoicingStatus) =>
  mode === 'off' || issuing_online ? null : warning(t('invoicing:noOnlinePoint'));

export const attentionNotice = (t: Translate, { attention }: InvoicingStatus) =>
  attention > 0 ? warning(t('invoicing:attention', { count: attention })) : null;

export const silenceNotice = (t: Translate, { sri_silent: silent }: InvoicingStatus) =>
  silent ? warning(t('invoicing:sriSilent', { count: silent.waiting, date: formatDateTime(silent.since) })) : null;

const certificateDaysLeft = ({ certificate }: InvoicingStatus, day: Date) =>
  certificate ? daysUntil(certificate.valid_until, day) : null;

const runsOut = (days: number | null): days is number => days !== null && days <= RENEW_WITHIN;

const warning = (text: string): InvoicingNotice => ({ tone: 'warning', text });
