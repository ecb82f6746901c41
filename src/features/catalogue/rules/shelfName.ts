/** The category's name, or its slug until the name has loaded. */
export const shelfName = (shelves: readonly { slug: string; name?: string | null }[], slug: string) =>
  shelves.find((shelf) => shelf.slug === slug)?.name || slug;
