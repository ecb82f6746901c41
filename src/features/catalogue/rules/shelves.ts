/** The two shelves of the categories tab that aren't categories. */
export const OFFERS_SHELF = '';
export const FOR_YOU_SHELF = '~for-you';
