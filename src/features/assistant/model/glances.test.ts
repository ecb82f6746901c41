/*
 * Mounts five cards with fixed positions and records which slugs `onGlance` reports after each
 * scroll. Fake timers run the delayed measurement without waiting.
 */
import { renderHook } from '@testing-library/react-native';

import type { ProductSummary } from '@/api/types/productSummary';
import { noticeScroll, onGlance, useGlanceSpot, type Band } from '@/features/assistant/model/glances';

test('after a scroll, the assistant is told which product card is in the middle', async () => {
  jest.useFakeTimers();
  const card = (slug: string, place: () => Promise<Band | null>) =>
    renderHook(() => useGlanceSpot({ slug } as ProductSummary, place));
  // Cards are 200 high. The band from 100 to 700 has its middle at 400: `at(290)` is 10 away,
  // `at(520)` 220 and `at(50)` 250, so "below" wins once "middle" is unmounted.
  const at = (top: number) => async () => ({ top, bottom: top + 200 });
  const heard = jest.fn();
  const stop = onGlance(({ slug }) => heard(slug));

  card('above', at(50));
  const middle = card('middle', at(290));
  card('below', at(520));
  card('gone', async () => null);
  card('broken', () => Promise.reject(new Error('no view')));
  const scroll = async () => {
    noticeScroll({ top: 0, bottom: 10 });
    noticeScroll({ top: 100, bottom: 700 });
    await jest.runAllTimersAsync();
  };

  await scroll();
  middle.unmount();
  await scroll();
  stop();
  await scroll();
  expect(heard.mock.calls).toEqual([['middle'], ['below']]);
  jest.useRealTimers();
});
