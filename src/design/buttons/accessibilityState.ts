import { Platform } from 'react-native';

// In a browser a button can be neither selected nor checked, only pressed.
const BROWSER = Platform.OS === 'web';

/** For a button that is the chosen one among others. */
export const accessibilitySelected = (selected?: boolean) =>
  BROWSER ? { 'aria-pressed': selected || undefined } : { 'aria-selected': selected };

/** For what is drawn in pieces and read out as one, by its label. */
export const ACCESSIBLE_AS_ONE = BROWSER ? ({ role: 'img' } as const) : { accessible: true };

/** For a button that switches something on and off. */
export const accessibilityPressed = (on?: boolean) => (BROWSER ? { 'aria-pressed': on } : { 'aria-checked': on });
