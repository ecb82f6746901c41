/** What a card leafs through: the copies made for cards, or else the one photo that there may be. */
export const cardPhotos = (copies: readonly string[] | undefined, cover: string | null | undefined) =>
  copies?.length ? copies : cover ? [cover] : [];
