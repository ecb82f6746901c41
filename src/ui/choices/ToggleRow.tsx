import { useId } from 'react';

import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { type SwitchProps, SwitchPress } from '@/ui/choices/SwitchPress';

export function ToggleRow({ label, hint, ...rest }: SwitchProps & { label: string }) {
  const hintId = useId();
  return (
    <SwitchPress
      {...rest}
      label={label}
      hint={hint}
      hintId={hintId}
      className="-mx-xs min-h-control-touch flex-row items-center gap-md rounded-md p-xs"
    >
      <VStack className="min-w-0 flex-1">
        <Text size="label">{label}</Text>
        {hint && (
          <Text id={hintId} size="caption" className="text-app-text-muted">
            {hint}
          </Text>
        )}
      </VStack>
    </SwitchPress>
  );
}
