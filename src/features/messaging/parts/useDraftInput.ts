import type { RefObject } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

/** What the composer's input needs beyond its text: nothing on a phone, where it grows by itself and Enter breaks the line. */
export const useDraftInput = (
  _input: RefObject<TextInput | null>,
  _text: string,
  _send: () => void,
): TextInputProps => ({});
