import { samples } from '../catalogue/samples';
import { HOUR } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { people } from '../people';
import { place } from './place';
import { bring, callOff, failAtTheDoor, pickUp } from './progress';
import { quote } from './quote';

/** The first customer's history, by where each order stands. */
export const pastOrders = {
  delivered: fixedId('order-delivered'),
  deliveredLongAgo: fixedId('order-delivered-long-ago'),
  cancelled: fixedId('order-cancelled'),
  failed: fixedId('order-failed'),
  onRoute: fixedId('order-on-route'),
};

/** Each order is really placed, at its own time; afterwards the clock stands where it stood. */
export function seedOrders(db: Db) {
  const { customer } = people;
  const start = db.clock.now();
  const buy = (id: string, hoursAgo: number, ...slugs: string[]) => {
    db.clock.set(start - hoursAgo * HOUR);
    const variants = slugs.map((slug) => db.products.get(fixedId(slug))!.variants[0]!);
    db.carts.set(customer.id, new Map(variants.map((variant, at) => [variant.id, 1 + (at % 2)])));
    const billing = { kind: 'cedula', number: '1712345678', name: customer.full_name } as const;
    const request = { address_id: fixedId('address-1'), is_immediate: true, payment_method: 'on_delivery' } as const;
    const wanted = quote(db, customer, { ...request, billing });
    const order = place(db, customer, wanted, id, { method: 'on_delivery' });
    order.pin = '4821';
    return order;
  };
  const later = (hours: number) => db.clock.advance(hours * HOUR);

  const longAgo = buy(pastOrders.deliveredLongAgo, 24 * 40, samples.sizesWithPrices, 'taza-de-ceramica');
  later(1);
  bring(db, longAgo, 'delivered');

  const cancelled = buy(pastOrders.cancelled, 24 * 9, 'girasoles-5-tallos');
  callOff(db, cancelled, cancelled.parts, 'Me equivoqué de producto');

  const delivered = buy(
    pastOrders.delivered,
    20,
    samples.plain,
    'croissant-de-mantequilla',
    'aguacate-fuerte-3-unidades',
  );
  later(1);
  bring(db, delivered, 'delivered');

  const failed = buy(pastOrders.failed, 5, 'torta-tres-leches-12-porciones');
  bring(db, failed, 'picked_up');
  later(1);
  failAtTheDoor(db, failed, 'Nadie abrió la puerta');

  const onRoute = buy(pastOrders.onRoute, 0.5, 'cable-usb-c-de-1-metro', 'labial-hidratante');
  bring(db, onRoute, 'taken');
  pickUp(db, onRoute, onRoute.parts[0]!);

  db.clock.set(start);
}
