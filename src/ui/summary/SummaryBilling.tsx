import IdCard from 'lucide-react-native/icons/id-card';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import UserRound from 'lucide-react-native/icons/user-round';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Divider } from '@/ui/blocks/Divider';

type Props = {
  /** The invoice's number, or its status until it has one. */
  status: string;
  name: string;
  /** The number of the buyer's identity document. */
  document?: string | null;
};

/** The invoice of an order. */
export function SummaryBilling({ status, name, document }: Props) {
  const { t } = useTranslation();
  const { primaryInk, textMuted } = useAppColors();
  return (
    <VStack className="mt-md gap-md rounded-lg border border-app-border bg-app-surface-variant p-md">
      <HStack className="items-center gap-sm">
        <View className={`items-center justify-center rounded-full bg-app-primary-soft ${BADGE_SQUARE.md}`}>
          <ReceiptText size={glyph.sm} color={primaryInk} />
        </View>
        <Text size="itemStrong" className="flex-1">
          {t('orders:invoice.title')}
        </Text>
        <View className="shrink rounded-full bg-app-primary-soft px-sm py-xs">
          <Text size="captionStrong" className="text-app-primary-ink">
            {status}
          </Text>
        </View>
      </HStack>
      <Divider />
      <VStack className="items-start gap-sm">
        <Caption>{t('orders:invoice.to')}</Caption>
        <HStack className="items-center gap-sm">
          <UserRound size={glyph.md} color={textMuted} />
          <Text size="itemStrong" className="shrink">
            {name}
          </Text>
        </HStack>
        {document && (
          <HStack className="items-center gap-xs rounded-full border border-app-border bg-app-surface px-sm py-xs">
            <IdCard size={glyph.sm} color={textMuted} />
            <Text size="caption" className="text-app-text-muted tabular-nums">
              {document}
            </Text>
          </HStack>
        )}
      </VStack>
    </VStack>
  );
}
