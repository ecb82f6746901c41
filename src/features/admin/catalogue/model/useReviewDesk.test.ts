import { act, waitFor } from '@testing-library/react-native';

import { useReviewDesk } from '@/features/admin/catalogue/model/useReviewDesk';

import { createDb } from '../../../../../backend/db';
import { fixedId } from '../../../../../backend/fixedId';
import { renderModel } from '../../../../../test/renderModel';

const review = (number: number) => ({
  review_id: fixedId(`review-${number}`),
  product_id: fixedId('product-1'),
  product_name: 'Café',
  product_slug: 'cafe',
  customer_name: null,
  rating: 5,
  comment: null,
  photos: [],
  hidden_at: null,
  created_at: '2026-07-30T10:00:00Z',
});

test('a hidden review moves to the other side, and a refusal changes nothing', async () => {
  const db = createDb();
  db.reviews.clear();
  db.products.clear();
  for (let i = 1; i <= 21; i += 1) db.reviews.set(review(i).review_id, review(i));
  const desk = await renderModel(useReviewDesk, { as: 'admin', db });
  const shown = () => desk.model.reviews.data;
  const flipLast = () => act(() => desk.model.flip(shown()!.items.at(-1)!));

  act(() => desk.model.filters.setPage(2));
  await waitFor(() => expect(shown()?.items).toHaveLength(1));
  act(() => desk.model.pickSide('shown'));
  await waitFor(() => expect(shown()?.items).toHaveLength(20));
  await flipLast();
  await waitFor(() => expect(shown()?.total).toBe(20));

  db.switches.set('setAdminReviewVisibility', { refuse: { status: 403 }, times: 1 });
  await act(() => expect(desk.model.flip(shown()!.items[0]!)).rejects.toMatchObject({ status: 403 }));
  expect(shown()?.total).toBe(20);

  act(() => desk.model.pickSide('hidden'));
  await waitFor(() => expect(shown()?.total).toBe(1));
  await flipLast();
  await waitFor(() => expect(shown()?.total).toBe(0));
});
