import type { Billing } from '../../src/api/types/billing';
import type { Db } from '../db';
import { refusal } from '../handler';
import { cents } from '../money';

const forms: Record<string, RegExp> = { cedula: /^\d{10}$/, ruc: /^\d{10}001$/, passport: /./ };

/** Above the cap, an invoice has to name its buyer, with number and name. */
export function checkBilling(db: Db, billing: Billing = {}, total: number, aboveCap = 'billing_unnamed') {
  const form = forms[billing.kind ?? ''];
  if (!form && total > cents(db.shop.final_consumer_cap)) throw refusal(422, aboveCap, 'billing');
  if (!form) return;
  if (!billing.number || !billing.name) throw refusal(422, 'billing_unnamed', 'billing');
  if (!form.test(billing.number)) throw refusal(422, 'identity_number', 'billing', 'number');
}
