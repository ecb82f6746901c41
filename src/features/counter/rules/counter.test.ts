/*
 * Checks the pure rules of the counter: adding units, judging a ticket, clearing the cash handed
 * over and previewing refunds. The tickets derive from one base ticket of two mugs, so the amount
 * due is 20.00 throughout. The main table runs each ticket through `sumsOf` and `counterHold`
 * together, which keeps the `ready` flag and the displayed reason in agreement.
 */
import type { CounterSaleItem } from '@/api/types/counterSaleItem';
import type { CounterVariant } from '@/api/types/counterVariant';
import { translate } from '@/core/format/translation';
import { returnRefund } from '@/features/counter/rules/returns';
import {
  emptyTicket,
  sumsOf,
  takesAnother,
  type Ticket,
  withAllIn,
  withAnother,
  withPaid,
} from '@/features/counter/rules/ticket';
import { counterHold } from '@/features/counter/rules/tillTexts';

/**
 * Stands in for a null from `counterHold`, so that one `toContain` serves both outcomes.
 */
const NONE = 'none';

const mug = { variant_id: 'mug', price: '10.00', stock: 2 } as CounterVariant;
const two = withAnother(withAnother(emptyTicket('sale'), mug), mug);
/**
 * `paid` is merged channel by channel, while `more` replaces whole fields of the ticket, such as
 * its lines.
 */
const paying = (paid: Partial<Ticket['paid']>, more?: Partial<Ticket>) => ({
  ...two,
  paid: { ...two.paid, ...paid },
  ...more,
});

test('a line with all units in stock takes the newer price and stock, but no further unit', () => {
  const scarcer = { ...mug, stock: 1 };
  expect(takesAnother(two, scarcer)).toBe(false);
  expect(withAnother(two, scarcer).lines).toEqual([{ variant: scarcer, quantity: 2 }]);
});

// Each row holds a ticket, the cap for unnamed buyers and a fragment of the expected message. With
// 19.99 in cash, 2000 - 1999 leaves one cent owed.
test.each<[Ticket, string | null, string]>([
  [paying({ cash: '17.5', debit_card: '2.50' }), null, NONE],
  [paying({ cash: '20' }, { handed: '50' }), '20.00', NONE],
  [paying({ cash: '20' }, { lines: [{ variant: { ...mug, stock: 1 }, quantity: 2 }] }), null, 'No hay tantos en stock'],
  [paying({ cash: '20', transfer: '.5' }), null, 'El monto por transferencia no es válido.'],
  [paying({ cash: '20' }, { handed: '50.' }), null, 'El efectivo recibido no es un monto válido.'],
  [paying({ cash: '19.99' }), null, 'Falta por cobrar $0,01'],
  [paying({ transfer: '25' }), null, 'Se cobró $5,00 de más'],
  [paying({ cash: '20' }, { handed: '15' }), null, 'El efectivo recibido no cubre'],
  [paying({ cash: '20' }), '19.99', 'no puede ir a consumidor final'],
  [
    paying({ cash: '20' }, { billing: { named: true, kind: 'ruc', number: '1', name: ' ' } }),
    null,
    'Escribe el número',
  ],
])('ticket %# can be charged exactly if no problem is shown', (ticket, cap, hold) => {
  const sums = sumsOf(ticket, cap);
  expect(sums.ready).toBe(hold === NONE);
  expect(counterHold(translate, { ...ticket, ...sums }, 'USD', 'till') ?? NONE).toContain(hold);
});

test('the cash handed over is cleared when nothing is paid in cash', () => {
  const handed = paying({ cash: '20' }, { handed: '50' });
  const changes = [withAllIn(handed, 'cash'), withAllIn(handed, 'transfer'), withPaid(handed, 'cash', '0')];
  expect(changes.map((ticket) => ticket.handed)).toEqual(['50', '', '']);
});

// Two of three units for 10.00 give 1000 * 2 / 3 = 666.67 cents, rounded to 6.67. In the last row
// only one unit is left to return, so asking for three refunds just 3.33.
test.each([
  ['10.00', 3, 0, 2, '6.67'],
  ['0.05', 2, 0, 1, '0.03'],
  ['10.00', 3, 2, 3, '3.33'],
])('of %s for %i units, %i of them back already, %i more give %s', (line_total, quantity, returned, units, refund) => {
  const line = { counter_sale_item_id: 'line', line_total, quantity, returned } as CounterSaleItem;
  expect(returnRefund({ lines: [line] }, { line: units })).toBe(refund);
});
