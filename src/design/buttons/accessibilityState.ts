import { Platform } from 'react-native';

// In a browser, a button has neither a selected nor a checked state, only `aria-pressed`.
const BROWSER = Platform.OS === 'web';

/** For the selected one of several buttons. */
export const accessibilitySelected = (selected?: boolean) =>
  BROWSER ? { 'aria-pressed': selected || undefined } : { 'aria-selected': selected };

/** For several elements that screen readers read as one, by its label. */
export const ACCESSIBLE_AS_ONE = BROWSER ? ({ role: 'img' } as const) : { accessible: true };

/** For a button that switches something on and off. */
export const accessibilityPressed = (on?: boolean) => (BROWSER ? { 'aria-pressed': on } : { 'aria-checked': on });
