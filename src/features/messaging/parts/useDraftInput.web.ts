import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

/** In a browser the composer's input needs its height set. Enter sends, Shift+Enter starts a new line. */
export function useDraftInput(input: RefObject<TextInput | null>, text: string, send: () => void): TextInputProps {
  useLayoutEffect(() => fit(input.current as unknown as HTMLElement), [input, text]);

  return {
    numberOfLines: 1,
    onKeyPress: (event) => {
      const { key, shiftKey, isComposing } = event.nativeEvent as KeyboardEvent;
      if (key !== 'Enter' || shiftKey || isComposing) return;
      event.preventDefault();
      send();
    },
  };
}

function fit(area: HTMLElement) {
  Object.assign(area.style, { height: 'auto', resize: 'none' });
  if (area.scrollHeight) area.style.height = `${area.scrollHeight}px`; // 0 on a hidden page
}
