import { act, waitFor } from '@testing-library/react-native';

import { useReadAdminPendingSettlement } from '@/api/admin-settlements/admin-settlements';
import { calendarDay } from '@/core/format/dates';
import { usePeriodClosing } from '@/features/admin/money/model/usePeriodClosing';

import { recordPartInvoice } from '../../../../../backend/books/settlements';
import { samples } from '../../../../../backend/catalogue/samples';
import { createDb } from '../../../../../backend/db';
import { buy } from '../../../../../backend/history/buy';
import { sellers } from '../../../../../backend/history/town';
import { bring } from '../../../../../backend/orders/progress';
import { people } from '../../../../../backend/people';
import { renderModel } from '../../../../../test/renderModel';

test('a period is closed only with the orders that were on view', async () => {
  const db = createDb();
  db.switches.set('sockets', { lose: 'request' });
  const order = buy(db, people.customer, [[samples.plain, 1]], {});
  bring(db, order, 'delivered');
  const closed = jest.fn();
  const app = await renderModel(
    () => ({ read: useReadAdminPendingSettlement(sellers.bakery), ...usePeriodClosing(sellers.bakery, closed) }),
    { as: 'admin', db },
  );
  const payable = () => app.model.read.data?.suborders.filter(({ hold }) => !hold).length;
  const close = () =>
    act(async () => {
      await app.model.close(app.model.read.data!);
    });
  act(() => app.model.pick({ to: calendarDay(new Date(db.clock.now())) }));
  await waitFor(() => expect(payable()).toBeDefined());
  const shown = payable()!;

  recordPartInvoice(db, order.parts[0]!, '001-001-000000007');
  await close();
  expect(closed).not.toHaveBeenCalled();
  expect(app.model.failure).toMatch('cambió');
  await waitFor(() => expect(payable()).toBe(shown + 1));
  await close();
  expect(closed).toHaveBeenCalledTimes(1);
});
