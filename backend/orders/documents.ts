import type { Voucher } from '../../src/api/types/voucher';
import type { Db } from '../db';
import { pdf } from '../files/documents';
import { fixedId } from '../fixedId';
import { found, type Handlers } from '../handler';
import { amount } from '../money';
import { plain } from '../page';
import { dayIn, zoneOf } from '../zone';
import { liveParts, ownOrder, totalsOf, type Item, type PlacedOrder } from './order';

export const handlers: Handlers = {
  listOrderDocuments: ({ db, user, path }) => vouchersOf(db, ownOrder(db, user, path.order_id)),

  downloadOrderDocument({ db, user, path }) {
    const order = ownOrder(db, user, path.order_id);
    const voucher = found(vouchersOf(db, order).find((one) => one.electronic_document_id === path.document_id));
    const items = liveParts(order).flatMap((part) => part.items);
    return path.file_format === 'pdf' ? printed(db, voucher, items) : xml(db, voucher, items);
  },
};

/** An order has one invoice, made when it is delivered. */
function vouchersOf(db: Db, order: PlacedOrder): Voucher[] {
  const delivered_at = liveParts(order)[0]?.delivered_at;
  if (!order.invoice_number || !delivered_at) return [];
  const { kind = 'final_consumer', number = null, name = null } = order.billing;
  return [
    {
      electronic_document_id: fixedId(`${order.id}/invoice`),
      kind: 'invoice',
      number: order.invoice_number,
      status: 'authorized',
      voided: false,
      issued_on: dayIn(zoneOf(db), Date.parse(delivered_at)),
      currency: db.shop.currency,
      total: amount(totalsOf(order).total),
      authorized_at: delivered_at,
      simulated: true,
      buyer_kind: kind,
      buyer_id: number,
      buyer_name: name,
      buyer_email: db.users.get(order.user_id)!.email,
      mailed_at: delivered_at,
      mail_problem: null,
      messages: [],
    },
  ];
}

const printed = (db: Db, { number, buyer_name, buyer_id, issued_on, currency, total }: Voucher, items: Item[]) =>
  pdf(`factura-${number}.pdf`, `Factura ${number}`, [
    `${db.shop.issuer.legal_name} · RUC ${db.shop.issuer.ruc}`,
    `${buyer_name ?? 'Consumidor final'} ${buyer_id ?? ''}`,
    issued_on,
    '',
    ...items.map(({ quantity, product_name, price }) => `${quantity} × ${product_name}: ${amount(quantity * price)}`),
    '',
    `Total con envío: ${currency} ${total}`,
  ]);

function xml(db: Db, { number, buyer_id, issued_on, total }: Voucher, items: Item[]) {
  const lines = items.map(
    ({ quantity, product_name, price }) =>
      `  <detalle cantidad="${quantity}" precioUnitario="${amount(price)}">${plain(product_name)}</detalle>\n`,
  );
  const head = `ruc="${db.shop.issuer.ruc}" numero="${number}" fecha="${issued_on}" comprador="${buyer_id ?? ''}"`;
  const text = `<?xml version="1.0" encoding="UTF-8"?>\n<factura ${head} total="${total}">\n${lines.join('')}</factura>\n`;
  return new File([text], `factura-${number}.xml`, { type: 'application/xml' });
}
