import type { DocumentLine } from '@/api/types/documentLine';
import type { InvoicingStatus } from '@/api/types/invoicingStatus';
import type { VatRate } from '@/api/types/vatRate';
import type { Voucher } from '@/api/types/voucher';
import { translate as t } from '@/core/format/translation';
import { failureText } from '@/core/server/useFailure';
import { returnCreditNoteFile, returnCreditNotePrint } from '@/features/invoicing/rules/counterFiles';
import { invoicingFailures } from '@/features/invoicing/rules/failures';
import { documentPrint } from '@/features/invoicing/rules/panelFiles';
import { certificateNotice } from '@/features/invoicing/rules/standing';
import { productVatOptions } from '@/features/invoicing/rules/vatRates';
import { documentLineCaption } from '@/features/invoicing/rules/voucherCaptions';
import { voucherMail } from '@/features/invoicing/rules/voucherProgress';

test('a file to print has a layout in its path, and a ticket also has it in its name', () => {
  const note = { electronic_document_id: 'd', kind: 'credit_note', number: '001-7' } as Voucher;
  const targets = [returnCreditNotePrint('r', note), returnCreditNoteFile('r', note, 'xml'), documentPrint(note)];
  expect(targets.map(Object.values)).toEqual([
    ['/api/counter/returns/r/credit-note/pdf?layout=ticket', 'nota-de-credito-001-7-ticket.pdf', 'application/pdf'],
    ['/api/counter/returns/r/credit-note/xml', 'nota-de-credito-001-7.xml', 'application/xml'],
    ['/api/admin/invoicing/documents/d/pdf?layout=page', 'nota-de-credito-001-7.pdf', 'application/pdf'],
  ]);
});

test.each<[Partial<DocumentLine>, RegExp]>([
  [{ quantity: '3.000000', unit_price: '10' }, /^3 × \$10,00 • Exento de IVA$/],
  [{ quantity: '2.500000', unit_price: '0.123400', discount: '0.10' }, /^2,5 × \$0,1234 • Descuento .\s?\$0,10 • /],
  [{ unit_price: '1.500000', vat_kind: 'zero' }, /^1 × \$1,50 • IVA 0\s?%$/],
])('the line %j', (part, caption) => {
  const line = { quantity: '1', discount: '0.00', vat_kind: 'exempt', vat_percentage: '0.00', ...part } as DocumentLine;
  expect(documentLineCaption(t, line, 'USD')).toMatch(caption);
});

test.each<[string, InvoicingStatus['certificate_problem'], string | undefined]>([
  ['2025-04-01', null, undefined],
  ['2025-03-31', null, 'warning'],
  ['2025-02-27', null, 'warning'],
  ['2025-03-02', 'unreadable', 'danger'],
  ['2025-03-02', 'off', 'info'],
])('on 1 March, a certificate good until %s with the problem %s', (valid_until, certificate_problem, tone) => {
  const status = { certificate: { valid_until }, certificate_problem } as InvoicingStatus;
  expect(certificateNotice(t, status, new Date(2025, 2, 1))?.tone).toBe(tone);
});

test('a failed mail is shown although an earlier one was sent, but not before the voucher is authorized', () => {
  const mailed = { mailed_at: '2025-03-01T12:00:00Z', buyer_email: 'a@b.ec', mail_problem: 'refused' } as const;
  expect(voucherMail(t, { ...mailed, status: 'authorized' })?.tone).toBe('danger');
  expect(voucherMail(t, { ...mailed, status: 'received' })).toBeNull();
});

test.each([
  ['a proxy that gave up waiting', { status: 504, body: '<html>' }, 'No sabemos si el correo salió'],
  ['the backend without a mail server', { status: 503, body: { detail: 'Off' } }, 'No hay servidor de correo'],
])('a mail fails because of %s', (_, failure, told) => {
  expect(failureText(failure, ...invoicingFailures(t, 'mail'))).toContain(told);
});

test('a product may keep its retired VAT rate, and is offered no other', () => {
  const rate = (vat_rate_id: string, active: boolean) =>
    ({ vat_rate_id, active, kind: 'exempt', standard: active }) as VatRate;
  const rates = [rate('old', false), rate('kept', false), rate('now', true)];
  expect(productVatOptions(t, rates, 'kept', 'unknown')).toEqual([
    { value: '', label: 'La de su categoría' },
    { value: 'kept', label: 'Exento de IVA' },
    { value: 'now', label: 'Exento de IVA • General' },
  ]);
});
