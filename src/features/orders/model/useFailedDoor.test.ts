import { act, waitFor } from '@testing-library/react-native';

import { useReadOrder } from '@/api/orders/orders';
import type { Order } from '@/api/types/order';
import { windowOn } from '@/features/delivery/rules/deliveryTimes';
import { useFailedDoor } from '@/features/orders/model/useFailedDoor';

import { samples } from '../../../../backend/catalogue/samples';
import { createDb } from '../../../../backend/db';
import { buy } from '../../../../backend/history/buy';
import { bring, failAtTheDoor } from '../../../../backend/orders/progress';
import { people } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

test('an order goes out again only for the shipping that was shown', async () => {
  const db = createDb();
  const order = buy(db, people.customer, [samples.plain]);
  bring(db, order, 'picked_up');
  failAtTheDoor(db, order, 'Nadie abrió');
  const app = await renderModel(
    () => {
      const { data = { order_id: order.id } as Order } = useReadOrder(order.id);
      return { attempt: data.attempt, ...useFailedDoor(data) };
    },
    { as: 'customer', db },
  );
  await waitFor(() => expect(app.model.attempt).toBeDefined());
  const { delivery_date, delivery_window } = app.model.attempt!.windows.find(({ full }) => !full)!;
  act(() => app.model.pick(windowOn(delivery_date, delivery_window)));
  db.shop.shipping_flat = '9.99';

  await act(() => app.model.sendAgain());
  expect(order.failure).not.toBeNull();
  expect(app.model.failure).toMatch('costo del envío');
  await waitFor(() => expect(app.model.attempt!.shipping).toBe('9.99'));
  await act(() => app.model.sendAgain());
  expect(order.failure).toBeNull();
});
