import { act, waitFor } from '@testing-library/react-native';

import { useCoupons } from '@/features/admin/storefront/model/useCoupons';

import { fixedId } from '../../../../../backend/fixedId';
import { renderModel } from '../../../../../test/renderModel';

test('an edit of a coupon leaves alone what a colleague has changed meanwhile', async () => {
  const app = await renderModel(useCoupons, { as: 'admin' });
  const coupon = () => app.db.coupons.get(fixedId('HOLA10'))!;
  await waitFor(() => expect(app.model.list.data).toBeDefined());
  act(() => app.model.editor.edit(app.model.list.data!.find(({ code }) => code === 'HOLA10')!));
  coupon().active = false; // its code had leaked

  act(() => app.model.editor.fill({ max_uses: 40 }));
  await act(() => app.model.editor.modal.primary.onPress());
  expect(coupon()).toMatchObject({ max_uses: 40, active: false });
});
