/** Only a browser loses the focus with a page that goes behind. */
export const useKeptFocus = (_inFront: boolean) => ({});

/** On a phone, a page's title leads screen readers to it. */
export const useOpeningFocus = () => ({});
