import type { TextInput } from 'react-native';

/** The next key takes the place of all that stands in the field. */
export const selectText = (field: TextInput, text: string) => field.setSelection(0, text.length);
