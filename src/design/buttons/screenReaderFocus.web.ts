/** In a browser, screen readers follow the normal focus. */
export const notePress = () => {};
export const useScreenReaderTitle = (_label?: string) => ({});
