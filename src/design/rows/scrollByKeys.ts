/** Only a browser needs help with that. */
export function scrollByKeys() {}
