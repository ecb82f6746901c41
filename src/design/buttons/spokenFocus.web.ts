/** A browser's own focus leads its screen reader. */
export const notePress = () => {};
export const useSpokenTitle = (_label?: string) => ({});
