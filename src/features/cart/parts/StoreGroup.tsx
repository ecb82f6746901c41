/*
 * Frames a store's rows as one box, with an optional header above and an optional footer below.
 * `name` decides about the header and `subtotal` about the footer, so `trailing` needs a name to
 * be seen.
 */
import Store from 'lucide-react-native/icons/store';
import type { ReactNode } from 'react';

import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { GROUP } from '@/design/tokens/boxes';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

type Props = {
  /** Shown in a header. */
  name?: string;
  /** At the end of the header. */
  trailing?: ReactNode;
  /**
   * At the start of the footer; it isn't shown without `subtotal`.
   */
  subtotalLabel?: string;
  /** Formatted, shown in a footer. */
  subtotal?: string;
  children?: ReactNode;
};

/** Rows that belong to one store. */
export function StoreGroup({ name, trailing, subtotalLabel, subtotal, children }: Props) {
  const { textMuted } = useAppColors();
  // The `Boolean` calls keep an empty string from being left over by `&&`: React Native doesn't
  // accept bare strings outside a `Text`.
  return (
    <VStack className={GROUP}>
      {Boolean(name) && (
        <HStack className="flex-wrap items-center gap-sm border-b border-app-border bg-app-surface-variant px-lg py-md">
          <HStack className="max-w-full grow items-center gap-sm">
            <Store size={glyph.md} color={textMuted} />
            <Text size="itemStrong" numberOfLines={1} className="shrink">
              {name}
            </Text>
          </HStack>
          {trailing}
        </HStack>
      )}
      {children}
      {Boolean(subtotal) && (
        <HStack className="items-center justify-between gap-md border-t border-app-border px-lg py-md">
          <Text size="caption" className="shrink text-app-text-muted">
            {subtotalLabel}
          </Text>
          <Text size="itemStrong" className="tabular-nums">
            {subtotal}
          </Text>
        </HStack>
      )}
    </VStack>
  );
}
