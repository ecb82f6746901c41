/** A browser's own focus leads its screen reader. */
export const notePress = () => {};
export const useScreenReaderTitle = (_label?: string) => ({});
