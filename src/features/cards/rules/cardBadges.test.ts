import type { ConfigWindow } from '@/api/types/configWindow';
import { cardBadges } from '@/features/cards/rules/cardBadges';

describe('the badges of a card', () => {
  const now = Date.parse('2026-03-01T15:00:00Z'); // ten in the morning in the shop
  const window = (cutoff: string, today: boolean, full = false) =>
    ({ cutoff_at: `2026-03-0${cutoff}:00Z`, today, full }) as ConfigWindow;
  const facts = {
    stockLeft: 3,
    offerEndsAt: '2026-03-02T04:59:00Z',
    soldOut: false,
    openNow: true,
    windows: [window('2T15:00', false), window('1T15:00', true), window('1T23:00', true)],
    timeZone: 'America/Guayaquil',
  };

  test.each([
    [{}, { lastDay: true, fewLeft: true, arrivesToday: true }],
    [{ soldOut: true }, { lastDay: true, fewLeft: false, arrivesToday: false }],
    [
      { openNow: false, stockLeft: 0 },
      { lastDay: true, fewLeft: false, arrivesToday: false },
    ],
    [{ offerEndsAt: '2026-03-02T05:30:00Z' }, { lastDay: false, fewLeft: true, arrivesToday: true }],
    [
      { windows: [window('2T15:00', false), window('1T15:00', true), window('1T23:00', true, true)] },
      { lastDay: true, fewLeft: true, arrivesToday: false },
    ],
  ])('with %o', (others, badges) => {
    expect(cardBadges({ ...facts, ...others }, now)).toEqual(badges);
  });
});
