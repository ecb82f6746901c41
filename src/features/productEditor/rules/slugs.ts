/** Keeps a hyphen at the end, since the next word may be about to follow. */
export const slugTyped = (text: string) =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-/, '');

export const slugOf = (text: string) => slugTyped(text).replace(/-$/, '');

/** The slug for a new name, or null if the user has typed another slug. */
export const slugFollowingName = (formerName: string, slug: string, name: string) =>
  !slug || slug === slugOf(formerName) ? slugOf(name) : null;
