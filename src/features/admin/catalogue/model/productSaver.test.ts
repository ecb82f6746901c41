import { useWrittenOnce } from '@/core/useWrittenOnce';
import { productSaver } from '@/features/admin/catalogue/model/productSaver';

import { vatRateIds } from '../../../../../backend/books/terms';
import { createDb } from '../../../../../backend/db';
import { fixedId } from '../../../../../backend/fixedId';
import { renderModel } from '../../../../../test/renderModel';

const DRAFT = { name: 'Termo', slug: 'termo', description: null, category_id: fixedId('hogar'), active: false };

test("a rate whose answer got lost is sent again, also when it is back at the category's", async () => {
  const db = createDb();
  const { model: once } = await renderModel(useWrittenOnce, { as: 'admin', db });
  const made = () => [...db.products.values()].filter(({ name }) => name === DRAFT.name);
  const save = productSaver(null, once);

  db.switches.set('taxAdminProduct', { lose: 'answer', times: 1 });
  await expect(save(DRAFT, vatRateIds.exempt)).rejects.toThrow('Network request failed');
  expect(made()).toMatchObject([{ vat_rate_id: vatRateIds.exempt }]);

  await save({ ...DRAFT, slug: 'termo-grande' }, null);
  expect(made()).toMatchObject([{ slug: 'termo-grande', vat_rate_id: null, active: false }]);
});
