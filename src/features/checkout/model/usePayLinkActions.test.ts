import { act, waitFor } from '@testing-library/react-native';

import { cartGateway } from '@/api/cartGateway';
import { openPayLink } from '@/api/pay-links/pay-links';
import { useMakePayLink, usePayLinkWaiting } from '@/api/usePayLink';
import { usePayLinkActions } from '@/features/checkout/model/usePayLinkActions';

import { samples } from '../../../../backend/catalogue/samples';
import { renderModel } from '../../../../test/renderModel';

test('a payment link waits until it is cancelled or the cart changes', async () => {
  const app = await renderModel(
    () => ({ ...usePayLinkActions(), waiting: usePayLinkWaiting(true), make: useMakePayLink() }),
    { as: 'customer' },
  );
  await waitFor(() => expect(app.model).toMatchObject({ link: null, gone: true, failed: false, waiting: false }));
  const { id } = [...app.db.products.values()].find(({ slug }) => slug === samples.plain)!.variants[0]!;
  await cartGateway.add(id, 30);

  const order = { delivery_mode: 'pickup', is_immediate: true, payment_method: 'card' } as const;
  await act(() => app.model.make(order));
  expect(app.model).toMatchObject({ waiting: true, link: { status: 'open' } });
  await act(() => cartGateway.setQuantity(id, 31));
  await waitFor(() => expect(app.model).toMatchObject({ waiting: false, link: { status: 'open', changed: true } }));

  // While the dialog asks about this link, another device makes a new one.
  act(() => void app.model.askToCancel());
  await act(() => openPayLink(order));
  await act(() => app.model.cancellation.onConfirm());
  expect(app.model.cancellation.failure).toBe('No pudimos cancelar el link. Vuelve a intentarlo.');
  await waitFor(() => expect(app.model).toMatchObject({ waiting: true, link: { status: 'open', changed: false } }));

  act(() => void app.model.askToCancel());
  await act(() => app.model.cancellation.onConfirm());
  expect(app.model).toMatchObject({ waiting: false, link: { status: 'cancelled' }, cancellation: { isOpen: false } });
});
