/** A browser keeps the photo in memory: there is no file to delete. */
export const discardShot = () => undefined;
