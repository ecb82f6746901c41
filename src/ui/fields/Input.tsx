import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

import { noteTyping } from '@/design/buttons/aim';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { TYPE } from '@/design/tokens/type';

/** The text input inside every field, without border and icons. */
export function Input({ className, onChangeText, ...rest }: TextInputProps & { ref?: Ref<TextInput> }) {
  const { primary, textMuted } = useAppColors();
  return (
    <TextInput
      cursorColor={primary}
      selectionHandleColor={primary}
      placeholderTextColor={textMuted}
      {...rest}
      onChangeText={(text) => {
        noteTyping();
        onChangeText?.(text);
      }}
      style={TIGHT}
      className={classes('min-w-0 flex-1 p-0 text-app-text caret-app-primary outline-none', TYPE.item, className)}
    />
  );
}

const TIGHT = { includeFontPadding: false };
