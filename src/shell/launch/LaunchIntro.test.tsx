/*
 * Renders the intro beside a gated text and drives fake timers to check that the intro leaves on
 * time and lets the text through.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { LaunchGate, markDrawn } from '@/shell/launch/launch';
import { LaunchIntro } from '@/shell/launch/LaunchIntro';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const passes = (ms: number) => act(() => jest.advanceTimersByTime(ms));

// The waiting case must run first: `markDrawn` sets a module-level store that nothing here resets.
test.each([
  ['waits for a page that never draws, but not for ever', () => undefined, 6640],
  ['stands a while even if the page draws at once', markDrawn, 2800],
])('the intro %s', (_, page, length) => {
  render(
    <>
      <LaunchGate>
        <Text>Novedades</Text>
      </LaunchGate>
      <LaunchIntro />
    </>,
  );
  passes(200);
  act(page);
  // Now 100 ms short of `length`; the next step ends 100 ms past it.
  passes(length - 300);
  expect(screen.queryAllByLabelText('Varelo')).not.toEqual([]);
  passes(200);
  expect(screen.queryAllByLabelText('Varelo')).toEqual([]);
  expect(screen.getByText('Novedades')).toBeOnTheScreen();
});
