/*
 * Mounts several `useBaton` hooks side by side on fake timers, moves the clock on by one gap at a
 * time and notes which card changed. The starting order is shuffled, so the tests check the
 * pattern of the turns and not fixed indexes.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useBaton } from '@/design/motion/useBaton';

const PHOTOS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
const GAP = 1500;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Returns the cards in the order in which they changed. */
function movesOf(count: number, turns: number) {
  const cards = Array.from({ length: count }, () => renderHook(() => useBaton(PHOTOS, GAP)));
  const shown = () => cards.map(({ result }) => result.current);
  return Array.from({ length: turns }, () => {
    const before = shown();
    act(() => jest.advanceTimersByTime(GAP));
    const moved = shown().flatMap((photo, i) => (photo === before[i] ? [] : [i]));
    // Fails if no card or more than one changed, so each test that uses this helper also checks
    // that cards change singly.
    expect(moved).toHaveLength(1);
    return moved[0]!;
  });
}

test('two cards take turns', () => {
  const [first, second, ...rest] = movesOf(2, 6);
  expect(first).not.toBe(second);
  expect(rest).toEqual([first, second, first, second]);
});

test('of many cards every one gets its turn in each round, and none moves twice in a row', () => {
  const moves = movesOf(5, 15);
  // The slices 0–4, 5–9 and 10–14 are one round each; five different indexes in a slice mean that
  // nobody was skipped.
  for (const round of [0, 5, 10]) expect(new Set(moves.slice(round, round + 5)).size).toBe(5);
  expect(moves.every((card, i) => card !== moves[i - 1])).toBe(true);
});

test('the timer stops when no card is left', () => {
  const { unmount } = renderHook(() => useBaton(PHOTOS, GAP));
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});
