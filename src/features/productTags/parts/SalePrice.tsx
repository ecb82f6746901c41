import { savedPercent } from '@/core/format/money';
import { HStack } from '@/design/HStack';
import { Jitter } from '@/design/motion/Jitter';
import { DEAL } from '@/design/tokens/paints';
import { INK } from '@/design/tokens/tones';
import type { TypeStyle } from '@/design/tokens/type';
import { VStack } from '@/design/VStack';
import { CutTag } from '@/features/productTags/parts/CutTag';
import { PriceTag } from '@/features/productTags/parts/PriceTag';
import { SalePriceTag } from '@/features/productTags/parts/SalePriceTag';
import { Money } from '@/ui/summary/Money';

type Props = {
  amount: string;
  compareAt: string | null | undefined;
  currency: string;
  size?: TypeStyle;
  /** Shown for offers only: the former price, the discount in per cent, and a tag around the price. */
  was?: boolean;
  cut?: boolean;
  tagged?: boolean;
  align?: 'start' | 'end';
};

/** A price, which looks different if it is an offer. */
export function SalePrice({ amount, compareAt, currency, size, was, cut = true, tagged, align = 'start' }: Props) {
  const percent = savedPercent(amount, compareAt);
  const saves = percent !== null;
  return (
    <VStack className={`gap-xs ${align === 'end' ? 'items-end' : 'items-start'}`}>
      <HStack className="items-center gap-xs">
        {tagged && saves ? (
          <SalePriceTag amount={amount} currency={currency} />
        ) : (
          <PriceTag amount={amount} currency={currency} size={size} className={saves ? DEAL.ink : INK.primary} />
        )}
        {cut && saves && (
          <Jitter>
            <CutTag percent={percent} size={size === 'display' ? 'lg' : 'md'} />
          </Jitter>
        )}
      </HStack>
      {was && saves && compareAt ? <Money was amount={compareAt} currency={currency} /> : null}
    </VStack>
  );
}
