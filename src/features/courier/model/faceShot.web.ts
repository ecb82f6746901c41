/** A browser's photo lives in memory only. */
export const discardShot = () => undefined;
