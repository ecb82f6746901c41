/** Only a browser loses the focus with a page that goes behind. */
export const useKeptFocus = (_inFront: boolean) => ({});

/** A phone's screen reader finds a new page by itself. */
export const useOpeningFocus = () => ({});
