/** A browser has no native splash. */
export function persistNightMode() {}
