import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** On a phone the cashier taps the field first. */
export const useFocusOnTyping = (_field: RefObject<TextInput | null>) => {};
