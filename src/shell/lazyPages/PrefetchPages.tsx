/** On a phone all pages are part of the app. */
export const PrefetchPages = () => null;
