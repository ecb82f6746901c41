/** Shelves of the categories tab that are no category. */
export const OFFERS_SHELF = '';
export const FOR_YOU_SHELF = '~for-you';
