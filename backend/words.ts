/** Words as people search for them: without accents, capitals or endings of the plural. */
export const wordsOf = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .split(/[^a-z0-9]+/)
    .filter(Boolean)
    .map((word) => (word.length > 4 ? word.replace(/e?s$/, '') : word));

/** How many of the wanted words a text has, each from its beginning. */
export function matches(wanted: string[], text: string) {
  const words = wordsOf(text);
  return wanted.filter((one) => words.some((word) => word.startsWith(one))).length;
}

/** Whether a text has every word of a search; an empty search finds everything. */
export function hasAll(search: string, text: string) {
  const wanted = wordsOf(search);
  return matches(wanted, text) === wanted.length;
}
