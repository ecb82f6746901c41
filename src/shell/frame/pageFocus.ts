/** Only a browser loses the focus when another page opens. */
export const useKeptFocus = (_inFront: boolean) => ({});

/** On a phone, screen readers begin at the page's title by themselves. */
export const useOpeningFocus = () => ({});
