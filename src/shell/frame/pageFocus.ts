/** Only a browser loses the focus when another page opens. */
export const useRestoredFocus = (_inFront: boolean) => ({});

/** On a phone, screen readers begin at the page's title by themselves. */
export const useFocusOnOpen = () => ({});
