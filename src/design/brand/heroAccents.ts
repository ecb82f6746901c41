import type { Translate } from '@/core/format/translation';

/** How the home page's promise ends, one after the other. */
export const HERO_ACCENTS = [
  'home:heroAccent',
  'home:heroAccentInstant',
  'home:heroAccentMinutes',
  'home:heroAccentNoWait',
  'home:heroAccentDoor',
] as const;

/** The width of a letter of the title, as a share of its size. */
const LETTER = 0.49;

type TypeSize = { size: number; lineHeight: number };

/** The size at which the promise fills one line with its longest ending, so that it stays the same as they change. */
export function heroLineSize(t: Translate, width: number, smallest: TypeSize, largest: TypeSize) {
  const lead = t('home:heroLead').length;
  const ending = Math.max(...HERO_ACCENTS.map((accent) => t(accent).length));
  const fitting = (letters: number) => width / (letters * LETTER);
  // On two lines it goes below the smallest size only where one of them would be cut.
  const least = Math.min(smallest.size, fitting(Math.max(lead, ending) + 1));
  const fontSize = Math.max(least, Math.min(largest.size, fitting(lead + 1 + ending)));
  return { fontSize, lineHeight: Math.round((fontSize * largest.lineHeight) / largest.size) };
}
