/*
 * Turns an authorized voucher into a PDF or XML file. `printed` gathers the figures once, and
 * `linesOf` and `xmlOf` only arrange them, so both formats show the same amounts. Those amounts
 * arrive as text, and are turned back into cents only to add them up or to test for zero.
 */
import type { DocumentFormat } from '../../src/api/types/documentFormat';
import type { RideLayout } from '../../src/api/types/rideLayout';
import { invoicing as words } from '../../src/texts/es/invoicing';
import type { Db } from '../db';
import { type Line, pdf } from '../files/documents';
import { Refusal } from '../handler';
import { amount, cents, sum } from '../money';
import { escapeMarkup } from '../page';
import { voucherDetails, voucherView, type Voucher } from './vouchers';

const TAGS = { invoice: 'factura', credit_note: 'notaCredito' };
const RULE: Line = { rule: true };
const NOT_VALID = 'Documento de prueba, sin validez tributaria.';

type Printed = ReturnType<typeof printed>;

/** Creates a voucher's file. */
export function voucherFile(db: Db, voucher: Voucher, format: DocumentFormat, layout: RideLayout = 'page') {
  // A pending, received or rejected voucher gets no file in either format.
  if (voucher.status !== 'authorized') throw new Refusal(409, 'Not authorized yet');
  const { kind, number } = voucher;
  const name = `${words.fileName[kind]}-${number}.${format}`;
  const all = printed(db, voucher);
  return format === 'pdf'
    ? pdf(name, `${words.kind[kind]} ${number}`, linesOf(all), layout)
    : new File([xmlOf(all)], name, { type: 'application/xml' });
}

/**
 * The `buyer` view leaves out the tax authority's messages, so neither format can print them.
 */
function printed(db: Db, voucher: Voucher) {
  const contents = voucherDetails(db, voucher);
  // The label is also the key for grouping. Rated lines at 15 and at 12 per cent form two groups,
  // while kinds other than `rated` and `zero` share one group per word, whatever their percentage.
  const rateOf = ({ vat_kind: kind, vat_percentage: percent }: (typeof contents.lines)[number]) =>
    kind === 'rated' || kind === 'zero' ? `IVA ${percent} %` : words.vat[kind];
  // A `Set` keeps the order of insertion, so the rates print in the order in which the lines first
  // use them.
  const rates = [...new Set(contents.lines.map(rateOf))].map((rate) => {
    const lines = contents.lines.filter((line) => rateOf(line) === rate);
    // Adds the lines' rounded figures instead of computing the tax again from the base, so the VAT
    // of all groups adds up to the voucher's VAT.
    const total = (figure: 'subtotal' | 'vat') => amount(sum(lines, (line) => cents(line[figure])));
    return { rate, base: total('subtotal'), vat: total('vat') };
  });
  // The issuer is the one stored when the voucher was numbered, so later changes of the settings
  // don't alter the file.
  return { ...voucherView(db, voucher, 'buyer'), ...contents, issuer: voucher.issuer, rates };
}

/**
 * Optional parts are spread from an empty array when absent, which leaves no blank line. Discounts
 * are tested with `cents`, because a text such as "0.00" would count as true.
 */
const linesOf = ({ issuer, ...one }: Printed): Line[] => [
  issuer.legal_name,
  `RUC ${issuer.ruc}`,
  issuer.head_office_address,
  ...(issuer.system_provider_ruc ? [`RUC Proveedor ${issuer.system_provider_ruc}`] : []),
  RULE,
  `Fecha de emisión: ${one.issued_on}`,
  `Clave de acceso: ${one.access_key}`,
  `Comprador: ${one.buyer_name ?? 'Consumidor final'}`,
  ...(one.buyer_id ? [`Identificación: ${one.buyer_id}`] : []),
  ...(one.modified_number ? [`Modifica la factura ${one.modified_number}`, `Motivo: ${one.reason}`] : []),
  RULE,
  ...one.lines.map(({ description, quantity, unit_price, discount, subtotal }) => [
    description,
    { text: `${quantity} × ${unit_price}${cents(discount) ? ` - ${discount}` : ''}`, figure: subtotal },
  ]),
  [
    RULE,
    { text: words.detail.subtotal, figure: one.subtotal },
    ...(cents(one.discount) ? [{ text: words.detail.discount, figure: `-${one.discount}` }] : []),
    ...one.rates.map(({ rate, base, vat }) => ({ text: `${rate} sobre ${base}`, figure: vat })),
    { text: `Total ${one.currency}`, figure: one.total, bold: true },
    ...(one.payments.length ? [RULE] : []),
    ...one.payments.map(({ channel, amount: paid }) => ({ text: words.channel[channel], figure: paid })),
    '',
    { text: NOT_VALID, bold: true },
  ],
];

/**
 * The order of `inside` is the order of the elements in the file. A missing buyer's name prints as
 * "Consumidor final", while a missing id just drops its attribute.
 */
function xmlOf({ issuer, ...one }: Printed) {
  const { number: numero, issued_on: fecha, access_key: claveAcceso, currency: moneda, subtotal, total } = one;
  const inside = [
    element('emisor', { ruc: issuer.ruc, proveedor: issuer.system_provider_ruc }, issuer.legal_name),
    element('comprador', { identificacion: one.buyer_id }, one.buyer_name ?? 'Consumidor final'),
    ...(one.modified_number ? [element('modifica', { numero: one.modified_number }, one.reason ?? '')] : []),
    ...one.lines.map(({ code, quantity, unit_price, discount, subtotal: base, vat, description }) =>
      element(
        'detalle',
        { codigo: code, cantidad: quantity, precio: unit_price, descuento: discount, subtotal: base, iva: vat },
        description,
      ),
    ),
    ...one.rates.map(({ rate, base, vat }) => element('impuesto', { base, valor: vat }, rate)),
    ...one.payments.map(({ channel, amount: valor }) => element('pago', { valor }, words.channel[channel])),
    element('aviso', {}, NOT_VALID),
  ];
  const head = { numero, fecha, claveAcceso, moneda, subtotal, descuento: one.discount, iva: one.vat, total };
  const tag = TAGS[one.kind];
  return `<?xml version="1.0" encoding="UTF-8"?>\n<${tag}${attributes(head)}>\n${inside.join('')}</${tag}>\n`;
}

type Attributes = Record<string, string | null | undefined>;

/**
 * Escapes the text and the attribute values but not the tag or the attribute names, so those must
 * be fixed words and never data.
 */
const element = (tag: string, named: Attributes, text: string) =>
  `  <${tag}${attributes(named)}>${escaped(text)}</${tag}>\n`;

/**
 * Null, undefined and empty values leave the attribute out. The text "0" is kept, as only an empty
 * text counts as false.
 */
const attributes = (named: Attributes) =>
  Object.entries(named)
    .map(([name, value]) => (value ? ` ${name}="${escaped(value)}"` : ''))
    .join('');

/** Replaces characters that XML doesn't allow even when escaped. */
const escaped = (text: string) => escapeMarkup(text.replace(/[\p{Cc}\p{Cs}\uFFFE\uFFFF]/gu, ' '));
