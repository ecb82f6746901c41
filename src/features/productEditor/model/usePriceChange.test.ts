import { act, waitFor } from '@testing-library/react-native';

import { useEndOffer, useVendorOffers } from '@/features/vendor/catalogue/model/useVendorOffers';

import { samples } from '../../../../backend/catalogue/samples';
import { reprice } from '../../../../backend/editing/prices';
import { fixedId } from '../../../../backend/fixedId';
import { renderModel } from '../../../../test/renderModel';

test('a price that another device has changed is shown before an offer changes it', async () => {
  const app = await renderModel(() => ({ offers: useVendorOffers(), ending: useEndOffer() }), {
    as: 'vendor',
    prepare: ({ switches }) => void switches.set('sockets', { lose: 'request' }),
  });
  const product = app.db.products.get(fixedId(samples.plain))!;
  const bread = product.variants[0]!;
  reprice(app.db, bread, 120);
  const line = () => app.model.offers.rows?.find(({ variant }) => variant.id === bread.id);
  act(() => app.model.offers.filters.searchFor(product.name));
  await waitFor(() => expect(line()?.variant).toMatchObject({ price: '1.20', compare_at_price: '1.50' }));

  act(() => app.model.ending.open(line()!));
  reprice(app.db, bread, 300);
  await act(async () => {
    await app.model.ending.end();
  });
  expect(bread).toMatchObject({ price: 300, offer: null });
  expect(app.model.ending.row).toBeNull();
  await waitFor(() => expect(line()?.variant.price).toBe('3.00'));
});
