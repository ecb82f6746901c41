/*
 * Shows each collection as a tall card in a self-scrolling rail and reports through `onLead` which
 * card leads. The index is set to 0 on mounting, and from then on the rail reports the changes. A
 * placeholder with cards of the same size can stand in for the rail during loading.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { useEffect } from 'react';
import { View } from 'react-native';

import type { HomeCollection } from '@/api/types/homeCollection';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph, shelf } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { RAIL_BEATS } from '@/features/cards/rules/railBeats';
import { AutoRail } from '@/features/home/parts/AutoRail';
import { CardPanel, LeadCard } from '@/features/home/parts/LeadCard';
import { Shimmer } from '@/ui/effects/Shimmer';

/**
 * Shared by the cards and their placeholders, so that the page doesn't shift when the real ones
 * arrive.
 */
const CARD_SIZE = 'aspect-[5/7] w-shelf-md';

type Props = {
  blocks: HomeCollection[];
  onOpen: (shelf: string) => void;
  /**
   * Must stay the same function between renders. A new one would run the effect below again and
   * report index 0 while another card leads.
   */
  onLead: (index: number) => void;
};

/** A tall card for each collection. It opens the collection's first category. */
export function HomeHighlights({ blocks, onOpen, onLead }: Props) {
  // The rail is mounted again after a search, and then begins with its first card.
  useEffect(() => onLead(0), [onLead]);
  return (
    <AutoRail items={blocks} width={shelf.md} beat={RAIL_BEATS.highlights} onLead={onLead}>
      {(block, index, lifted) => <HighlightCard block={block} index={index} lifted={lifted} onOpen={onOpen} />}
    </AutoRail>
  );
}

type CardProps = { block: HomeCollection; index: number; lifted: boolean; onOpen: (shelf: string) => void };

function HighlightCard({ block: { title, subtitle, tiles }, index, lifted, onOpen }: CardProps) {
  const { t } = useTranslation();
  const { text } = useAppColors();
  // Undefined for a collection without tiles. The card then still shows its title, but with a
  // placeholder for the picture, and a press does nothing.
  const [first] = tiles;
  // Tiles with 12 and 8 products give 20. The sum is shown only when the subtitle is null or
  // undefined; an empty subtitle stays empty.
  const count = tiles.reduce((sum, { products }) => sum + products, 0);
  return (
    <Press role="button" aria-label={title} onPress={() => first && onOpen(first.slug)} className="rounded-xl">
      <LeadCard index={index} lifted={lifted} className={`gap-md border border-app-text-inverse/20 p-md ${CARD_SIZE}`}>
        <VStack className="gap-xs px-xs pt-xs">
          <Text size="display" numberOfLines={2} maxFontSizeMultiplier={1.2} className="text-app-text-inverse">
            {title}
          </Text>
          <Text size="label" numberOfLines={1} className="text-app-text-inverse">
            {subtitle ?? t('home:results', { count })}
          </Text>
        </VStack>
        <CardPanel uri={first?.image_url}>
          <HStack className="absolute bottom-sm left-sm min-h-control-dense items-center gap-xs rounded-full bg-app-surface px-md shadow-sm">
            <Text size="captionStrong">{t('home:exploreBlock')}</Text>
            <ArrowRight size={glyph.xs} color={text} />
          </HStack>
        </CardPanel>
      </LeadCard>
    </Press>
  );
}

export function HighlightsPlaceholder() {
  // The bar at the top holds the place of a heading. The row reaches over the right margin and
  // cuts off what doesn't fit, so that it looks like a rail that goes on.
  return (
    <VStack className="gap-md pb-md">
      <View className="h-xl justify-center">
        <Shimmer className="h-badge-xs w-1/2 rounded-sm" />
      </View>
      <HStack className="-mr-lg gap-md overflow-hidden">
        <Shimmer className={`rounded-xl ${CARD_SIZE}`} />
        <Shimmer className={`rounded-xl ${CARD_SIZE}`} />
      </HStack>
    </VStack>
  );
}
