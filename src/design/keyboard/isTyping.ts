import { TextInput } from 'react-native';

/** Whether a text field has the focus. */
export const isTyping = () => Boolean(TextInput.State.currentlyFocusedInput());
