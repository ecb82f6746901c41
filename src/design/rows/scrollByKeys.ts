/** Only needed in a browser. */
export function scrollByKeys() {}
