import type { Translate } from '@/core/format/translation';

/** The endings of the home page's headline, which are shown in turn. */
export const HERO_ACCENTS = [
  'home:heroAccent',
  'home:heroAccentInstant',
  'home:heroAccentMinutes',
  'home:heroAccentNoWait',
  'home:heroAccentDoor',
] as const;

/** The average width of a letter, as a share of the font size. */
const LETTER = 0.49;

type TypeSize = { size: number; lineHeight: number };

/** The font size at which the headline fits on one line with its longest ending. So it is the same for all of them. */
export function heroLineSize(t: Translate, width: number, smallest: TypeSize, largest: TypeSize) {
  const lead = t('home:heroLead').length;
  const ending = Math.max(...HERO_ACCENTS.map((accent) => t(accent).length));
  const fitting = (letters: number) => width / (letters * LETTER);
  // If it takes two lines, it only gets smaller than `smallest` if one of them would be truncated.
  const least = Math.min(smallest.size, fitting(Math.max(lead, ending) + 1));
  const fontSize = Math.max(least, Math.min(largest.size, fitting(lead + 1 + ending)));
  return { fontSize, lineHeight: Math.round((fontSize * largest.lineHeight) / largest.size) };
}
