/** The photos of a card: the small copies, or else the product's one photo. */
export const cardPhotos = (copies: readonly string[] | undefined, cover: string | null | undefined) =>
  copies?.length ? copies : cover ? [cover] : [];
