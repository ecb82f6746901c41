/** How the home page's promise ends, one after the other. */
export const HERO_ACCENTS = [
  'home:heroAccent',
  'home:heroAccentInstant',
  'home:heroAccentMinutes',
  'home:heroAccentNoWait',
  'home:heroAccentDoor',
] as const;
