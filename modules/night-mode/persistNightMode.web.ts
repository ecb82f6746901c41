/** A page has no native splash. */
export function persistNightMode() {}
