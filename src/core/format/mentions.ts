/** Whether one of the texts holds what is searched for, whatever the case and the accents; a blank search finds all. */
export function mentions(texts: readonly (string | null | undefined)[], search: string) {
  const sought = plain(search);
  return !sought || texts.some((text) => text && plain(text).includes(sought));
}

export const peopleMatching = <Person extends { full_name: string; email: string }>(
  people: readonly Person[],
  search: string,
) => people.filter(({ full_name, email }) => mentions([full_name, email], search));

const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase().trim();
