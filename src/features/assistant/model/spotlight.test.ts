/*
 * Mounts two subjects at once, then unmounts them in the order in which they were set, to check
 * who owns the spotlight.
 */
import { renderHook } from '@testing-library/react-native';

import { useSpotlight, useSpotlit } from '@/features/assistant/model/spotlight';

const cartOf = (items: number) => ({ kind: 'checkout', items }) as const;

test('the screen opened last sets the subject, and the one below it does not clear that', () => {
  const { result: helper } = renderHook(useSpotlight);
  const below = renderHook(() => useSpotlit(cartOf(1)));
  // Kept outside the render callback: the effect depends on the object's identity, so the rerender
  // changes just the step, and `proceed` must still reach the new one.
  const cart = cartOf(2);
  const above = renderHook(({ step }: { step: () => void }) => useSpotlit(cart, step), {
    initialProps: { step: () => {} },
  });
  const proceed = jest.fn();
  above.rerender({ step: proceed });

  below.unmount();
  expect(helper.current?.subject).toBe(cart);
  helper.current?.proceed();
  expect(proceed).toHaveBeenCalledTimes(1);

  above.unmount();
  expect(helper.current).toBeNull();
});
