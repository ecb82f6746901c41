import Phone from 'lucide-react-native/icons/phone';
import type { ReactNode } from 'react';

import type { SuborderDetail } from '@/api/types/suborderDetail';
import { openOutside } from '@/core/externalLinks';
import { formatTime } from '@/core/format/dates';
import { useNumberingPlans } from '@/core/format/loadNumberingPlans';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { formatPercent } from '@/core/format/numbers';
import { dialUrl } from '@/core/format/phones';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { Section } from '@/ui/blocks/Section';
import { ProductCover } from '@/ui/pictures/ProductCover';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryLine } from '@/ui/summary/SummaryLine';

type Props = { found: SuborderDetail };

/** The items, the amounts, the customer and the address. */
export function SuborderFacts({ found }: Props) {
  const { t } = useTranslation();
  const moments = [
    ['vendor:detail.receivedAt', found.received_at],
    ['vendor:detail.readyAt', found.ready_at],
    ['vendor:detail.cancelledAt', found.cancelled_at],
  ] as const;
  return (
    <>
      <Items found={found} />
      <Totals found={found} />
      {found.customer_phone && <Customer name={found.customer_name} phone={found.customer_phone} />}
      <Captioned title={t('vendor:detail.delivery')} caption={t('vendor:detail.onlyDelivery')}>
        <ListRow
          title={found.address_line ?? t('vendor:detail.pickup')}
          subtitle={found.address_reference || undefined}
        />
      </Captioned>
      <VStack className="gap-xs">
        {moments.map(([text, at]) => at && <Caption key={text}>{t(text, { time: formatTime(at) })}</Caption>)}
      </VStack>
    </>
  );
}

function Items({ found: { items, currency } }: Props) {
  const { t } = useTranslation();
  return (
    <Captioned title={t('vendor:detail.items')}>
      {items.map((item) => (
        <ListRow
          key={item.order_item_id}
          leading={<ProductCover url={item.image_url} />}
          title={item.product_name}
          subtitle={
            // Stands out among single units, so that whoever packs doesn't overlook it.
            <Text
              size={item.quantity > 1 ? 'captionStrong' : 'caption'}
              className={item.quantity > 1 ? '' : 'text-app-text-muted'}
            >
              {joined(item.variant_name, t('vendor:quantity', { count: item.quantity }))}
            </Text>
          }
          amount={formatMoney(item.line_total, currency)}
        />
      ))}
    </Captioned>
  );
}

function Totals({ found: { currency, ...found } }: Props) {
  const { t } = useTranslation();
  return (
    <SummaryCard>
      <SummaryLine label={t('vendor:detail.subtotal')} value={formatMoney(found.products_total, currency)} />
      <SummaryLine
        tone="danger"
        label={t('vendor:detail.commission', { pct: formatPercent(found.commission_pct) })}
        value={formatDeduction(found.commission_amount, currency)}
      />
      <SummaryLine total label={t('vendor:detail.net')} value={formatMoney(found.net_vendor, currency)} />
    </SummaryCard>
  );
}

function Customer({ name, phone }: { name: string | null; phone: string }) {
  const { t } = useTranslation();
  const plans = useNumberingPlans();
  return (
    <Captioned title={t('vendor:detail.customer')} caption={t('vendor:detail.callOnly')}>
      <ListRow
        title={name ?? t('closedAccount')}
        subtitle={plans?.formatPhoneInternational(phone) ?? phone}
        trailing={
          <ActionButton
            size="sm"
            tone="secondary"
            icon={Phone}
            label={t('vendor:detail.call')}
            onPress={() => dialUrl(phone).then(openOutside)}
          />
        }
      />
    </Captioned>
  );
}

/** A section's own caption is cut after two lines; this text has to be readable in full. */
function Captioned({ title, caption, children }: { title: string; caption?: string; children: ReactNode }) {
  return (
    <VStack className="gap-sm">
      <Section title={title} />
      {caption && <Caption>{caption}</Caption>}
      <RowGroup>{children}</RowGroup>
    </VStack>
  );
}
