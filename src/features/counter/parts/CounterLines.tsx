import ScanBarcode from 'lucide-react-native/icons/scan-barcode';
import Trash from 'lucide-react-native/icons/trash-2';
import { View } from 'react-native';

import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { IconButton } from '@/design/buttons/IconButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { isOverStock, lineMost, type TicketLine, ticketLineTotal } from '@/features/counter/rules/ticket';
import { counterStockCaption } from '@/features/counter/rules/tillTexts';
import { Section } from '@/ui/blocks/Section';
import { Stepper } from '@/ui/fields/Stepper';
import { EmptyState } from '@/ui/lists/EmptyState';

/** A browser skips lines that are out of sight: on a long ticket, typing responds in half the time. */
const SKIPPED_OFF_SCREEN = 'web:[content-visibility:auto] web:[contain-intrinsic-size:auto_103px]';

type Props = { onQuantity: (variantId: string, quantity: number) => void };

/** Takes only the lines, not the whole ticket, so that it doesn't redraw while amounts are typed. */
export function CounterLines({ lines, onQuantity }: Props & { lines: TicketLine[] }) {
  const { t } = useTranslation();
  return (
    <Section title={t('counter:ticket')}>
      {lines.length ? (
        <RowGroup>
          {lines.map((line) => (
            <Line key={line.variant.variant_id} line={line} onQuantity={onQuantity} />
          ))}
        </RowGroup>
      ) : (
        <EmptyState size="inline" icon={ScanBarcode} title={t('counter:ticketEmpty')} />
      )}
    </Section>
  );
}

function Line({ line, onQuantity, last }: Props & { line: TicketLine; last?: boolean }) {
  const { t } = useTranslation();
  const { variant, quantity } = line;
  const set = (units: number) => onQuantity(variant.variant_id, units);
  return (
    <View className={SKIPPED_OFF_SCREEN}>
      <ListRow
        last={last}
        title={variant.product_name}
        subtitle={
          <>
            <Caption>
              {joined(variant.variant_name, t('counter:each', { price: formatMoney(variant.price, variant.currency) }))}
            </Caption>
            {isOverStock(line) && (
              <Text size="caption" className="text-app-danger">
                {line.gone ? t('counter:gone') : joined(t('counter:overStock'), counterStockCaption(t, variant.stock))}
              </Text>
            )}
            <HStack className="mt-sm items-center gap-md">
              <Stepper value={quantity} min={1} max={lineMost(variant)} onChange={set} />
              <IconButton icon={Trash} tone="danger" label={t('remove')} onPress={() => set(0)} />
            </HStack>
          </>
        }
        amount={formatMoney(ticketLineTotal(line), variant.currency)}
      />
    </View>
  );
}
