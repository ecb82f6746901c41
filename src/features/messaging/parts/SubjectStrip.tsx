/*
 * Shows a product as a compact card: cover, name and one caption line with variant, price and, on
 * request, stock. The name takes two lines at most and the caption one. With `onOpen` the card can
 * be pressed and shows a chevron; without it, it is plain information.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';

import type { ThreadSubject } from '@/api/types/threadSubject';
import { formatMoney } from '@/core/format/money';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Card } from '@/ui/blocks/Card';
import { ProductCover } from '@/ui/pictures/ProductCover';

type Props = { subject: ThreadSubject; withStock: boolean; onOpen?: (slug: string) => void };

/** The product that a conversation is about, in three lines at most, since the keyboard leaves little room. */
export function SubjectStrip({ subject, withStock, onOpen }: Props) {
  const { t } = useTranslation();
  const { textMuted } = useAppColors();
  // False when the stock isn't wanted. The choice depends on `withStock` and not on the amount, so
  // a stock of 0 still gives a text.
  const stock = withStock && t('messages:stock', { stock: formatNumber(subject.stock) });
  return (
    <Card
      pad="none"
      className="mx-lg mb-sm flex-row items-center gap-md px-md py-sm"
      onPress={onOpen && (() => onOpen(subject.product_slug))}
    >
      <ProductCover url={subject.image_url} />
      <VStack className="min-w-0 flex-1">
        <Text size="item" numberOfLines={2}>
          {subject.product_name}
        </Text>
        <Caption line>{joined(subject.variant_name, formatMoney(subject.price, subject.currency), stock)}</Caption>
      </VStack>
      {onOpen && <ChevronRight size={glyph.lg} color={textMuted} />}
    </Card>
  );
}
