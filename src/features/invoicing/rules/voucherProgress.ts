import type { SriMessage } from '@/api/types/sriMessage';
import type { Voucher } from '@/api/types/voucher';
import { formatDateTime } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import type { InvoicingNotice } from '@/features/invoicing/rules/standing';

/** The backend's own messages; any other identifier is a code of the tax authority. */
const OWN_MESSAGES = ['unreachable', 'signature', 'schema', 'mode', 'internal'] as const;

export const voucherAuthorized = ({ status }: Pick<Voucher, 'status'>) => status === 'authorized';

export const isPrintable = (voucher: Pick<Voucher, 'status' | 'voided'>) =>
  voucherAuthorized(voucher) && !voucher.voided;

export const voucherTurnedDown = ({ status, voided }: Pick<Voucher, 'status' | 'voided'>) =>
  status === 'rejected' && !voided;

export const sriAnswers = (messages: SriMessage[]) => messages.filter((message) => !ownProblem(message));

export const ownMessages = (messages: SriMessage[]) => messages.filter(ownProblem);

/** The first error, or the first warning if there is no error. */
export function voucherProblem(t: Translate, messages: SriMessage[]) {
  const message = messages.find(({ kind }) => kind === 'ERROR') ?? messages[0];
  if (!message) return null;
  const own = ownProblem(message);
  if (own) return t(`invoicing:problem.${own}`);
  return t('invoicing:problem.sri', { code: message.identifier, text: joined(message.text, message.detail) });
}

type Mailed = Pick<Voucher, 'status' | 'mail_problem' | 'mailed_at' | 'buyer_email'>;

/** A voucher is mailed once it is authorized. */
export function voucherMail(t: Translate, voucher: Mailed): InvoicingNotice | null {
  const { mail_problem, mailed_at } = voucher;
  const email = voucher.buyer_email ?? '';
  if (!voucherAuthorized(voucher)) return null;
  if (mail_problem) return { tone: 'danger', text: t(`invoicing:mail.problem.${mail_problem}`, { email }) };
  if (mailed_at) return { tone: 'success', text: t('invoicing:mail.sent', { email, date: formatDateTime(mailed_at) }) };
  return { tone: 'info', text: email ? t('invoicing:mail.sending', { email }) : t('invoicing:mail.none') };
}

const ownProblem = ({ identifier }: SriMessage) => OWN_MESSAGES.find((own) => own === identifier);
