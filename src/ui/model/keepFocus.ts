import { Platform } from 'react-native';

/** Spread onto a view without text fields. In a browser, a click inside then doesn't move the focus. */
export const KEEP_FOCUS = Platform.OS === 'web' ? { onMouseDown: (event: MouseEvent) => event.preventDefault() } : {};
