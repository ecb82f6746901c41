import type { RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

/** On a phone the composer's input needs no further props: it grows by itself, and Enter starts a new line. */
export const useDraftInput = (
  _input: RefObject<TextInput | null>,
  _text: string,
  _send: () => void,
): TextInputProps => ({});
