import { type RefObject, useEffect } from 'react';
import type { TextInput } from 'react-native';

import { useIsFocused } from '@/core/router';

/** What a scanner types outside of text fields and dialogs goes into this field. */
export function useFocusOnTyping(field: RefObject<TextInput | null>) {
  const inFront = useIsFocused();
  useEffect(() => {
    if (!inFront) return;
    const focus = ({ key, ctrlKey, metaKey, altKey, target }: KeyboardEvent) => {
      const types = key.length === 1 && key !== ' ' && !ctrlKey && !metaKey && !altKey;
      if (types && !(target as Element).closest('input, textarea, [role=dialog]')) field.current?.focus();
    };
    document.addEventListener('keydown', focus);
    return () => document.removeEventListener('keydown', focus);
  }, [inFront, field]);
}
