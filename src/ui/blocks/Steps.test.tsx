/*
 * Renders three stops that are all marked as failed, and checks that a reason appears only for
 * those before `currentIndex`.
 */
import { render, screen } from '@testing-library/react-native';

import { Steps } from '@/ui/blocks/Steps';

const STOPS = ['Ana', 'Luis', 'Rosa'].map((name) => ({ key: name, title: name, failed: true, reason: `Sin ${name}` }));

test.each([
  [0, []],
  [1, ['Sin Ana']],
  [3, ['Sin Ana', 'Sin Luis', 'Sin Rosa']],
])('with %i steps over, only those can have failed', (currentIndex, reasons) => {
  render(<Steps steps={STOPS} currentIndex={currentIndex} />);
  // `queryAllByText` returns an empty list if nothing matches, which the first case needs;
  // `getAllByText` would throw.
  expect(screen.queryAllByText(/^Sin/).map(({ props }) => props.children)).toEqual(reasons);
});
