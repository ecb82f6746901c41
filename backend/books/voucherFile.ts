import type { DocumentFormat } from '../../src/api/types/documentFormat';
import type { Db } from '../db';
import { pdf } from '../files/documents';
import { found, Refusal } from '../handler';
import { amount } from '../money';
import { plain } from '../page';
import { figuresOfLine } from './voucherLines';
import { shownVoucher, type Voucher } from './vouchers';

const kinds = {
  invoice: { title: 'Factura', file: 'factura', tag: 'factura' },
  credit_note: { title: 'Nota de crédito', file: 'nota-de-credito', tag: 'notaCredito' },
};

/** The file of any voucher, made when it is asked for. */
export function voucherFile(db: Db, voucher: Voucher, format: DocumentFormat) {
  if (voucher.status !== 'authorized') throw new Refusal(409, 'Not authorized yet');
  const { legal_name, ruc } = found(db.invoicing.issuer);
  const { number, buyer_name, buyer_id, issued_on, currency, total } = shownVoucher(db, voucher, 'buyer');
  const { title, file, tag } = kinds[voucher.kind];
  const name = `${file}-${number}.${format}`;
  const lines = voucher.lines.map((line) => ({ ...line, paid: amount(figuresOfLine(line).total) }));

  if (format === 'pdf')
    return pdf(name, `${title} ${number}`, [
      `${legal_name} · RUC ${ruc}`,
      `${buyer_name ?? 'Consumidor final'} ${buyer_id ?? ''}`,
      issued_on,
      '',
      ...lines.map(({ quantity, description, paid }) => `${quantity} × ${description}: ${paid}`),
      '',
      `Total: ${currency} ${total}`,
    ]);

  const head = `ruc="${ruc}" numero="${number}" fecha="${issued_on}" comprador="${plain(buyer_id ?? '')}" total="${total}"`;
  const details = lines.map(
    ({ quantity, description, paid }) =>
      `  <detalle cantidad="${quantity}" total="${paid}">${plain(description)}</detalle>\n`,
  );
  const text = `<?xml version="1.0" encoding="UTF-8"?>\n<${tag} ${head}>\n${details.join('')}</${tag}>\n`;
  return new File([text], name, { type: 'application/xml' });
}
