import { act, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';

import type { CounterSale } from '@/api/types/counterSale';
import { configureUniqueIds } from '@/core/uniqueId';
import { useSettlementPayment } from '@/features/admin/money/model/useSettlementPayment';
import { useClaimDesk } from '@/features/admin/returns/model/useClaimDesk';
import { useDecision } from '@/features/admin/vendors/model/useDecision';
import { useCounterReturn } from '@/features/counter/model/useCounterReturn';
import { useStoreCancellation } from '@/features/vendor/orders/model/useStoreCancellation';
import { useSuborder } from '@/features/vendor/orders/model/useSuborder';

import { samples } from '../../backend/catalogue/samples';
import { createDb } from '../../backend/db';
import { fixedId } from '../../backend/fixedId';
import { applicants } from '../../backend/history/applicants';
import { buy } from '../../backend/history/buy';
import type { Operations } from '../../backend/operations';
import { cancelParts } from '../../backend/orders/cancelling';
import { liveParts } from '../../backend/orders/order';
import { people } from '../../backend/people';
import { applicationView } from '../../backend/vendor/applications';
import { renderModel } from '../../test/renderModel';

jest.mock('expo-document-picker');

type Db = ReturnType<typeof createDb>;

/** Somebody types, sends, and reads whether it failed. */
type Desk = {
  send: (typed: string) => Promise<unknown>;
  failure: () => string | null;
  recorded: () => unknown;
};

const firstOf = <Item>(records: Map<string, Item>, fits: (item: Item) => boolean) => [...records.values()].find(fits)!;

async function approval(db: Db): Promise<Desk> {
  const store = db.stores.get(applicants.complete)!;
  const application = applicationView(db, store);
  const desk = await renderModel(() => useDecision(application), { as: 'admin', db });
  return {
    send: async (commission) => {
      act(() => desk.model.type({ commission }));
      await act(async () => desk.model.make('approve'));
    },
    failure: () => desk.model.failure,
    recorded: () => store.margin,
  };
}

async function refund(db: Db): Promise<Desk> {
  const claim = firstOf(db.returns, ({ status }) => status === 'picked_up');
  const desk = await renderModel(() => useClaimDesk(claim.id), { as: 'admin', db });
  await waitFor(() => expect(desk.model.read.data).toBeTruthy());
  return {
    send: async (amount) => {
      act(() => desk.model.refund.type(amount));
      await act(desk.model.refund.send);
      await waitFor(() => expect(desk.model.read.isFetching).toBe(false));
    },
    failure: () => desk.model.refund.failure,
    recorded: () => claim.refund,
  };
}

async function receipt(db: Db): Promise<Desk> {
  const settlement = firstOf(db.settlements, (one) => !one.receipt);
  const desk = await renderModel(() => useSettlementPayment(settlement.id), { as: 'admin', db });
  return {
    send: async (name) => {
      const assets = [{ uri: '', name, lastModified: 0, file: new File([], name, { type: 'application/pdf' }) }];
      jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets });
      await act(async () => desk.model.picker.open());
    },
    failure: () => desk.model.uploadFailure,
    recorded: () => settlement.receipt?.file,
  };
}

type Writing = [what: string, open: (db: Db) => Promise<Desk>, write: keyof Operations, look: keyof Operations];

/** The server keeps what the first try sent; the second try, with a corrected value, fails. */
test.each<[...Writing, typed: string, corrected: string, failure: string, recorded: unknown]>([
  [
    'an approval',
    approval,
    'decideAdminVendor',
    'getAdminVendor',
    '10',
    '15',
    'No se pudo actualizar el proveedor.',
    10,
  ],
  [
    'a refund',
    refund,
    'resolveAdminReturn',
    'getAdminReturn',
    '0.90',
    '0.40',
    'No se pudo actualizar la devolución.',
    90,
  ],
  [
    'a receipt',
    receipt,
    'attachAdminSettlementReceipt',
    'getAdminSettlement',
    'a.pdf',
    'b.pdf',
    'No se pudo adjuntar el comprobante',
    expect.objectContaining({ name: 'a.pdf' }),
  ],
])(
  '%s that is corrected after its answer was lost',
  async (_, open, write, look, typed, corrected, failure, recorded) => {
    const db = createDb();
    const desk = await open(db);
    db.switches.set(write, { lose: 'answer', times: 1 });
    db.switches.set(look, { lose: 'request' });
    await desk.send(typed);
    expect(desk.failure()).not.toBeNull();

    db.switches.delete(look);
    await desk.send(corrected);
    await waitFor(() => expect([desk.failure(), desk.recorded()]).toEqual([failure, recorded]));
  },
);

test('a counter return is recorded once, though its dialog was closed after a lost answer and says something else', async () => {
  configureUniqueIds(() => crypto.randomUUID());
  const db = createDb();
  const sold = firstOf(db.counterSales, ({ lines, returns }) => lines[0]!.quantity > 1 && !returns.length);
  const [line] = sold.lines;
  const lines = [{ counter_sale_item_id: line!.id, quantity: line!.quantity, returned: 0, line_total: '2.00' }];
  const sale = { counter_sale_id: sold.id, currency: db.shop.currency, lines, returns: [] } as unknown as CounterSale;
  const desk = await renderModel(() => useCounterReturn(sale), { as: 'cashier', db });
  const takeBack = async (reason: string) => {
    act(desk.model.start);
    act(() => desk.model.change({ quantities: { [line!.id]: 1 }, reason, damaged: true }));
    await act(desk.model.send);
  };
  db.switches.set('takeBackCounterSale', { lose: 'answer', times: 1 }).set('readCounterSale', { lose: 'request' });
  await takeBack('No la necesita');
  expect(desk.model.modal.failure).not.toBeNull();
  act(desk.model.modal.onClose);

  db.switches.clear();
  await takeBack('Ya no la necesita');
  expect(desk.model.modal).toMatchObject({ isOpen: false, failure: null });
  expect(sold.returns).toMatchObject([{ reason: 'No la necesita' }]);
});

test('a store that calls off what its customer has called off is told of no success, and sees it', async () => {
  const db = createDb();
  db.switches.set('sockets', { lose: 'request' });
  const order = buy(db, people.customer, [samples.plain]);
  const { id } = order.parts[0]!;
  const desk = await renderModel(() => ({ part: useSuborder(id), cancellation: useStoreCancellation(id) }), {
    as: 'vendor',
    db,
  });
  await waitFor(() => expect(desk.model.part.found?.status).toBe('pending'));

  cancelParts(db, order, liveParts(order), { by: 'customer', reason: 'Me equivoqué' });
  act(() => {
    desk.model.cancellation.open();
    desk.model.cancellation.setReason(fixedId('store-cancel/closed'));
  });
  await act(desk.model.cancellation.confirm);
  expect(desk.model.cancellation.modal.failure).toMatch('No se pudo cancelar');
  await waitFor(() => expect(desk.model.part.found?.status).toBe('cancelled'));
});
