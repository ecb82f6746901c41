import { Platform } from 'react-native';

/** Spread onto a view without text fields: in a browser, a click inside it leaves the focus where it is. */
export const KEEP_FOCUS = Platform.OS === 'web' ? { onMouseDown: (event: MouseEvent) => event.preventDefault() } : {};
