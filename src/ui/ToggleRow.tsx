/*
 * Draws a switch as a row with its label and an optional hint, the whole row being the content of
 * one `SwitchPress`.
 */
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { type SwitchProps, SwitchPress } from '@/ui/SwitchPress';

/**
 * `label` is required here whatever `SwitchProps` says of it. Both texts are taken out of `rest`
 * to be drawn, so they have to be handed to `SwitchPress` again by name. The `className` stands
 * after the spread and therefore wins over one in `rest`.
 */
export function ToggleRow({ label, hint, ...rest }: SwitchProps & { label: string }) {
  return (
    <SwitchPress {...rest} label={label} hint={hint} className="min-h-control-touch flex-row items-center gap-md">
      <VStack className="min-w-0 flex-1">
        <Text size="label">{label}</Text>
        {hint && (
          <Text size="caption" className="text-app-text-muted">
            {hint}
          </Text>
        )}
      </VStack>
    </SwitchPress>
  );
}
