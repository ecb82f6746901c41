import type { ReactNode } from 'react';
import { View } from 'react-native';

import { spacing } from '@/design/tokens/scales';
import { useAutoRail } from '@/features/cards/model/useAutoRail';
import { Rail } from '@/features/cards/parts/Rail';
import { RailSlot } from '@/features/cards/parts/RailSlot';

type Props<Item> = {
  items: readonly Item[];
  /** The width of one card. */
  width: number;
  /** When the rail moves, as a share of the common period, so that no two rails move at once. */
  beat: number;
  onLead?: (index: number) => void;
  /** Makes all cards as tall as the tallest. */
  stretch?: boolean;
  children: (item: Item, index: number, lifted: boolean) => ReactNode;
};

/** A row of cards that scrolls on by itself. It reaches over the page's margins. */
export function AutoRail<Item extends { id: string }>({ items, width, beat, onLead, stretch, children }: Props<Item>) {
  const { lead, spot, near, inSight, rail } = useAutoRail(items, width + spacing.md, onLead, beat);
  return (
    <View ref={spot} collapsable={false} className="-mx-lg">
      <Rail {...rail} contentContainerClassName={`gap-md px-lg py-md ${stretch ? 'items-stretch' : 'items-start'}`}>
        {items.map((item, index) => (
          <RailSlot key={item.id} near={near(index)} seen={inSight(index)} width={width}>
            {children(item, index, index === lead)}
          </RailSlot>
        ))}
      </Rail>
    </View>
  );
}
