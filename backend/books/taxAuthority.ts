/*
 * Answers in place of the tax authority and the mail server, using the voucher's own data and the
 * invoicing settings. The functions here only return a reason, a list of messages or a key; the
 * sending steps in the vouchers module turn these into statuses and retries.
 */
import type { MailProblem } from '../../src/api/types/mailProblem';
import type { SriMessage } from '../../src/api/types/sriMessage';
import type { SriMode } from '../../src/api/types/sriMode';
import type { Db } from '../db';
import { dayIn, zoneOf } from '../zone';
import type { Voucher } from './vouchers';

/** The buyer's number that the tax authority rejects, and the address that refuses mail. */
export const REFUSED = { buyer: '0999999999', email: 'rebota@varelo.test' };

const OWN_MESSAGES = {
  mode: 'Numbered under another mode',
  signature: 'The signature is not ready',
  unreachable: 'No answer',
  schema: "The buyer's name has no letter",
};

type Own = keyof typeof OWN_MESSAGES;

export const ownMessage = (identifier: Own): SriMessage => ({
  identifier,
  text: OWN_MESSAGES[identifier],
  detail: '',
  kind: 'ERROR',
});

/**
 * The status counts too: a voucher refused for its buyer's name also carries an own message, but
 * it is rejected and no longer waits.
 */
export const isWaitingFor = ({ status, messages }: Voucher, hold: Own) =>
  status === 'pending' && messages.some(({ identifier }) => identifier === hold);

export const environmentOf = (mode: SriMode) => (mode === 'production' ? 'production' : 'test');

/**
 * Mode `off` hides any other problem, and a recorded problem comes before an expired certificate.
 */
export function certificateProblem({ invoicing: { mode, certificate_problem, certificate_until }, clock }: Db) {
  if (mode === 'off') return 'off';
  return certificate_problem ?? (clock.isWithin(null, certificate_until) ? null : 'out_of_date');
}

/** Why a voucher can't be sent to the tax authority now. */
export function sendingProblem(db: Db, voucher: Voucher) {
  // This test comes first because `send` stops retrying on `mode`, while it schedules another
  // attempt for the other two reasons.
  if (voucher.mode !== db.invoicing.mode) return 'mode';
  if (certificateProblem(db)) return 'signature';
  return db.invoicing.silent ? 'unreachable' : null;
}

/**
 * A null name, as a final consumer has, passes. "123" is refused, while "Ñ1" passes because
 * `\p{L}` accepts letters of any script.
 */
export const schemaRefuses = ({ buyer: { name } }: Voucher) => name !== null && !/\p{L}/u.test(name);

/** The authority's reasons to reject a voucher; empty if it authorises it. */
export function rejectionMessages({ buyer }: Voucher): SriMessage[] {
  if (buyer.id !== REFUSED.buyer) return [];
  return [
    { identifier: '60', kind: 'INFORMATIVO', text: 'Comprobante procesado en el ambiente de pruebas', detail: '' },
    {
      identifier: '69',
      kind: 'ERROR',
      text: 'Error en la identificación del receptor',
      detail: `La identificación ${buyer.id} no consta en el registro.`,
    },
  ];
}

export function mailProblemOf({ invoicing: { mail_server } }: Db, { buyer }: Voucher): MailProblem | null {
  if (mail_server !== 'working') return mail_server === 'failing' ? 'failed' : 'no_server';
  return buyer.email === REFUSED.email ? 'refused' : null;
}

/** 49 digits: date, kind, RUC, environment, number, a code of 8 digits, a 1, and a check digit modulo 11. */
export function accessKeyOf(db: Db, { id, kind, number, issuer, mode, created_at }: Voucher) {
  // Six hex digits of the id give at most 16777215, so the code always fits its 8 digits.
  const key = [
    ...dayIn(zoneOf(db), Date.parse(created_at)).split('-').reverse(),
    kind === 'invoice' ? '01' : '04',
    issuer.ruc,
    mode === 'production' ? 2 : 1,
    ...number.split('-'),
    String(parseInt(id.slice(0, 6), 16)).padStart(8, '0'),
    1,
  ].join('');
  // The weights run 7, 6, 5, 4, 3, 2 from the left and repeat, so the last of the 48 digits weighs
  // 2. A remainder of 0 gives the check digit 0. A remainder of 1 gives 10, of which `charAt(0)`
  // keeps the 1, so the key stays at 49 digits.
  const weighed = key.split('').reduce((total, digit, at) => total + Number(digit) * (7 - (at % 6)), 0);
  return key + String((11 - (weighed % 11)) % 11).charAt(0);
}
