import { createContext, type ReactNode, use, useId } from 'react';

import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { FieldError } from '@/ui/fields/FieldError';

type FieldFrame = { label: string; invalid: boolean; error: { id: string; text: string } | null };

const FrameContext = createContext<FieldFrame | null>(null);

/** The label and error of the `LabelledField` around a control. */
export const useFieldFrame = () => use(FrameContext);

type Props = {
  label: string;
  hint?: string;
  optional?: boolean;
  /** Also marks the controls inside as invalid. */
  invalid?: boolean;
  /** Shown instead of the hint while the field is `invalid`. */
  error?: string | null;
  children: ReactNode;
};

export function LabelledField({ label, hint, optional = false, invalid = false, ...props }: Props) {
  const { t } = useTranslation();
  const id = useId();
  const error = invalid && props.error ? { id, text: props.error } : null;
  return (
    <VStack className="gap-sm">
      <HStack className="flex-wrap items-baseline gap-x-xs">
        <Text size="label">{label}</Text>
        {optional && <Caption>{t('optional')}</Caption>}
      </HStack>
      <FrameContext value={{ label, invalid, error }}>{props.children}</FrameContext>
      {error ? <FieldError {...error} /> : hint && <Caption>{hint}</Caption>}
    </VStack>
  );
}
