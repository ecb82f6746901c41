/*
 * Shows an order summary whose amounts follow a counter. The two buttons change the count, the
 * total is derived from it, and the first item, the products line and both total lines pick it up.
 * The remaining lines have fixed values and show the other forms a line can take.
 */
import Truck from 'lucide-react-native/icons/truck';
import { useState } from 'react';

import { API_BASE_URL } from '@/core/config';
import { formatMoney } from '@/core/format/money';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { VStack } from '@/design/VStack';
import { RollingNumber } from '@/ui/effects/RollingNumber';
import { SummaryBilling } from '@/ui/summary/SummaryBilling';
import { SummaryCard } from '@/ui/summary/SummaryCard';
import { SummaryCoupon } from '@/ui/summary/SummaryCoupon';
import { SummaryItem } from '@/ui/summary/SummaryItem';
import { SummaryLine } from '@/ui/summary/SummaryLine';
import { SummarySaving } from '@/ui/summary/SummarySaving';

const PRICE = 1.35;
/**
 * Fixes the currency, so all amounts formatted here read alike. The coupon and saving lines take a
 * plain number and the currency instead.
 */
const usd = (amount: number) => formatMoney(amount, 'USD');

/** Order summaries and numbers. The buttons change them. */
export function SumsSection() {
  // Starts at 9, so the first press on "+" goes to 10 and the rolling number gains a digit.
  const [count, setCount] = useState(9);
  // Worked out on each render and not stored, so it cannot drift from the count: 9 × 1.35 is
  // 12.15, and 10 gives 13.50.
  const total = usd(count * PRICE);
  // Both total lines repeat the products amount; shipping, coupon and fee do not enter it. The
  // saving of 3.7 matches the waived shipping of 2.5 plus the coupon of 1.2, so these three belong
  // together. One item has no picture and another has an address meant to fail, and the second
  // billing line goes without a document.
  return (
    <VStack className="gap-lg">
      <HStack className="items-center gap-md">
        <ActionButton size="sm" tone="secondary" label="−" onPress={() => setCount(count - 1)} />
        <RollingNumber value={count} className="tabular-nums" />
        <ActionButton size="sm" tone="secondary" label="+" onPress={() => setCount(count + 1)} />
      </HStack>
      <SummaryCard title="Resumen" icon={Truck}>
        <SummaryItem
          quantity={count}
          name="Croissant de mantequilla hojaldrado a mano, recién salido del horno de la panadería"
          detail="Grande"
          amount={total}
          each={`${usd(PRICE)} c/u`}
          imageUrl={`${API_BASE_URL}/pictures/croissant-e0a04a-0.svg`}
          offer
        />
        <SummaryItem quantity={1} name="Sin foto" amount={usd(4)} />
        <SummaryItem
          quantity={120}
          name="Con una foto que falla"
          amount={usd(4)}
          imageUrl={`${API_BASE_URL}/none.svg`}
        />
        <SummaryLine label="Productos" value={total} />
        <SummaryLine icon={Truck} label="Envío" value="Gratis" was={usd(2.5)} tone="success" />
        <SummaryCoupon code="HOLA10" amount={1.2} currency="USD" />
        <SummaryLine dense label="Comisión" value={usd(0.4)} tone="danger" />
        <SummaryLine total label="Total" value={total} />
        <SummaryLine total highlight label="Total" value={total} />
        <SummarySaving amount={3.7} currency="USD" />
        <SummaryBilling status="001-001-000001042" name="Lucía Andrade" document="1712345678" />
        <SummaryBilling status="En proceso" name="Consumidor final" />
      </SummaryCard>
    </VStack>
  );
}
