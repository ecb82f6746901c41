/** What a category is called, or its slug while that isn't known. */
export const shelfName = (shelves: readonly { slug: string; name?: string | null }[], slug: string) =>
  shelves.find((shelf) => shelf.slug === slug)?.name || slug;
