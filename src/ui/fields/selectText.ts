import type { TextInput } from 'react-native';

/** Selects the whole text, so that typing replaces it. */
export const selectText = (field: TextInput, text: string) => field.setSelection(0, text.length);
