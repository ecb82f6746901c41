/*
 * Fills the conversations with support, the bakery and other stores, and sends promotions to the
 * first customer. Threads with an id in pastChats are opened as soon as scenes is called, and the
 * plays then write into them; the ones around town are opened by the play that asks the question.
 * Single messages go through write, while chatter pushes the long history in bulk.
 */
import type { ChatPromo } from '../../src/api/types/chatPromo';
import { samples } from '../catalogue/samples';
import { DAY, HOUR, MINUTE } from '../clock';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import type { Scene } from '../handler';
import { markRead, notify, productThreadOf, settle, supportThreadOf, write, type Thread } from '../messaging/threads';
import { people } from '../people';
import { pastOrders } from './lucia';
import { everydayGoods, formerCustomer, neighbours } from './town';

/** The ids of conversations for trying a special case. */
export const pastChats = {
  /** The first customer's conversation with support: about an order with an open refund, with every kind of message. */
  support: fixedId('thread-1'),
  storeAtTheDesk: fixedId('thread-2'),
  courierAtTheDesk: fixedId('thread-courier'),
  erasedAtTheDesk: fixedId('thread-erased-support'),
  /** The next three are with the bakery. */
  long: fixedId('thread-long'),
  waiting: fixedId('thread-waiting'),
  erased: fixedId('thread-erased'),
};

/** Questions to a store, each with an answer. */
const EXCHANGES = [
  ['¿Lo tienen disponible para hoy?', 'Sí, sale en cuanto hagas el pedido.'],
  ['¿Me lo pueden envolver para regalo?', 'Claro, y le ponemos una tarjeta con lo que nos digas.'],
  ['¿Es igual al de la foto?', 'Igualito.'],
  ['Necesito varios para el sábado. ¿Con cuánto tiempo tengo que pedirlos?', 'Con un día de anticipación basta.'],
  ['¿Hay en otro tamaño?', 'Por ahora solo lo que ves en la página; la próxima semana tendremos más.'],
] as const;

/**
 * Sent a day apart, the first 10 days ago and the last 5 days ago. An entry without a slug is
 * about no product.
 */
const PROMOS: [ChatPromo, body: string, slug?: string][] = [
  ['offer_ending', 'La oferta de la sandwichera que viste termina esta noche.', 'no-longer-sold'],
  ['offers_opened', 'Hay ofertas nuevas en Varelo.'],
  ['wheel_ready', 'Tu giro de hoy te espera.'],
  ['shipping_ready', 'Ya tienes monedas para un envío gratis.'],
  ['favorite_on_sale', 'Uno de tus favoritos bajó de precio.', samples.endsIn8Days],
  ['offer_ending', 'La oferta de la mochila termina pronto.', samples.endsIn3Days],
];

const at = (ago: number, play: () => unknown): Scene => ({ ago, play });

export const scenes = (db: Db) => [...atTheDesk(db), ...atTheBakery(db), ...aroundTown(db)];

function atTheDesk(db: Db) {
  const lucia = supportThreadOf(db, people.customer, pastChats.support);
  const store = supportThreadOf(db, people.vendor, pastChats.storeAtTheDesk);
  const courier = supportThreadOf(db, people.courier, pastChats.courierAtTheDesk);
  // Both messages have to be older than the closing of this account, daysAgo days back. The answer
  // comes 0.1 days, or 2.4 hours, after the question.
  const former = supportThreadOf(db, formerCustomer.user, pastChats.erasedAtTheDesk);
  return [
    at((formerCustomer.daysAgo + 1) * DAY, () => write(db, former, 'asker', '¿Cómo elimino mi cuenta?')),
    at((formerCustomer.daysAgo + 0.9) * DAY, () => write(db, former, 'answerer', 'En tu perfil, al final.')),
    ...PROMOS.map(([promo, body, slug], index) =>
      at((10 - index) * DAY, () => notify(db, people.customer, { promo, body, product_id: slug && fixedId(slug) })),
    ),
    at(2 * DAY, () => {
      // The order was placed 3 days ago, a day before this plays, so it exists by now.
      lucia.order_id = pastOrders.paidByLink;
      write(db, lucia, 'asker', '¿Cuándo me devuelven lo que no llegó?');
    }),
    at(2 * DAY - HOUR, () => write(db, lucia, 'answerer', 'Ya está registrado: te llega en unos días.')),
    at(26 * HOUR, () => write(db, courier, 'asker', 'Hola, necesito ayuda técnica con la app.')),
    at(25 * HOUR, () => write(db, courier, 'answerer', 'Hola, Diego. Cuéntanos qué pasa.')),
    at(24 * HOUR, () => markRead(db, courier, 'asker')),
    at(3 * HOUR, () => write(db, store, 'asker', '¿Cuándo llega el pago de esta semana?')),
    at(2 * HOUR, () => markRead(db, lucia, 'asker')),
  ];
}

function atTheBakery(db: Db) {
  const cake = db.products.get(fixedId(samples.offerWithoutEnd))!;
  // Gets five batches of 50 messages on different days, then a question and an answer from today's
  // last hours.
  const long = productThreadOf(db, people.customer, cake, pastChats.long);
  const waiting = productThreadOf(db, neighbours[2]!, cake, pastChats.waiting);
  const erased = productThreadOf(db, formerCustomer.user, cake, pastChats.erased);
  return [
    at((formerCustomer.daysAgo + 2) * DAY, () => write(db, erased, 'asker', '¿La hacen sin azúcar?')),
    at((formerCustomer.daysAgo + 1.9) * DAY, () => write(db, erased, 'answerer', 'Sí, por encargo.')),
    ...[6, 5, 4, 3, 1].map((days) => at(days * DAY, () => chatter(db, long, 50))),
    at(90 * MINUTE, () => write(db, long, 'asker', '¿Alcanza para doce personas?')),
    at(70 * MINUTE, () => write(db, long, 'answerer', 'Sí, si las porciones son delgadas.')),
    at(8 * MINUTE, () => write(db, waiting, 'asker', '¿Le pueden escribir «Feliz cumpleaños, Emilia»?')),
  ];
}

/** Of every six questions, one is answered, one needs no answer, and the others wait. */
function aroundTown(db: Db) {
  const shelves = (['clothes', 'market', 'flowers', 'toys'] as const).map((seller) => everydayGoods(db, seller));
  // Runs from 72 hours ago to 2 hours ago. Turn 6 goes to the flower shop with the second question
  // (6 % 4 is 2, 6 % 5 is 1) and gets its answer; turn 7 goes to the toy shop, sends thanks and is
  // settled.
  return Array.from({ length: 36 }, (_, turn) =>
    at((36 - turn) * 2 * HOUR, () => {
      const shelf = shelves[turn % shelves.length]!;
      const thread = productThreadOf(db, neighbours[turn % neighbours.length]!, shelf[turn % shelf.length]!);
      const [question, answer] = EXCHANGES[turn % EXCHANGES.length]!;
      // The thanks take the place of a question, which is why the thread can be settled below
      // without an answer.
      write(db, thread, 'asker', turn % 6 === 1 ? 'Gracias, ya lo encontré.' : question);
      if (turn % 6 === 0) write(db, thread, 'answerer', answer);
      if (turn % 6 === 1) settle(db, thread);
    }),
  );
}

/** Adds numbered messages to a thread without sending signals. */
export function chatter({ clock }: Db, thread: Thread, count: number) {
  const { messages } = thread;
  const created_at = clock.text();
  // Starts after the messages already there, so a second call carries on the numbering and the ids
  // instead of repeating them. The end is fixed before the loop, as each push makes the list
  // longer.
  for (let index = messages.length, end = index + count; index < end; index++) {
    // Two messages in a row share an exchange: index 12 belongs to pair 6, which uses the second
    // exchange, and being even it's the question, numbered 13.
    const text = EXCHANGES[(index >> 1) % EXCHANGES.length]![index % 2]!;
    const by = index % 2 ? 'answerer' : 'asker';
    messages.push({ id: fixedId(`${thread.id}/${index}`), by, body: `${text} (${index + 1})`, created_at });
  }
  // Counts everything as seen by both sides, including messages that were there before the call.
  thread.seen = { asker: messages.length, answerer: messages.length };
}
