import { useState } from 'react';
import { View } from 'react-native';
import { TextInput } from 'react-native';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { input } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { FieldError } from '@/ui/fields/FieldError';

type Props = {
  value: string;
  onChange: (digits: string) => void;
  length?: number;
  /** For screen readers. */
  label: string;
  error?: string | null;
};

/** A one-time code, with a cell for each digit. A pasted code may contain spaces or hyphens. */
export function OtpInput({ value, onChange, length = 6, label, error }: Props) {
  const [focused, setFocused] = useState(false);
  const reached = focused ? value.length + 1 : value.length; // while focused, the next empty cell is highlighted too
  return (
    <VStack className="gap-sm">
      <HStack className="justify-center gap-sm">
        {Array.from({ length }, (_, at) => (
          <View
            key={at}
            aria-hidden
            style={input.otp}
            className={classes(
              'items-center justify-center rounded-md border-2 bg-app-surface',
              error ? 'border-app-danger' : at < reached ? 'border-app-primary' : 'border-app-border',
            )}
          >
            <Text size="display" className="text-app-primary">
              {value[at] ?? ''}
            </Text>
          </View>
        ))}
        <TextInput
          aria-label={label}
          value={value}
          onChangeText={(typed) => onChange(typed.replace(/\D/g, '').slice(0, length))}
          inputMode="numeric"
          autoComplete="one-time-code"
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          caretHidden
          className="absolute inset-0 opacity-0"
        />
      </HStack>
      {error ? <FieldError text={error} /> : null}
    </VStack>
  );
}
