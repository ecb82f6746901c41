import type { PayLinkPayment } from '../../src/api/types/payLinkPayment';
import type { PayLinkStatus } from '../../src/api/types/payLinkStatus';
import type { PublicPayLink } from '../../src/api/types/publicPayLink';
import { Refusal, type Page } from '../handler';
import { page, escapeMarkup } from '../page';
import { byToken, pay, payerView } from './payLinks';

const ended: Record<PayLinkStatus, string> = {
  open: '',
  paid: 'Este pedido ya está pagado. ¡Gracias!',
  cancelled: 'Este enlace fue cancelado.',
  expired: 'Este enlace ya venció.',
};

/** Stands in for the web shop's page on which somebody pays for another person. */
export const pages: Page[] = [
  {
    pattern: '/pay/{token}',
    async answer(request, db, { token = '' }) {
      const link = byToken(db, token);
      const shown = (problem?: string) => payPage(payerView({ db, headers: request.headers }, link), problem);
      if (request.method !== 'POST') return shown();
      try {
        const { status } = pay(db, link, filledIn(new URLSearchParams(await request.text())));
        return shown(status === 'declined' ? 'La tarjeta no fue aprobada. No se cobró nada.' : undefined);
      } catch (failure) {
        if (!(failure instanceof Refusal)) throw failure;
        return shown(failure.status === 422 ? 'Revisa tu teléfono y tu cédula o RUC.' : undefined);
      }
    },
  },
];

function filledIn(form: URLSearchParams): PayLinkPayment {
  const [name = '', email = '', phone = '', number] = ['name', 'email', 'phone', 'number'].map(
    (field) => form.get(field) ?? '',
  );
  return {
    payer: { name, email, phone },
    billing: number ? { kind: number.length === 13 ? 'ruc' : 'cedula', number, name } : undefined,
    test_card: form.get('card') === 'declines' ? 'declines' : 'approves',
  };
}

function payPage(link: PublicPayLink, problem?: string) {
  const money = (value: string) => `${link.currency} ${value}`;
  const shut = ended[link.status] || (link.changed || link.refused ? 'El pedido cambió: pide un enlace nuevo.' : '');
  return page(
    `${escapeMarkup(link.asker)} te pide pagar su pedido`,
    `<p>Total con el envío: <b>${money(link.total)}</b></p><ul>`,
    ...link.lines.map(
      ({ image_url, quantity, product_name, line_total }) =>
        `<li><img src="${image_url ?? ''}" alt=""><span>${quantity} × ${escapeMarkup(product_name)}</span>${money(line_total)}</li>`,
    ),
    `</ul>${problem ? `<p class="refused">${problem}</p>` : ''}`,
    shut
      ? `<p><b>${shut}</b></p>`
      : `<form method="post"><label>Tu nombre<input name="name" autocomplete="name" required maxlength="120"></label>
<label>Tu correo<input name="email" type="email" autocomplete="email" required></label>
<label>Tu teléfono<input name="phone" type="tel" autocomplete="tel" required maxlength="32"></label>
<label>Cédula o RUC para la factura (opcional)<input name="number" inputmode="numeric"></label>
<button class="main" name="card" value="approves">Pagar con tarjeta aprobada</button>
<button name="card" value="declines">Pagar con tarjeta rechazada</button></form>`,
  );
}
