import { samples } from '../catalogue/samples';
import { MINUTE } from '../clock';
import { createDb, type Db } from '../db';
import { buy } from '../history/buy';
import { pastVoucher } from '../history/invoicing';
import { bring } from '../orders/progress';
import { people } from '../people';
import { canReissue, reissue, renameBuyer } from './corrections';
import type { Invoicing } from './issuer';
import { voucherFile } from './voucherFile';
import { invoiceOf } from './vouchers';

function newInvoice(db: Db) {
  const order = buy(db, people.customer, [samples.plain]);
  bring(db, order, 'delivered');
  return invoiceOf(db, order)!;
}

test.each<[Partial<Invoicing>, string, string]>([
  [{ silent: true }, 'unreachable', 'authorized'],
  [{ certificate_problem: 'unreadable' }, 'signature', 'authorized'],
  [{ certificate_until: '2020-01-01T00:00:00Z' }, 'signature', 'authorized'],
  [{ mode: 'production' }, 'mode', 'pending'],
])('with %j a voucher waits with the message "%s", and is %s afterwards', (terms, identifier, afterwards) => {
  const db = createDb();
  const usual = { ...db.invoicing };
  const invoice = newInvoice(db);
  expect(() => renameBuyer(db, invoice, { billing: {} })).toThrow('being_sent');
  Object.assign(db.invoicing, terms);
  db.clock.advance(MINUTE);
  expect(invoice).toMatchObject({ status: 'pending', messages: [{ identifier }] });
  db.invoicing = usual;
  db.clock.advance(MINUTE);
  expect([invoice.status, canReissue(invoice)]).toEqual([afterwards, afterwards === 'pending']);
});

test('a voucher can be replaced once, and only while new vouchers can be issued', () => {
  const db = createDb();
  const voucher = pastVoucher(db, 'rejected');
  const { issuer } = db.invoicing;
  db.invoicing.issuer = null;
  expect(() => reissue(db, voucher)).toThrow('no_issuer');
  db.invoicing.issuer = issuer;
  expect(reissue(db, voucher)).toBe(invoiceOf(db, { id: voucher.for_id }));
  expect(() => reissue(db, voucher)).toThrow('Not voidable');
});

test('special characters and many lines fit into the PDF and XML of a voucher', async () => {
  const db = createDb();
  const voucher = pastVoucher(db, 'mailFailed');
  voucher.buyer.name = 'Muñoz (hijo) \\ <&"> ĩ😀\uFFFF';
  voucher.lines = Array.from({ length: 40 }, () => voucher.lines[0]!);
  const bytes = async (layout: 'page' | 'ticket') =>
    Buffer.from(await voucherFile(db, voucher, 'pdf', layout).arrayBuffer()).toString('latin1');

  expect(await bytes('page')).toContain(String.raw`Muñoz \(hijo\) \\ <&"> ???`);
  expect(await bytes('page')).toContain('/Count 2 /MediaBox [0 0 595 842]');
  expect(await bytes('ticket')).toMatch(/\/Count 1 \/MediaBox \[0 0 226.77 \d{4}\]/);
  // A page break never separates a line's description from its figures. The second issuer shifts the breaks by a row.
  for (const system_provider_ruc of [null, '1790000000001']) {
    voucher.issuer = { ...voucher.issuer, system_provider_ruc };
    expect(await bytes('page')).not.toMatch(/Td\n[^(]*\(1 ×/);
  }
  expect(await voucherFile(db, voucher, 'xml').text()).toContain(
    'Muñoz (hijo) \\ &#60;&#38;&#34;&#62; ĩ😀 </comprador>',
  );
});
